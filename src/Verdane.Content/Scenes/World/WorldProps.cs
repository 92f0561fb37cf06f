/*
 * Places explosive drums at four named places, runs a stream of sludge from the power station and
 * stretches a trigger volume under the island. Add does all three. The drums come from the GasDrum
 * template, which wires two models, leak and blast to one barrel controller; the stream is a line
 * along the ground with a texture painted by SludgeAt.
 */
namespace Verdane.Content.Scenes;

/// <summary>The drums that answer to a shot, the power station's leak, and the net under it all.</summary>
internal static class WorldProps
{
    private const int TankSeed = 74;

    private static readonly Material Sludge = new()
    {
        Name = "Sludge",
        Blend = BlendMode.Alpha,
        IsLit = false,
        IsDoubleSided = true,
        Texture = Texture.Paint(64, 32, SludgeAt, repeats: true),
    };

    private static readonly Template GasDrum = new("GasDrum", root =>
    {
        root.Tagged(GameTags.Barrel).RunByMaster();
        var whole = root.Child("Whole").OnLayer(LayerType.Enemy).Tagged(GameTags.Barrel);
        whole.Add(Goods.ExplosiveDrum).Tint = Palette.Lamplight;
        Hazards.AddDrumHull(whole);
        whole.Add(new WalkObstacle());
        // The wreck is the same drum flattened to 0.35 of its height and darkened. It starts
        // inactive, so that only the whole drum shows at first.
        var wreck = root.Child("Wreck").Scaled(new Vector3(1.1f, 0.35f, 1.1f)).Inactive();
        wreck.Add(Goods.ExplosiveDrum).Tint = Color.Hex(0x303030);

        var leak = WorldEffects.GasLeak(root).StartingByItself(false);
        var hiss = root.AddSpeaker(FireSounds.Frying);
        (hiss.Loop, hiss.Pitch) = (true, 1.6f);

        var explosion = root.Add(new ExplosionController
        {
            effectTag = EffectTag.BarrelExplosion,
            buffsApplier = PlayerBuffs.Fire,
            enemyNestActivator = root.Add(new EnemyNestActivator()),
            damageLayerMask = new(WeaponTemplates.Targets),
            explosionDamageController = root.Add(new ExplosionDamageController
            {
                radius = 5,
                minDamage = 30,
                maxDamage = 250,
                forceRange = (200, 700),
            }),
        });
        // Reads the current front end, so one must be set before this builder runs.
        FrontEnd.Current.Fittings.AddToExplosion(explosion);
        root.Add(new ExplosiveBarrelController
        {
            explosionController = explosion,
            leakingGasParticles = leak,
            leakingGasAudioSource = hiss,
            notExplodedModel = whole,
            explodedModel = wreck,
        });
    });

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Props");

        // In pairs, so that one sets off the other.
        foreach (var place in new[] { Places.FuelStop, Places.PowerStation, Places.Quarry, Places.Wreck })
        {
            foreach (var spot in Island.ClearSpots(place.Center, place.Radius * 0.7f, count: 2, TankSeed))
            {
                root.Child(GasDrum).At(spot);
                // The shifted point is put back on the ground, whose height may differ there. The
                // drums stand about 0.85 apart, well inside the blast radius of 5.
                root.Child(GasDrum).At(Island.OnGround(spot + new Vector3(0.8f, 0, 0.3f)));
                // Centred midway between the drums, about 0.43 from each, so the circle takes in
                // both positions.
                Island.Cover(spot + new Vector3(0.4f, 0, 0.15f), radius: 0.8f);
            }
        }

        AddRunoff(root);

        var net = scene.Child("Safeguard").At(Island.Area.Center.X, -60, Island.Area.Center.Y).OnLayer(LayerType.GameLogic);
        // Three times the island's size on both axes, so the net reaches a full island's width
        // past each edge. At 60 high and centred on -60 it spans -90 to -30.
        net.Add(new BoxCollider { Size = new(3 * Island.Area.Size.X, 60, 3 * Island.Area.Size.Y), IsTrigger = true });
        net.Add(new MapSafeguard());
    }

    /// <summary>What leaks from the power station's tank runs off between the drums.</summary>
    private static void AddRunoff(SceneObject root)
    {
        var source = Places.PowerStation.Center + new Vector3(-20.5f, 0, -8);
        var bends = Enumerable.Range(0, 20).Select(step => source + new Vector3(step * 0.3f + MathF.Sin(step * 0.6f), 0, step * -0.7f));
        var stream = root.Child("Runoff").Add(new LineVisual
        {
            Points = [.. bends.Select(bend => Island.OnGround(bend) + Vector3.Up * 0.06f)],
            Material = Sludge,
            Width = 1.3f,
            IsLevel = true,
            TextureLength = 3,
        });
        stream.Object.Add(new MaterialOffsetOverTimeChanger { mainRenderer = stream, offsetSpeed = new(-0.25f, 0) });
    }

    private static Color SludgeAt(Vector2 uv)
    {
        // U goes through whole waves, two here and three in the wobble below, so the texture's
        // ends meet when it repeats along the stream.
        var streaks = MathF.Sin(uv.X * MathF.Tau * 2 + MathF.Sin(uv.Y * 9) * 2);
        var fromMiddle = MathF.Abs(uv.Y - 0.5f) + 0.04f * MathF.Sin(uv.X * MathF.Tau * 3);
        // Opacity is 0.9 up to 0.3 from the middle and gone at 0.45. At the border the distance is
        // at least 0.5 - 0.04 = 0.46, so the wobble never leaves a cut edge.
        return Palette.Toxic.Tone(0.78f + 0.07f * streaks).WithAlpha(0.9f * Scalar.Smooth(0.45f, 0.3f, fromMiddle));
    }
}
