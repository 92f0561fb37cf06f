using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The old amber mine: a gallery that winds through a hill, from a working by its mouth to where the amber was found.</summary>
public static class AmberMine
{
    private const float TunnelWidth = 3.4f;

    /// <summary>In the hill's +Z side.</summary>
    public static readonly Vector2 Mouth = new(-4, 13);

    public static readonly Vector2 Working = new(-4.5f, 3.5f);
    public static readonly Vector2 Sump = new(6, 3.5f);

    /// <summary>In the sump's floor, with a jetty across it.</summary>
    public static readonly Vector2 Pit = new(6.7f, 4);

    public const float JettyYaw = 98;

    public static readonly Vector2 Bend = new(6.5f, -6);
    public static readonly Vector2 Vein = new(-1.5f, -7.5f);

    private static readonly Color Turf = Sandstone.Mix(Moss, 0.45f);

    private static readonly HollowRock Rock = new(
        new Vector2(13, 14),
        height: 6.4f,
        (Mouth + new Vector2(0, 5), Working, TunnelWidth / 2),
        (Working, Working, 4),
        (Working, Sump, TunnelWidth / 2),
        (Sump, Sump, 4),
        (Sump, Bend, TunnelWidth / 2),
        (Bend, Vein, TunnelWidth / 2),
        (Vein, Vein, 3.8f));

    public static readonly Building Hill = new(
        new Model("Mine", Build, Finishes.Structure),
        new Model("Mine roof", BuildTop, Finishes.Structure),
        new Vector3(20, 3, 21));

    /// <summary>Raw amber, as it grows out of a wall or the floor.</summary>
    public static readonly Model[] Amber = Model.Variants("Raw amber", 3, (m, _) =>
    {
        for (var i = 0; i < 7; i++)
        {
            m.Cone(m.Range(0.1f, 0.22f), m.Range(0.5f, 1.3f), Orange.Mix(Gold, m.Range(0, 0.8f)), 5, 0.03f).Jitter(0.02f)
                .Glow(m.Range(0.35f, 0.8f)).Turn(x: m.Range(5, 50)).At(0, -0.05f, 0.1f).Turn(y: i * 137);
        }

        m.Blob(0.3f, Sandstone.Mix(Dirt, 0.4f), 0.25f).Scale(1.3f, 0.5f, 1.3f).Mottle();
    });

    /// <summary>Planks along Z, level with the ground at both ends.</summary>
    public static readonly Model Jetty = new("Jetty", m =>
    {
        for (var z = -2.3f; z <= 2.3f; z += 0.3f)
            m.Block(1.3f, 0.05f, 0.26f, Wood.Tone(m.Range(0.75f, 0.95f))).Turn(y: m.Spread(3)).At(m.Spread(0.05f), 0.04f, z);
        m.All.Solid();
        m.Block(0.14f, 0.9f, 0.14f, WoodDark).At(0.5f, -0.85f, -0.8f).MirrorX().MirrorZ();
    });

    public static readonly Model Pool = new("Pool", m => m.Disc(2.7f, Teal.Mix(Black, 0.55f), 14), Finishes.StillWater);

    private static void Build(MeshBuilder m)
    {
        Rock.Walls(m, Beds, Seams);
        m.All.Mottle(0.07f);
        Embed(m);
        m.Group(() => Portal(m)).At(Mouth.X, 0, Mouth.Y + 1.9f);
        for (var z = 8.2f; z < Mouth.Y; z += 2.2f)
            Prop(m).At(Mouth.X, 0, z);
        Prop(m).Turn(y: 90).At(1, 0, Sump.Y);
        Prop(m).At(Bend.X - 0.2f, 0, -1.8f);
        Furnish(m);
    }

    private static void BuildTop(MeshBuilder m)
    {
        Rock.Top(m, Beds, Turf, Strata);
        Overgrow(m);

        // Closes the gap between the portal's beam and the rock above it.
        for (var x = -2.1f; x < 2.4f; x += 1.05f)
        {
            m.Block(1.7f, m.Range(1.3f, 2), 2.6f, Beds(Vector3.Up * m.Range(2.5f, 4))).Taper(0.8f, 0.8f).Jitter(0.12f)
                .At(Mouth.X + x, 2.62f, Mouth.Y + m.Range(0.45f, 0.6f));
        }
    }

    /// <summary>Grass in the hollows of the top, stone where the soil is gone, and what has seeded itself there.</summary>
    private static void Overgrow(MeshBuilder m)
    {
        m.All.Paint((point, color) => color != Turf ? color : Turf
            .Mix(Grass.Mix(Moss, 0.5f), Scalar.Smooth(0.46f, 0.6f, Soil(point)))
            .Mix(Sandstone.Mix(Dirt, 0.25f), Scalar.Smooth(0.46f, 0.34f, Soil(point))));
        for (var i = 0; i < 150; i++)
        {
            var spot = new Vector2(m.Spread(Rock.HalfSize.X), m.Spread(Rock.HalfSize.Y));
            if (Rock.InsideAt(spot) < 1)
                continue;

            var growth = Soil(spot.OnGround()) switch
            {
                < 0.4f => Rocks.Spoil,
                > 0.56f when i % 9 == 0 => m.Pick(Plants.Bushes),
                _ => m.Pick(Plants.Tufts[0], Plants.Tufts[1], Plants.DryTuft, Plants.Flowers[1]),
            };
            m.Add(growth).Scale(m.Range(0.8f, 1.4f)).Turn(y: i * 137).At(spot.OnGround(Rock.TopAt(spot) - 0.1f));
        }

        static float Soil(Vector3 point) => Noise.Layered(point.X / 6, point.Z / 6, 2, seed: 9);
    }

    /// <summary>What shows in the rock from above while the top is off: amber, most of it round the vein, and stones.</summary>
    private static void Embed(MeshBuilder m)
    {
        for (var i = 0; i < 260; i++)
        {
            var spot = new Vector2(m.Spread(Rock.HalfSize.X), m.Spread(Rock.HalfSize.Y));
            if (Rock.InsideAt(spot) < 1.2f || Rock.FromPassage(spot) < 0.6f)
                continue;

            var isAmber = m.Range(0, 1) > Vector2.Distance(spot, Vein) / 9;
            var stone = isAmber
                ? m.Blob(m.Range(0.07f, 0.2f), Orange.Mix(Gold, m.Range(0, 0.7f))).Glow(0.35f)
                : m.Blob(m.Range(0.1f, 0.35f), Sandstone.Tone(m.Range(0.5f, 0.8f)));
            stone.Scale(1.4f, 0.5f, 1).Turn(y: i * 137).At(spot.OnGround(HollowRock.WallHeight));
        }
    }

    private static void Furnish(MeshBuilder m)
    {
        m.Add(IndustrialProps.OreCart).Turn(y: 90).At(Mouth.X, 0, 3.9f);
        m.Add(CampProps.Workbench).Turn(y: 90).At(-7.7f, 0, 4);
        m.Add(Goods.Piles[0]).Turn(y: 20).At(-5.6f, 0, 0.6f);
        m.Add(Goods.Crate).Turn(y: 35).At(8.4f, 0, 0.9f);
        m.Add(Goods.Barrel).At(3.6f, 0, 5.6f);
        m.Add(CampProps.Bedroll).Turn(y: 25).At(0.6f, 0, -9.4f);
        m.Add(GraveyardProps.Candles).At(-0.5f, 0, -9);
        m.Add(StreetProps.Luggage).Turn(y: 70).At(1.4f, 0, -7.9f);
        m.Add(Goods.Piles[2]).Turn(y: -60).At(-4.2f, 0, -6);
        m.Mark(PropMarks.Floor).Scale(1.3f, 0.09f, 4.9f).At(0, 0.045f, 0).Turn(y: JettyYaw).At(Pit.X, 0, Pit.Y);
        m.Mark(PropMarks.Loot).Turn(y: 40).At(-3.4f, 0, -9.4f);
        m.Mark(PropMarks.Loot).Turn(y: -90).At(9.2f, 0, 3.5f);
    }

    private static void Portal(MeshBuilder m)
    {
        Prop(m).Scale(1.12f, 1.08f, 1.4f);
        m.Block(3, 0.62f, 0.1f, Wood.Tone(0.85f), 0.02f).Turn(z: 2).At(0, 3, 0.2f);
        m.Text("AMBER 1", 0.36f, Cream).Turn(z: 2).At(0, 3.31f, 0.27f);
        m.Add(CampProps.Lantern).At(1.75f, 2, 0.35f);
    }

    /// <summary>Two posts and a lintel, in the way of a tunnel along Z.</summary>
    private static Piece Prop(MeshBuilder m) => m.Group(() =>
    {
        m.Block(0.26f, 2.6f, 0.26f, WoodDark.Mix(Wood, 0.4f), 0.02f).Turn(z: -3).At(TunnelWidth / 2 - 0.2f, -0.1f, 0).Shade(0.4f).MirrorX();
        m.Block(TunnelWidth + 0.2f, 0.28f, 0.3f, Wood.Tone(0.8f), 0.02f).At(0, 2.4f, 0);
    });

    /// <summary>The beds again, cut across.</summary>
    private static Color Seams(Vector2 point)
    {
        var bed = MathF.Sin(Noise.Layered(point.X / 9, point.Y / 9, 2, seed: 5) * 15);
        return Gunmetal.Mix(Mud, 0.4f).Tone(0.5f).Mix(Sandstone.Tone(0.55f), Scalar.Smooth(-0.8f, 0.9f, bed) * 0.7f);
    }

    /// <summary>The same by daylight.</summary>
    private static Color Strata(Vector2 point)
    {
        var bed = MathF.Sin((point.X * 0.35f + point.Y) * 0.9f + Noise.Layered(point.X / 7, point.Y / 7, 2, seed: 5) * 7);
        return Sandstone.Mix(Rust, 0.3f).Tone(0.85f).Mix(Sandstone.Tone(1.05f), Scalar.Smooth(-0.9f, -0.2f, bed));
    }

    private static Color Beds(Vector3 point) =>
        Sandstone.Mix(Dirt, 0.3f).Tone(0.92f + 0.12f * MathF.Sin(point.Y * 2.6f + point.X * 0.15f));
}
