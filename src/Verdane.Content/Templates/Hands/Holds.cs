namespace Verdane.Content.Templates;

/// <summary>Where each thing is held, and how. Whatever is not named here is held as its size suggests.</summary>
internal static class Holds
{
    /// <summary>Where the middle of the far side of a sheet's edge lies in the hand.</summary>
    private static readonly Vector3 SheetEdge = new(0.004f, 0, 0.014f);

    private static readonly Quaternion FromBelow = Turned(forward: Vector3.Left, thumb: Vector3.Forward);
    private static readonly Quaternion FromAbove = Turned(forward: Vector3.Back, thumb: Vector3.Right);

    /// <summary>The thumb towards the far end, and the top towards the player.</summary>
    private static readonly Quaternion AlongRod = Turned(forward: Vector3.Down, thumb: Vector3.Forward);

    /// <summary>Upright, with its front towards the player.</summary>
    private static readonly Quaternion Upright = Quaternion.FromYaw(180);

    private static readonly HashSet<Model> Guns =
    [
        WeaponModels.Pistol, WeaponModels.HeavyPistol, WeaponModels.Revolver, WeaponModels.PumpShotgun, WeaponModels.DoubleBarrel,
        WeaponModels.CombatShotgun, WeaponModels.SubmachineGun, WeaponModels.AssaultRifle, WeaponModels.Carbine, WeaponModels.HuntingRifle,
        WeaponModels.MarksmanRifle,
    ];

    private static readonly HashSet<Model> Blades =
    [
        WeaponModels.Knife, WeaponModels.Machete, WeaponModels.SpikedBat, WeaponModels.FireAxe, WeaponModels.Hatchet, WeaponModels.Pickaxe,
        WeaponModels.HuntingBow, WeaponModels.CompoundBow,
    ];

    private static readonly HashSet<Model> Rods =
    [
        ToolModels.Skewer, ToolModels.FishingRod, ToolModels.MetalDetector, ToolModels.Hammer, ToolModels.Wrench, ToolModels.Shovel,
    ];

    private static readonly HashSet<Model> Fish =
    [
        .. new[] { FoodModels.Perch, FoodModels.Trout, FoodModels.Carp, FoodModels.Pike, FoodModels.Tuna }
            .SelectMany(fish => new[] { fish.Raw, fish.Baked, fish.Burned }),
    ];

    /// <summary>Heights at which things are held that are not of one piece.</summary>
    private static readonly Dictionary<Model, float> Heights = new()
    {
        [AmmoModels.PistolAmmo] = 0.012f,
        [AmmoModels.RifleAmmo] = 0.012f,
        [AmmoModels.SniperAmmo] = 0.014f,
        [AmmoModels.ShotgunAmmo] = 0.012f,
        [MaterialModels.GreenHerb] = 0.02f,
        [MaterialModels.RedHerb] = 0.02f,
        [MaterialModels.BlueHerb] = 0.02f,
        [MaterialModels.YellowHerb] = 0.02f,
        [TreasureModels.Goblet] = 0.05f,
        [ToolModels.Lighter] = -0.002f,
    };

    public static Hold Of(Model model, float scale)
    {
        var (center, size) = (model.Bounds.Center * scale, model.Bounds.Size * scale);
        if (Guns.Contains(model))
            return PistolGrip;
        if (Blades.Contains(model))
            return Handle(new Vector3(0, -0.02f, 0));
        if (Rods.Contains(model))
            return Rod(Vector3.Zero);
        if (Fish.Contains(model))
            return new Hold(Grips.Wrap, new Pose(center with { Z = center.Z - size.Z * 0.36f }, Turned(Vector3.Right, Vector3.Back)));
        if (model == MaterialModels.RopeCoil)
            return Rod(center with { X = center.X + size.X * 0.38f });
        if (Heights.TryGetValue(model, out var height))
            return new Hold(Grips.Wrap, new Pose(center with { Y = height }, Upright));
        return BySize(center, size);
    }

    /// <summary>The grip of a gun leans back, and the first finger reaches the trigger.</summary>
    public static readonly Hold PistolGrip = new(Grips.Trigger, new Pose(new(0, -0.019f, -0.004f), Quaternion.FromEuler(14, 0, 0)));

    /// <summary>A handle that stands along Y.</summary>
    public static Hold Handle(Vector3 at) => new(Grips.Wrap, new Pose(at, Quaternion.Identity));

    /// <summary>A handle that lies along Z, with the thumb towards the far end.</summary>
    public static Hold Rod(Vector3 at) => new(Grips.Wrap, new Pose(at, AlongRod));

    /// <summary>The fore-end of a long gun, from below.</summary>
    public static Hold ForeEnd(Vector3 at) => new(Grips.Wrap, new Pose(at, FromBelow));

    private static Hold BySize(Vector3 center, Vector3 size)
    {
        var bottom = center.Y - size.Y / 2;
        var thinnest = MathF.Min(size.X, MathF.Min(size.Y, size.Z));
        var longest = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        if (longest < 0.05f || (longest < 0.11f && thinnest < 0.027f))
            return Pinched(center, size);
        if (size.Y < 0.045f)
            return AtEdge(new Vector3(center.X + size.X / 2, bottom, center.Z - size.Z * 0.1f), AlongRod);
        if (size.Z < 0.03f)
            return AtEdge(new Vector3(center.X - size.X / 2, center.Y - size.Y * 0.15f, center.Z - size.Z / 2), Upright);

        // A tall thing is held by its lower half, which is the wide one, and of a short one the top looks out of the hand.
        var height = size.Y < 0.1f ? center.Y - 0.012f : MathF.Min(center.Y, bottom + 0.075f);
        return new Hold(Grips.Wrap, new Pose(center with { Y = height }, Upright));
    }

    private static Hold AtEdge(Vector3 edge, Quaternion turn) => new(Grips.Edge, new Pose(edge - turn * SheetEdge, turn));

    /// <summary>Pinches a small thing where it is thinnest, by the end that is nearer to the hand.</summary>
    private static Hold Pinched(Vector3 center, Vector3 size)
    {
        var across = size.Z <= size.X && size.Z <= size.Y ? Vector3.Back : size.X <= size.Y ? Vector3.Left : Vector3.Down;
        var turn = Quaternion.Between(Upright * Grips.PinchAxis, across) * Upright;
        var nearEnd = size.X > 0.05f ? center with { X = center.X - size.X / 2 + 0.012f } : center;
        return new Hold(Grips.Pinch, new Pose(nearEnd - turn * Grips.PinchPoint, turn));
    }

    private static Quaternion Turned(Vector3 forward, Vector3 thumb) => Quaternion.Look(forward, thumb);
}
