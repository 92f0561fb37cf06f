using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>What people were in the middle of when they left. It fills a room's middle: nine metres by seven, unless it says otherwise.</summary>
internal static class Aftermaths
{
    private const float TableTop = 0.78f;

    /// <summary>A child's birthday, with half of the guests gone from the table at once.</summary>
    public static void Birthday(MeshBuilder m)
    {
        m.Group(() =>
        {
            m.Add(Furniture.Table);
            m.Tile(1.1f, 0.94f, Pink.Mix(White, 0.4f)).At(0, TableTop + 0.004f, 0);
            m.Group(() =>
            {
                m.Cylinder(0.19f, 0.11f, Cream, 12, 0.02f);
                m.Pipe(0.196f, 0.18f, 0.03f, Pink, 12).At(0, 0.03f, 0);
                m.Cylinder(0.008f, 0.08f, Teal, 4).At(0, 0.11f, 0.11f).Around(7);
            }).At(0, TableTop, 0);
            for (var i = 0; i < 4; i++)
            {
                var (x, z) = (i % 2 - 0.5f, i / 2 - 0.5f);
                m.Cylinder(0.1f, 0.015f, White, 9).At(x * 1.1f, TableTop, z * 0.56f);
                m.Cylinder(0.035f, 0.1f, m.Pick(Red, Blue, Yellow), 6).At(x * 0.75f, TableTop, z * 0.6f);
            }

            PartyHat(m, Yellow).At(-0.62f, TableTop, 0.05f);
            m.Add(Furniture.Chair).Turn(y: 8).At(0.45f, 0, -0.75f);
            m.Add(Furniture.Chair).Turn(y: 176).At(0.4f, 0, 0.78f);
            FallenChair(m).Turn(y: 150).At(-0.5f, 0, 0.95f);
            FallenChair(m).Turn(y: -35).At(-0.55f, 0, -1);
        }).Turn(y: 90).At(2.35f, 0, 0.35f);

        PartyHat(m, Red).Turn(z: 80).At(0.95f, 0.06f, 1.3f);
        foreach (var (x, z, color) in ((float, float, Color)[])[(-0.9f, -1, Red), (-1.3f, -1.3f, Yellow), (3.8f, 2.9f, Teal)])
            m.Ball(0.15f, color, 9).Scale(1, 1.2f, 1).Turn(z: 60).At(x, 0.16f, z);
        Present(m, Red, Cream).Turn(y: 20).At(-2.1f, 0, -0.3f);
        Present(m, Teal, Yellow).Scale(0.75f).Turn(y: -30).At(-1.65f, 0, -0.05f);
        m.Add(QuestItemModels.TeddyBear).Scale(2).Turn(x: -80, y: 40).At(-0.7f, 0.06f, 0.75f);
        for (var i = 0; i < 9; i++)
        {
            m.Block(0.11f, 0.11f, 0.11f, m.Pick(Red, Blue, Yellow, Green), 0.01f).Turn(y: m.Spread(45))
                .At(-1.5f + m.Spread(0.5f), 0, 0.7f + m.Spread(0.4f));
        }

        Bunting(m, 8.6f).At(0, 2.75f, 1.2f);
    }

    /// <summary>Neighbours who slept side by side, and waited for word on the radio. One of them did not wake up well.</summary>
    public static void Vigil(MeshBuilder m)
    {
        foreach (var (i, blanket) in ((Color[])[Denim, Olive, Rust]).Index())
        {
            m.Add(CampProps.Bedroll).Paint((_, color) => color.G < color.R * 0.5f ? blanket : color).Turn(y: i * 5 - 6)
                .At(0.9f + i * 0.95f, 0, i % 2 * 0.15f - 0.35f);
        }

        m.Add(StreetProps.BloodStain).Scale(0.55f, 1, 0.55f).At(2.8f, 0.09f, -0.4f);
        Footprints(m, new(2.6f, 0, 0.8f), new(0.1f, 0, 3.2f));

        // On the low table between the sofas, and round it.
        m.Add(Machines.Radio).Scale(0.8f).Turn(y: 15).At(-2.6f, 0.43f, 0.55f);
        Cards(m).At(-2.1f, 0.435f, 0.6f);
        Tins(m, 4).At(-1.2f, 0, 1.1f);
        m.Add(FoodModels.EmptyBottle).At(-2, 0.43f, 0.35f);
        m.Add(QuestItemModels.Photograph).Scale(1.3f).Turn(x: -80, y: 30).At(0.95f, 0.13f, -0.7f);
    }

    /// <summary>A bite that was treated on the dinner table. The patient got up again.</summary>
    public static void Surgery(MeshBuilder m)
    {
        m.Group(() =>
        {
            m.Add(Furniture.Table).Scale(1.2f, 1, 1);
            m.Block(1.3f, 0.02f, 1.04f, White, 0.01f).Jitter(0.015f).At(0.1f, TableTop, 0);
            m.Block(1.25f, 0.45f, 0.02f, White.Tone(0.92f)).Jitter(0.02f).At(0.1f, TableTop - 0.44f, 0.52f);
            m.Disc(0.3f, Blood, 9).Scale(1.4f, 1, 0.8f).At(0.15f, TableTop + 0.03f, 0.05f);
            m.Disc(0.12f, Blood, 7).At(0.55f, TableTop + 0.03f, -0.25f);
            m.Block(0.4f, 0.09f, 0.3f, Cream, 0.04f).Turn(y: 8).At(-0.55f, TableTop + 0.02f, 0);
        }).Turn(y: 90).At(-1.7f, 0, 0.2f);

        m.Add(Furniture.Stool).Scale(1, 0.75f, 1).At(-2.75f, 0, 0.1f);
        m.Pipe(0.17f, 0.15f, 0.11f, Chrome, 10).At(-2.75f, 0.57f, 0.1f);
        m.Disc(0.155f, Blood.Mix(Water, 0.25f), 10).At(-2.75f, 0.65f, 0.1f);
        FallenChair(m).Turn(y: 75).At(-0.55f, 0, -0.6f);
        m.Add(Furniture.Chair).Turn(y: 60).At(-2.6f, 0, 1.5f);
        m.Add(RemedyModels.MedicineKit).Scale(1.3f).Turn(y: 25).At(-2.5f, 0, -0.75f);
        foreach (var (x, z) in ((float, float)[])[(-0.9f, 0.9f), (-2.2f, 1.2f), (-0.4f, 0.1f)])
            m.Block(0.3f, 0.02f, 0.09f, White.Mix(Blood, m.Range(0, 0.5f))).Jitter(0.02f).Turn(y: m.Spread(90)).At(x, 0.005f, z);
        m.Add(StreetProps.BloodStain).Scale(0.8f, 1, 0.8f).Turn(y: 200).At(-0.6f, 0, 0.8f);
        Footprints(m, new(-0.5f, 0, 0.8f), new(0.1f, 0, 3.3f));
    }

    /// <summary>Planks that were to go over the last window.</summary>
    public static void BoardingUp(MeshBuilder m)
    {
        m.Add(Goods.Crate).Scale(0.65f).At(-2.5f, 0, 0.2f).Repeat(2, x: 1.5f);
        m.Block(2.7f, 0.05f, 0.2f, WoodLight).Turn(y: 2).At(-1.6f, 0.565f, 0.05f);
        m.Block(2.2f, 0.05f, 0.2f, Wood).Turn(y: -4).At(-1.9f, 0.565f, 0.34f);
        m.Group(() =>
        {
            m.Extrude([(0, 0.03f), (0.55f, 0.06f), (0.55f, 0.1f), (0, 0.17f)], 0.008f, Chrome);
            m.Block(0.14f, 0.15f, 0.03f, Red.Tone(0.7f), 0.01f).At(-0.05f, 0.03f, 0);
        }).Turn(x: 80, y: 25).At(-1.3f, 0.63f, 0.2f);
        m.Disc(0.55f, Straw, 9).Scale(1.5f, 1, 0.9f).At(-1.7f, 0.012f, 0.6f);
        for (var i = 0; i < 9; i++)
        {
            m.Block(m.Range(0.2f, 1.1f), 0.05f, 0.2f, m.Pick(Wood, WoodLight, Driftwood)).Turn(y: m.Spread(40))
                .At(-0.6f + m.Spread(0.9f), i * 0.006f, 1.2f + m.Spread(0.4f));
        }

        m.Add(QuestItemModels.Toolbox).Scale(1.4f).Turn(y: 30).At(-0.3f, 0, -0.5f);
        m.Add(ToolModels.Hammer).Scale(1.2f).Turn(x: 90, y: 60).At(-0.9f, 0.04f, -0.7f);
        m.Add(Furniture.DiningSet).Turn(y: 90).At(-3.5f, 0, 2);
    }

    /// <summary>Shelves turned out in a hurry, for the few books that would fit.</summary>
    public static void Departure(MeshBuilder m)
    {
        m.Group(() =>
        {
            m.Tile(1, 0.62f, Water.Mix(Cream, 0.55f)).At(0, 0.004f, 0);
            m.Disc(0.24f, Grass.Mix(Cream, 0.4f), 9).Scale(1.5f, 1, 0.9f).At(0, 0.008f, 0);
            m.Block(0.03f, 0.004f, 0.016f, Red).At(-0.3f, 0.01f, -0.12f).Repeat(9, x: 0.07f, z: 0.025f);
            m.Cylinder(0.04f, 0.09f, Red, 7).At(-0.55f, 0, 0.2f);
        }).Turn(y: -6).At(2.4f, TableTop, 0.1f);

        for (var i = 0; i < 26; i++)
        {
            var reach = m.Range(0.2f, 1.3f);
            Book(m).Turn(x: m.Spread(12), y: m.Spread(180)).At(0, 0.02f, reach).Turn(y: m.Spread(180)).At(0.3f, 0, -0.8f);
        }

        foreach (var (x, z, count) in ((float, float, int)[])[(-0.9f, 0.9f, 5), (1.3f, -1.6f, 7), (1.1f, 1.5f, 3)])
        {
            for (var i = 0; i < count; i++)
                Book(m).Turn(y: m.Spread(20)).At(x, i * 0.055f, z);
        }

        // A suitcase lies open on the bed.
        m.Group(() =>
        {
            m.Block(0.75f, 0.14f, 0.5f, Leather, 0.03f);
            m.Block(0.66f, 0.04f, 0.42f, Denim, 0.02f).Jitter(0.02f).At(0, 0.13f, 0);
            m.Block(0.75f, 0.05f, 0.5f, Leather.Tone(0.85f), 0.02f).Turn(x: -75).At(0, 0.4f, -0.32f);
        }).Turn(y: 70).At(-2.9f, 0.55f, -2.4f);
    }

    /// <summary>A hand of cards on a crate, in the middle of a hut six metres by five.</summary>
    public static void LastHand(MeshBuilder m)
    {
        m.Group(() =>
        {
            m.Add(Goods.Crate).Scale(0.7f);
            Cards(m).At(0, 0.62f, 0);
            m.Add(FoodModels.EmptyBottle).At(0.2f, 0.61f, -0.18f);
            m.Cylinder(0.04f, 0.09f, Steel, 7).At(-0.2f, 0.61f, 0.16f);
        }).Turn(y: 12).At(-0.95f, 0, 0.75f);
        m.Add(Furniture.Chair).Turn(y: 170).At(-0.95f, 0, 1.6f);
        FallenChair(m).Turn(y: -60).At(0.15f, 0, 0.45f);
        Tins(m, 3).At(-1.6f, 0, 0.3f);
    }

    /// <summary>The dead of a ward, laid out under sheets, one of which has been thrown off. For a room eleven metres by eight.</summary>
    public static void Morgue(MeshBuilder m)
    {
        for (var i = 0; i < 3; i++)
        {
            m.Group(() =>
            {
                var sheet = White.Tone(m.Range(0.88f, 1));
                m.Tile(0.85f, 1.95f, sheet.Tone(0.85f)).At(0, 0.012f, 0);
                m.Ovals([(-0.92f, 0.06f, 0.04f, 0), (-0.85f, 0.15f, 0.19f, 0), (-0.68f, 0.17f, 0.22f, 0), (-0.56f, 0.21f, 0.17f, 0),
                    (-0.42f, 0.3f, 0.23f, 0), (0, 0.27f, 0.21f, 0), (0.45f, 0.23f, 0.16f, 0), (0.78f, 0.2f, 0.14f, 0),
                    (0.88f, 0.19f, 0.24f, 0), (0.96f, 0.14f, 0.1f, 0)], sheet, 10).Turn(x: 90).Jitter(0.012f);
                m.Disc(0.1f, Blood, 7).Scale(1, 1, 1.4f).At(m.Spread(0.08f), 0.245f, -0.25f);
            }).Turn(y: m.Spread(6)).At(-3.7f + i * 1.05f, 0, 1.5f);
        }

        m.Blob(0.45f, White.Tone(0.92f), 0.22f).Scale(1.3f, 0.3f, 0.9f).Turn(y: 35).At(-0.35f, 0.06f, 0.9f);
        Footprints(m, new(-0.2f, 0, 1.5f), new(0.2f, 0, 3.8f));
        m.Group(() =>
        {
            m.Cylinder(0.02f, 1.7f, Chrome, 5);
            m.Block(0.5f, 0.03f, 0.04f, Chrome).Around(2);
            m.Block(0.14f, 0.24f, 0.04f, Glass, 0.015f).At(0.12f, 1.4f, 0);
        }).Turn(z: 90, y: 25).At(1.6f, 0.25f, -0.9f);
    }

    /// <summary>An overturned table that was held against the door, with the cartridges fired behind it. For a room eleven metres by eight.</summary>
    public static void LastStand(MeshBuilder m)
    {
        m.Add(Furniture.Table).Turn(x: 90).At(0, 0.44f, 0).Turn(y: 8).At(-1, 0, -0.6f);
        for (var i = 0; i < 34; i++)
            m.Cylinder(0.014f, 0.05f, Brass, 4).Turn(z: 90, y: m.Spread(90)).At(-1 + m.Spread(1), 0.014f, -1.5f + m.Spread(0.5f));
        for (var i = 0; i < 3; i++)
            m.Block(0.16f, 0.09f, 0.1f, Olive, 0.01f).Turn(y: m.Spread(60)).At(-1.5f + i * 0.5f, 0, -1.25f + m.Spread(0.2f));
        FallenChair(m).Turn(y: 40).At(0.9f, 0, 0.2f);
        m.Add(StreetProps.BloodStain).Turn(y: 90).At(-0.6f, 0, 1.3f);
        m.Add(StreetProps.BloodStain).Scale(0.7f, 1, 0.7f).Turn(y: 220).At(-1.2f, 0, -1.6f);
        Footprints(m, new(-1, 0, -1.8f), new(0.3f, 0, -2.3f));
    }

    /// <summary>A night in the hay, in a barn ten metres by twelve.</summary>
    public static void Hideout(MeshBuilder m)
    {
        m.Blob(1, Straw, 0.1f).Scale(1.5f, 0.5f, 1.2f).Mottle().At(-0.9f, 0.05f, -1.6f);
        m.Limb(new(-0.7f, 0.3f, -1.5f), new(-0.2f, 1.7f, -1.2f), 0.025f, 0.025f, WoodLight, 5);
        m.Add(CampProps.Bedroll).Turn(y: 100).At(1.4f, 0, -0.6f);
        m.Add(CampProps.Bedroll).Paint((_, color) => color.G < color.R * 0.5f ? Denim : color).Turn(y: 82).At(1.5f, 0, -1.7f);
        Tins(m, 5).At(0.2f, 0, 0.1f);
        for (var i = 0; i < 26; i++)
        {
            m.Tile(m.Range(0.2f, 0.5f), 0.1f, Straw.Tone(m.Range(0.85f, 1.1f))).Turn(y: m.Spread(90))
                .At(m.Spread(3), 0.012f + i * 0.0005f, m.Range(-3.5f, 4.5f));
        }

        m.Lathe([(0.2f, 0), (0.2f, 0.45f), (0.11f, 0.58f), (0.14f, 0.68f)], Steel, 9).Shade().At(-4.2f, 0, 4).Repeat(3, z: 0.5f);
    }

    private static Piece FallenChair(MeshBuilder m) => m.Add(Furniture.Chair).Turn(x: -90).At(0, 0.23f, 0);

    private static Piece PartyHat(MeshBuilder m, Color color) => m.Group(() =>
    {
        m.Cone(0.07f, 0.2f, color, 8).PaintFaces(White, (centre, _) => centre.Y < 0.03f);
        m.Ball(0.022f, White, 5).At(0, 0.2f, 0);
    });

    private static Piece Present(MeshBuilder m, Color paper, Color ribbon) => m.Group(() =>
    {
        m.Block(0.46f, 0.32f, 0.36f, paper, 0.01f);
        m.Block(0.07f, 0.326f, 0.366f, ribbon);
        m.Block(0.466f, 0.326f, 0.07f, ribbon);
        m.Torus(0.05f, 0.018f, ribbon, 7, 4).Turn(x: 90, y: 30).At(0.05f, 0.35f, 0).Around(2);
    });

    /// <summary>A string of flags along X, which sags in the middle.</summary>
    private static Piece Bunting(MeshBuilder m, float span) => m.Group(() =>
    {
        const int flags = 19;
        for (var i = 0; i < flags; i++)
        {
            var (from, to) = (Hang(i), Hang(i + 1));
            m.Beam(from, to, 0.012f, 0.012f, Cream);
            m.Triangle(from, to, (from + to) / 2 + Vector3.Down * 0.3f, (i % 4) switch { 0 => Red, 1 => Yellow, 2 => Teal, _ => Pink }).TwoSided();
        }

        Vector3 Hang(int i) => new((i / (float)flags - 0.5f) * span, -MathF.Sin(MathF.PI * i / flags) * 0.35f, 0);
    });

    private static Piece Cards(MeshBuilder m) => m.Group(() =>
    {
        for (var i = 0; i < 7; i++)
            m.Tile(0.07f, 0.1f, i < 3 ? Red : White).Turn(y: m.Spread(60)).At(m.Spread(0.17f), 0.004f + i * 0.002f, m.Spread(0.13f));
    });

    /// <summary>Emptied and rusty, so that nobody takes them for food.</summary>
    private static Piece Tins(MeshBuilder m, int count) => m.Group(() =>
    {
        for (var i = 0; i < count; i++)
        {
            var tin = m.Cylinder(0.04f, 0.09f, m.Pick(Rust, Iron, Rust.Tone(0.7f)), 7).PaintFaces(Black, (_, normal) => normal.Y > 0.5f);
            (i % 2 == 0 ? tin : tin.Turn(z: 90).At(0, 0.04f, 0)).At(m.Spread(0.3f), 0, m.Spread(0.3f));
        }
    });

    private static Piece Book(MeshBuilder m) => m.Group(() =>
    {
        var cover = m.Pick(Red, Teal, Navy, Leather, Moss, Straw).Tone(m.Range(0.8f, 1.05f));
        m.Block(0.21f, 0.05f, 0.29f, cover);
        m.Block(0.2f, 0.034f, 0.286f, Cream).At(0.008f, 0.008f, 0);
    });

    /// <summary>Steps in blood that get fainter towards their end.</summary>
    private static void Footprints(MeshBuilder m, Vector3 from, Vector3 to)
    {
        const float stride = 0.38f;
        var heading = (to - from).Yaw;
        var steps = (int)(Vector3.Distance(from, to) / stride);
        for (var i = 0; i < steps; i++)
        {
            var blood = Blood.Mix(Mud, 0.3f).Mix(Wood, 0.7f * i / steps);
            m.Group(() =>
            {
                m.Disc(0.06f, blood, 7).Scale(0.9f, 1, 1.5f);
                m.Disc(0.045f, blood, 6).At(0, 0, -0.14f);
            }).At(i % 2 * 0.24f - 0.12f, 0.012f, i * stride).Turn(y: heading).At(from);
        }
    }
}
