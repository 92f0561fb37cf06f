namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Where each thing is held, and how. Whatever is not named here is held as its size suggests.</summary>
internal static class Holds
{
    /// <summary>Where the middle of the far side of a sheet's edge lies in the hand.</summary>
    private static readonly Vector3 SheetEdge = new(0.004f, 0, 0.014f);

    /// <summary>Where the forearm points when a hand sees to a gun that is held before the chest.</summary>
    private static readonly Vector3 UpFromBelow = new(-0.3f, 0.95f, 0);

    private static readonly Quaternion FromBelow = Turned(forward: Vector3.Left, thumb: Vector3.Forward);

    /// <summary>The turn of a rod in the hand: the thumb is towards its far end, and its top towards the player.</summary>
    private static readonly Quaternion AlongRod = Turned(forward: Vector3.Down, thumb: Vector3.Forward);

    /// <summary>The turn of a rod that slants through the fist, so that it points ahead of a level arm.</summary>
    private static readonly Quaternion AcrossPalm = Quaternion.AroundAxis(Vector3.Right, -50) * AlongRod;

    /// <summary>Upright, with its front towards the player.</summary>
    private static readonly Quaternion Upright = Quaternion.FromYaw(180);

    private static readonly HashSet<Model> Rods =
    [
        ToolModels.FishingRod, ToolModels.MetalDetector, ToolModels.Hammer, ToolModels.Wrench, ToolModels.Shovel,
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

    /// <summary>The middle of the handle from which a thing hangs.</summary>
    private static readonly Dictionary<Model, Vector3> TopHandles = new()
    {
        [ToolModels.FuelCan] = new(-0.04f, 0.375f, 0),
        [CampProps.Lantern] = new(0, 0.425f, 0),
        [QuestItemModels.Toolbox] = new(0, 0.228f, 0),
    };

    /// <summary>Every way to hold a model, the usual one first.</summary>
    public static IEnumerable<Hold> Of(Model model, float scale)
    {
        if (model.MarksNamed(ItemMarks.OffHand).Any())
            return OfWeapon(model, model.Mark(ItemMarks.OffHand).Position);
        if (Rods.Contains(model))
            return [Rod(Vector3.Zero)];
        if (model == ToolModels.Skewer)
            return [new Hold(Grips.Fist, new Pose(Vector3.Zero, AcrossPalm))];
        if (TopHandles.TryGetValue(model, out var handle))
            return [Suitcase(handle * scale)];
        return [ByHand(model, model.Bounds.Center * scale, model.Bounds.Size * scale)];
    }

    /// <summary>The barrel points as the hand does.</summary>
    public static readonly Hold PistolGrip = new(Grips.Trigger, new Pose(new(0, -0.017f, -0.004f), Quaternion.Identity));

    /// <summary>A handle that stands along Y.</summary>
    public static Hold Handle(Vector3 at) => new(Grips.Fist, new Pose(at, Quaternion.Identity));

    /// <summary>A handle that stands along Y, with the thumb at the lower end, as one holds a dagger.</summary>
    public static Hold UpsideDown(Vector3 at) => new(Grips.Fist, new Pose(at, Quaternion.FromEuler(0, 0, 180)));

    /// <summary>A handle that lies along Z, with the thumb towards the far end.</summary>
    public static Hold Rod(Vector3 at) => new(Grips.Fist, new Pose(at, AlongRod));

    /// <summary>The fore-end of a long gun, from below.</summary>
    public static Hold ForeEnd(Vector3 at) => new(Grips.Wrap, new Pose(at, FromBelow));

    /// <summary>A magazine that hangs from its origin. Its top stays free to go into the gun.</summary>
    public static Hold Magazine(Model model) => Handle(model.Bounds.Center with { Y = model.Bounds.Min.Y + 0.042f });

    /// <summary>A slide by its side, with the fingers over the top and the wrist below, out of the way of the eyes.</summary>
    public static Hold Slide(Model model) => new(Grips.Wrap, new Pose(
        new(model.Bounds.Max.X, model.Bounds.Center.Y, model.Bounds.Min.Z + 0.035f), Turned(UpFromBelow, Vector3.Back)));

    /// <summary>A knob on the side of a gun, between fingers that come up from below.</summary>
    public static Hold SideKnob(Vector3 at) => Pinched(at, Turned(UpFromBelow, Vector3.Back));

    /// <summary>The cylinder of a revolver. The hand that swings it home ends up beside it.</summary>
    public static Hold Cylinder(Vector3 at) => Pinched(at, Turned(new Vector3(-0.94f, -0.34f, 0), Vector3.Back));

    /// <summary>Rounds that lie along Z, with the hand below them; or beside them, for a gun that takes them from its left.</summary>
    public static Hold Rounds(Vector3 at, bool fromSide = false) =>
        Pinched(at, Turned(fromSide ? new Vector3(0.66f, 0.75f, 0) : UpFromBelow, Vector3.Left));

    /// <summary>A string that stands along Y.</summary>
    public static Hold String(Vector3 at) => new(Grips.Hook, new Pose(at - Grips.HookPoint, Quaternion.Identity));

    /// <summary>A cartridge, a knob or a crank, pinched from the sides.</summary>
    public static Hold Knob(Vector3 at) => Pinched(at, new Vector3(0.01f, 0.02f, 0.02f));

    /// <summary>A handle that lies across, on something whose front faces the player.</summary>
    public static Hold Bar(Vector3 at) => Bar(at, Vector3.Right);

    /// <summary>A handle on top, from which something hangs with its right side ahead.</summary>
    public static Hold Suitcase(Vector3 at) => new(Grips.Fist, new Pose(at, Turned(Vector3.Down, Vector3.Right)), at.X);

    /// <summary>The knob of a crank that sticks out to the side of something that points away from the player.</summary>
    public static Hold Crank(Vector3 at) => new(Grips.Fist, new Pose(at, Turned(Vector3.Forward, Vector3.Left)), at.X);

    /// <summary>The rim of a wheel that faces the player, as a hand at the wheel takes it.</summary>
    public static IEnumerable<Hold> Rim(float radius) => Enumerable.Range(0, 8).Select(eighth =>
    {
        var (sin, cos) = MathF.SinCos(eighth * MathF.PI / 4);
        return Bar(new Vector3(-sin, cos, 0) * radius, new Vector3(cos, sin, 0)) with { Middle = 0 };
    });

    /// <summary>A flat knob that turns about Y, pinched from above by the ridge along Z.</summary>
    public static Hold Dial(Vector3 ridge)
    {
        var turn = Quaternion.AroundAxis(Vector3.Right, -60) * Knob(ridge).Frame.Rotation;
        return new Hold(Grips.Pinch, new Pose(ridge - turn * Grips.PinchPoint, turn), ridge.X);
    }

    /// <summary>A long haft has room for another hand above the first, but a knife's has not.</summary>
    private static Hold[] OfWeapon(Model model, Vector3 offHand)
    {
        if (model.MarksNamed(ItemMarks.Trigger).Any())
            return offHand.Z > 0 ? [PistolGrip, ForeEnd(offHand)] : [PistolGrip];
        if (model.MarksNamed(ItemMarks.Nock).Any())
            return [Handle(new Vector3(0, -0.014f, 0))];
        var haft = Handle(new Vector3(0, -0.02f, 0));
        return offHand.Y > 0.08f ? [haft, Handle(offHand)] : [haft];
    }

    private static Hold ByHand(Model model, Vector3 center, Vector3 size)
    {
        if (Fish.Contains(model))
            return new Hold(Grips.Wrap, new Pose(center with { Z = center.Z - size.Z * 0.36f }, Turned(Vector3.Right, Vector3.Back)));
        if (model == MaterialModels.RopeCoil)
            return Rod(center with { X = center.X + size.X * 0.38f });
        if (Heights.TryGetValue(model, out var height))
            return BySide(center with { Y = height }, size);
        return BySize(center, size);
    }

    private static Hold BySize(Vector3 center, Vector3 size)
    {
        var bottom = center.Y - size.Y / 2;
        var thinnest = MathF.Min(size.X, MathF.Min(size.Y, size.Z));
        var longest = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        if (longest < 0.05f || (longest < 0.11f && thinnest < 0.027f))
            return Pinched(center, size);
        if (size.Y < 0.045f)
            return AtEdge(new Vector3(center.X + size.X / 2, bottom, center.Z - size.Z * 0.1f), AlongRod, center.X);
        if (size.Z < 0.03f)
            return AtEdge(new Vector3(center.X - size.X / 2, center.Y - size.Y * 0.15f, center.Z - size.Z / 2), Upright, center.X);

        // A tall thing is held by its lower half, which is the wide one, and of a short one the top looks out of the hand.
        var height = size.Y < 0.1f ? center.Y - 0.012f : MathF.Min(center.Y, bottom + 0.075f);
        return BySide(center with { Y = height }, size);
    }

    /// <summary>From the right of the player, whom its front faces.</summary>
    private static Hold BySide(Vector3 middle, Vector3 size) =>
        new(Grips.Wrap, new Pose(middle with { X = middle.X - size.X / 2 }, Upright), middle.X)
        {
            Axis = MathF.Abs(size.X - size.Z) < 0.15f * size.X ? middle : null,
        };

    private static Hold AtEdge(Vector3 edge, Quaternion turn, float middle) =>
        new(Grips.Edge, new Pose(edge - turn * SheetEdge, turn), middle);

    /// <summary>Pinches a small thing where it is thinnest, by the end that is nearer to the hand.</summary>
    private static Hold Pinched(Vector3 center, Vector3 size)
    {
        var across = size.Z <= size.X && size.Z <= size.Y ? Vector3.Back : size.X <= size.Y ? Vector3.Left : Vector3.Down;
        var turn = Quaternion.Between(Upright * Grips.PinchAxis, across) * Upright;
        var nearEnd = size.X > 0.05f ? center with { X = center.X - size.X / 2 + 0.012f } : center;
        return new Hold(Grips.Pinch, new Pose(nearEnd - turn * Grips.PinchPoint, turn), center.X);
    }

    private static Hold Pinched(Vector3 at, Quaternion turn) => new(Grips.Pinch, new Pose(at - turn * Grips.PinchPoint, turn), at.X);

    private static Hold Bar(Vector3 at, Vector3 thumb) => new(Grips.Fist, new Pose(at, Turned(Vector3.Back, thumb)), at.X);

    private static Quaternion Turned(Vector3 forward, Vector3 thumb) => Quaternion.Look(forward, thumb);
}
