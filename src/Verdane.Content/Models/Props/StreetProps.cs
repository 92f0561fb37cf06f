/*
 * Defines roadside furniture, litter, stains and ruins as models, each built by a callback that
 * adds primitive pieces to a MeshBuilder. Calls chained to a piece take effect in order, so a turn
 * before a move spins it in place, while a turn after a move swings it around the model's centre.
 * Ground level is height 0, and flat layers are set a few millimetres apart so that they don't
 * flicker. Some models are added into others; those from this class are declared above their
 * users, which matters because static fields initialise in textual order.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>What lines a road, and what gets dropped on it.</summary>
public static class StreetProps
{
    /// <summary>Its arm reaches out along +Z.</summary>
    public static readonly Model LampPost = new("Lamp post", m =>
    {
        // The profile starts 0.2 below ground, so the foot stays buried where the road is a little
        // uneven.
        m.Lathe([(0.17f, -0.2f), (0.15f, 0.8f), (0.08f, 0.95f), (0.06f, 4.3f)], Slate, 6).Solid();
        m.Tube([(new(0, 4.2f, 0), 0.055f), (new(0, 4.75f, 0.35f), 0.05f), (new(0, 4.85f, 1.2f), 0.045f)], Slate, 5);
        m.Block(0.34f, 0.12f, 0.65f, Slate, 0.05f).At(0, 4.8f, 1.35f);
        m.Block(0.38f, 0.12f, 0.55f, Lamplight, 0.04f).Glow().At(0, 4.7f, 1.38f);
        // The mark sits 0.4 below the glowing block and almost under its middle, clear of the
        // lamp's own mesh.
        m.Mark(PropMarks.Lamp).At(0, 4.3f, 1.4f);
    });

    public static readonly Model TelegraphPole = new("Telegraph pole", m =>
    {
        m.Cone(0.16f, 6.8f, WoodDark.Tone(1.2f), 6, 0.11f).Shade().At(0, -0.3f, 0).Solid();
        m.Block(1.9f, 0.1f, 0.1f, Wood).At(0, 5.9f, 0.12f);
        // Four insulators, 0.53 apart from -0.8, end at 0.79, which spaces them evenly about the
        // pole on an arm reaching 0.95 each way.
        m.Cylinder(0.05f, 0.16f, Glass, 5).At(-0.8f, 6, 0.12f).Repeat(4, x: 0.53f);
        // A broken wire: it starts beside the last insulator, drops to the ground and trails off
        // along it to z = 3.
        m.Tube([(new(0.8f, 6.1f, 0.1f), 0.015f), (new(1, 3, 0.6f), 0.015f), (new(1.2f, 0.1f, 1.5f), 0.015f), (new(2, 0.05f, 3), 0.015f)],
            Black, 3);
    }, Finishes.Structure);

    public static readonly Model Hydrant = new("Hydrant", m =>
    {
        m.Lathe([(0.18f, 0), (0.12f, 0.08f), (0.12f, 0.55f), (0.17f, 0.58f), (0.1f, 0.72f), (0.03f, 0.8f)], Red).Shade().Solid();
        m.Limb(new(-0.2f, 0.42f, 0), new(0.2f, 0.42f, 0), 0.06f, 0.06f, Steel);
    });

    public static readonly Model Mailbox = new("Mailbox", m =>
    {
        m.Block(0.08f, 1, 0.08f, Wood);
        m.Block(0.26f, 0.26f, 0.5f, Blue, 0.07f).At(0, 1, 0);
        // The box's side is at x = 0.13, and the flag, 0.02 thick and centred on 0.14, lies flat
        // against it.
        m.Block(0.02f, 0.22f, 0.08f, Red).At(0.14f, 1.15f, 0.1f);
    });

    public static readonly Model RubbishBags = new("Rubbish bags", m =>
    {
        for (var i = 0; i < 3; i++)
        {
            // Each bag is tilted, pushed out 0.3 and then swung round the centre by 0, 120 or 240
            // degrees. Swinging before the push would leave the three in one heap. The tilt grows
            // from 0 to 18 and 36 degrees, so the copies don't look alike.
            m.Lathe([(0.2f, 0), (0.32f, 0.2f), (0.22f, 0.45f), (0.04f, 0.54f), (0.1f, 0.64f)], Slate.Mix(Green, i * 0.15f), 6).Jitter(0.04f)
                .Turn(x: i * 18).At(0, 0, 0.3f).Turn(y: i * 120);
        }
    });

    public static readonly Model Dustbin = new("Dustbin", m =>
    {
        m.Cone(0.25f, 0.8f, Steel.Tone(0.85f), 10, 0.3f).Mottle().Shade().Solid();
        m.Cone(0.33f, 0.1f, Steel, 10, 0.08f).Turn(z: 10).At(0.04f, 0.83f, 0);
        m.Add(RubbishBags).Scale(0.8f).At(0.75f, 0, 0);
    });

    public static readonly Model Skip = new("Skip", m =>
    {
        m.Block(1.9f, 1.1f, 1, Green.Tone(0.75f), 0.05f).Taper(1.08f, 1.15f).Shade().At(0, 0.1f, 0).Solid();
        // The lid spans x from -1.02 to -0.02 and covers only one half. The bags below go in the
        // other half, sunk 0.15 under the top at 1.2 so that they seem to stick out of it.
        m.Block(1, 0.06f, 1.2f, Gunmetal, 0.02f).At(-0.52f, 1.2f, 0);
        m.Add(RubbishBags).Scale(0.8f).At(0.5f, 1.05f, 0);
        m.Add(RubbishBags).At(1.6f, 0, 0.3f);
    });

    /// <summary>
    /// The group makes one upright cone, and the copy is tipped over beside it. Its lift of 0.19 is
    /// half the base's width of 0.38, which keeps the edge of the tipped base near the ground.
    /// </summary>
    public static readonly Model TrafficCones = new("Traffic cones", m => m.Group(() =>
    {
        m.Block(0.38f, 0.04f, 0.38f, Orange.Tone(0.8f));
        // The white band relies on the profile having points at exactly 0.28 and 0.42: faces
        // between them centre on about 0.35 and pass the test, while those above and below fail.
        // Move the points and the limits together.
        m.Lathe([(0.15f, 0), (0.1f, 0.28f), (0.075f, 0.42f), (0.03f, 0.62f)], Orange, 7)
            .PaintFaces(White, (centre, _) => centre.Y is > 0.28f and < 0.42f);
    }).Copy().Turn(y: 40, z: 100).At(1.1f, 0.19f, 0.4f));

    public static readonly Model[] Litter = Model.Variants("Litter", 2, (m, _) =>
    {
        for (var i = 0; i < 3; i++)
        {
            m.Tile(0.24f, 0.32f, m.Pick(White, Cream, Canvas)).Turn(x: m.Spread(8), y: m.Spread(90))
                .At(m.Spread(0.9f), 0.07f, m.Spread(0.9f));
        }

        m.Cylinder(0.05f, 0.15f, m.Pick(Red, Blue, Green), 5).Turn(z: 90).At(0.3f, 0.09f, 0.2f);
    }, Finishes.Litter);

    public static readonly Model Planks = new("Planks", m =>
    {
        // Planks 0.2 wide at steps of 0.22 leave gaps of 0.02. Their tops are at 0.08, the height
        // at which the cross plank is laid.
        for (var i = 0; i < 3; i++)
            m.Block(0.2f, 0.05f, m.Range(0.7f, 1.5f), Driftwood.Mix(Wood, m.Range(0.2f, 0.8f))).At(i * 0.22f, 0.03f, m.Spread(0.2f));
        m.Block(0.8f, 0.04f, 0.12f, WoodDark.Tone(1.3f)).Turn(y: 6).At(0.24f, 0.08f, 0.1f);
    }, Finishes.Litter);

    public static readonly Model Rubble = new("Rubble", m =>
    {
        for (var i = 0; i < 9; i++)
        {
            m.Block(m.Range(0.25f, 0.5f), 0.16f, 0.22f, m.Pick(Brick, Concrete, Brick.Tone(0.8f)))
                .Turn(m.Spread(20), m.Spread(90), m.Spread(20)).At(m.Spread(0.7f), 0, m.Spread(0.7f));
        }
    }, Finishes.Litter);

    /// <summary>What was at hand when somebody wanted a fire, charred through.</summary>
    public static readonly Model Pyre = new("Pyre", m =>
    {
        // Nine sticks at steps of 40 degrees close the circle. Each runs from a foot on the ground
        // 0.6 to 1 out to a raised tip near the middle, and is turned only after it is built, so
        // the sticks lean together.
        for (var i = 0; i < 9; i++)
        {
            var foot = new Vector3(m.Range(0.6f, 1), 0.03f, 0);
            var tip = new Vector3(m.Spread(0.15f), m.Range(0.3f, 0.6f), m.Spread(0.2f));
            m.Limb(foot, tip, 0.1f, 0.07f, WoodDark, 4).Fade(Black).Turn(y: i * 40 + m.Spread(12));
        }

        m.Torus(0.3f, 0.13f, Rubber).At(0.55f, 0.13f, -0.75f);
        m.Add(Rubble).Fade(Black).At(0, 0.02f, 0);
    });

    /// <summary>A pool that dried from its rim, with drops flung out to one side.</summary>
    public static readonly Model BloodStain = new("Blood stain", m =>
    {
        var dry = Blood.Mix(Mud, 0.6f).Tone(0.85f);
        // The smaller, fresher pool lies 0.007 above the larger one, so the stain looks driest at
        // its rim.
        Pool(0.55f, dry, 0.055f);
        Pool(0.42f, dry.Mix(Blood, 0.35f), 0.062f);
        for (var i = 0; i < 14; i++)
        {
            // Drops get further out and smaller: reach runs from 0.5 to 1.67, while the size
            // factor falls from 1.2 to 0.55.
            var (reach, size) = (0.5f + i * 0.09f, m.Range(0.05f, 0.12f) * (1.2f - i * 0.05f));
            // Stretching along x before moving out along x makes the drops point away from the
            // pool. Drops 0, 3, 6, 9 and 12 may land in any direction; the other nine keep to a
            // narrow spread, which gives the splash its side.
            m.Disc(size, dry, 6).Scale(m.Range(1, 2.2f), 1, 1).At(reach, 0.055f, 0).Turn(y: m.Spread(i % 3 == 0 ? 180 : 24));
        }

        // The sine of three times the angle gives the rim three lobes. The warp scales the whole
        // point, so it must come before the lift: at height 0 the pool stays flat, but afterwards
        // its height would ripple too.
        void Pool(float radius, Color color, float height) => m.Disc(radius, color, 15)
            .Warp(point => point * (1 + 0.3f * MathF.Sin(MathF.Atan2(point.X, point.Z) * 3 + 1) + 0.12f * Hash.Signed(point, 3)))
            .At(0, height, 0);
    }, Finishes.Litter);

    /// <summary>
    /// Reuses the blood's shape and paints over its colours. The height scale of 0.9 also lowers
    /// its layers, the upper one from 0.062 to about 0.056.
    /// </summary>
    public static readonly Model OilStain =
        new("Oil stain", m => m.Add(BloodStain).Paint(Asphalt.Tone(1.3f)).Scale(1.3f, 0.9f, 1.3f), Finishes.Litter);

    public static readonly Model Puddle = StandingWater("Puddle", Concrete, Slate.Mix(Glass, 0.4f));

    public static readonly Model Luggage = new("Luggage", m =>
    {
        m.Block(0.75f, 0.22f, 0.5f, Leather, 0.04f);
        // The strap is 0.01 taller than the case and sticks out 0.01 at front and back, so it
        // shows as a band; the mirror adds the second one.
        m.Block(0.05f, 0.23f, 0.52f, Canvas).At(0.2f, 0, 0).MirrorX();
        m.Block(0.5f, 0.65f, 0.24f, Teal, 0.05f).Turn(y: 30).At(0.8f, 0, 0.1f);
        m.Block(0.34f, 0.05f, 0.26f, Denim.Tone(0.8f), 0.02f).Jitter(0.02f).Turn(y: 50).At(-0.5f, 0, 0.5f);
    });

    public static readonly Model FuelPump = new("Fuel pump", m =>
    {
        m.Block(2, 0.2f, 1.1f, Concrete, 0.05f);
        m.Block(0.8f, 1.7f, 0.5f, Red, 0.08f).Shade().Solid();
        // At 0.52 deep against the body's 0.5, the panel shows 0.01 on both faces. The digits
        // stand at 0.265, just in front of its face at 0.26.
        m.Block(0.6f, 0.4f, 0.52f, Cream).Glow(0.3f).At(0, 1.1f, 0);
        m.Text("00", 0.2f, Black).At(0, 1.3f, 0.265f);
        m.Tube([(new(0.4f, 1.4f, 0), 0.03f), (new(0.65f, 0.8f, 0), 0.03f), (new(0.58f, 0.45f, 0.1f), 0.03f), (new(0.43f, 1, 0.15f), 0.04f)],
            Black, 4);
    });

    public static readonly Model Fountain = new("Fountain", m =>
    {
        m.Pipe(2.4f, 2.05f, 0.6f, Concrete, 10).Shade().Mottle(0.03f);
        // The water's radius of 2.1 exceeds the basin's inner 2.05, which hides its edge in the
        // wall. It rises to 0.405 at radius 1.3, where the second cone carries on to 0.41.
        m.Cone(2.1f, 0.02f, Water.Mix(Moss, 0.35f), 18, 1.3f).Mottle(0.07f).At(0, 0.385f, 0);
        m.Cone(1.3f, 0.01f, Water.Mix(Moss, 0.3f), 12).Mottle(0.05f).At(0, 0.4f, 0);
        // Leaves float at 0.412, just above the highest water. Since 137 and 360 share no factor,
        // no two of the 22 get the same angle, and they scatter without forming spokes.
        for (var i = 0; i < 22; i++)
            m.Tile(0.12f, 0.08f, m.Pick(Autumn, Straw, Leather)).Turn(y: m.Spread(180)).At(0, 0.412f, m.Range(1.1f, 2)).Turn(y: i * 137);
        m.Lathe([(0.5f, 0), (0.25f, 1.1f), (1, 1.5f), (0.85f, 1.5f), (0.2f, 1.4f), (0.14f, 2.1f), (0.4f, 2.3f), (0, 2.6f)],
            Plaster.Tone(0.85f)).Shade();
        // A box looks the same after half a turn, so three of them 120 degrees apart give six
        // sides, 2.1 from the centre: a rough hexagon that follows the round basin.
        m.Barrier(4.2f, 1, 2.6f).Around(3);
    }, Finishes.Structure);

    /// <summary>The town's flowers, left to themselves.</summary>
    public static readonly Model Planter = new("Planter", m =>
    {
        m.Block(1.5f, 0.52f, 1.5f, Sandstone.Mix(Concrete, 0.5f), 0.04f).Taper(1.1f, 1.1f).Shade().Mottle(0.03f).Solid();
        m.Tile(1.44f, 1.44f, Mud).At(0, 0.53f, 0);
        // The indices need at least two bushes and three kinds of flowers in Plants.
        m.Add(Plants.Bushes[1]).Scale(0.6f).At(-0.15f, 0.45f, -0.1f);
        m.Add(Plants.Flowers[1]).Scale(0.9f).At(0.3f, 0.5f, 0.35f);
        m.Add(Plants.Flowers[2]).Scale(0.9f).At(-0.4f, 0.5f, 0.45f);
    });

    /// <summary>An awning and a desk at the head of the queue for the buses. What people were told to leave behind lies in its lanes.</summary>
    public static readonly Model EvacuationDesk = new("Evacuation desk", m =>
    {
        // One post mirrored both ways makes four, at x = ±1.75 and z = ±0.65.
        m.Block(0.06f, 2.35f, 0.06f, Steel).At(1.75f, 0, 0.65f).MirrorX().MirrorZ();
        for (var stripe = 0; stripe < 3; stripe++)
        {
            // The outline is a thin gabled roof, up over the ridge and back along its underside.
            // Three strips 0.52 deep at steps of 0.52 join without gaps, and the middle one is
            // red.
            m.Extrude([(-1.95f, 2.3f), (0, 2.95f), (1.95f, 2.3f), (1.95f, 2.25f), (0, 2.88f), (-1.95f, 2.25f)],
                0.52f, stripe == 1 ? Red : Canvas.Mix(White, 0.5f)).At(0, 0, stripe * 0.52f - 0.52f);
        }

        m.Block(3.8f, 0.34f, 0.02f, Red).At(0, 1.98f, 0.77f).MirrorZ();
        m.Text("BUSES", 0.26f, White).At(0, 2.15f, 0.79f);
        m.Add(Furniture.Table).Scale(1.3f, 1, 1).At(0, 0, 0.95f);
        // Every sheet lies 0.002 above the one before, so overlapping papers don't flicker.
        for (var i = 0; i < 8; i++)
            m.Tile(0.21f, 0.29f, m.Pick(White, Cream)).Turn(y: m.Spread(40)).At(m.Spread(0.85f), 0.785f + i * 0.002f, 0.95f + m.Spread(0.25f));
        m.Add(Furniture.Chair).Turn(x: -90, y: 20).At(0.3f, 0.23f, -0.7f);
        m.Add(Goods.Crate).Turn(y: 9).At(-1.2f, 0, -1.05f);

        // Two lanes, whose ropes still hang.
        for (var lane = -1; lane <= 1; lane++)
        {
            // Three rows of posts, at x = -1.3, 0 and 1.3, bound the two lanes; the posts stand at
            // z = 1.7, 3.2 and 4.7.
            for (var post = 0; post < 3; post++)
            {
                var (x, z) = (lane * 1.3f, 1.7f + post * 1.5f);
                m.Cylinder(0.16f, 0.04f, Iron, 8).At(x, 0, z);
                m.Cylinder(0.03f, 0.95f, Yellow.Tone(0.9f), 6).At(x, 0, z);
                // A rope hangs from this post back to the one 1.5 before it, sagging from 0.9 to
                // 0.68 midway. The first post has none before it and is skipped.
                if (post > 0)
                    m.Tube([(new(x, 0.9f, z - 1.5f), 0.018f), (new(x, 0.68f, z - 0.75f), 0.018f), (new(x, 0.9f, z), 0.018f)], Red, 4);
            }
        }

        m.Add(Luggage).Turn(y: 80).At(0.6f, 0, 2.2f);
        // Mixing navy into the existing colours sets this luggage apart from the first but keeps
        // its straps and cases distinct.
        m.Add(Luggage).Paint((_, color) => color.Mix(Navy, 0.35f)).Turn(y: 195).At(-0.7f, 0, 3.6f);
        m.Add(QuestItemModels.TeddyBear).Scale(1.7f).Turn(x: -85, y: 60).At(0.5f, 0.06f, 4);
    }, Finishes.Structure);

    public static readonly Model BusShelter = new("Bus shelter", m =>
    {
        m.Block(3.2f, 2.3f, 0.1f, Teal).Shade().At(0, 0, -0.7f).Solid();
        m.Block(0.1f, 2.3f, 1, Glass).At(1.55f, 0, -0.2f).Solid().MirrorX();
        // Eight slats from -1.54 at steps of 0.44 end at 1.54; being 0.42 wide, they leave gaps of
        // 0.02.
        m.Block(0.42f, 0.07f, 1.3f, Steel).Turn(x: -8).At(-1.54f, 2.35f, -0.25f).Repeat(8, x: 0.44f).Mottle();
        m.Add(Furniture.Bench).At(0, 0, -0.3f);
        // The poster is layered outwards from the wall: paper to z = -0.625, picture to -0.615,
        // then the words at -0.61.
        m.Block(1, 1.3f, 0.03f, Cream).At(-0.9f, 0.75f, -0.64f);
        m.Block(0.86f, 0.55f, 0.01f, Orange).Mottle().At(-0.9f, 1.4f, -0.62f);
        m.Text("ISLE OF CALM", 0.1f, Denim).At(-0.9f, 1.05f, -0.61f);
        m.Cylinder(0.04f, 2.6f, Steel, 6).At(2.1f, 0, 0.5f);
        m.Block(0.5f, 0.5f, 0.04f, Yellow, 0.02f).At(2.1f, 2.1f, 0.53f);
        m.Text("BUS", 0.2f, Black).At(2.1f, 2.35f, 0.56f);
        m.Cylinder(0.22f, 0.75f, Gunmetal, 8).Shade().At(-2.1f, 0, 0.1f);
        m.Block(0.3f, 0.01f, 0.22f, White).Turn(y: 35).At(-1.7f, 0.01f, 0.6f).Repeat(2, x: 0.5f, z: 0.3f);
    }, Finishes.Structure);

    /// <summary>What is left of a house that burned down, nine metres by seven.</summary>
    public static readonly Model BurntHouse = new("Burnt house", m =>
    {
        m.Block(9, 0.1f, 7, Gunmetal.Mix(Mud, 0.5f));
        // Ragged tops mark the collapsed walls. This one closes the back; the next is mirrored to
        // both sides, and the front stays open.
        m.Extrude([(-4.5f, 0), (-4.5f, 3), (-2.6f, 3.2f), (-2, 2.1f), (0, 2.4f), (1, 1.2f), (3, 1.5f), (4.5f, 2.8f), (4.5f, 0)],
            0.3f, Brick)
            .Fade(Black).At(0, 0, -3.4f).Solid();
        m.Profile([(-3.4f, 0), (-3.4f, 2.9f), (-1.5f, 2), (-1, 1), (1.5f, 1.3f), (3.4f, 0.5f), (3.4f, 0)], 0.3f, Brick)
            .Fade(Black).At(4.4f, 0, 0).Solid().MirrorX();
        m.Block(1.1f, 4.8f, 0.9f, Brick).Fade(Gunmetal).At(2.2f, 0, -2.9f).Solid();
        for (var i = 0; i < 5; i++)
        {
            // Charred beams start 1.3 apart on the floor and lean up against the back wall at z =
            // -3.3.
            m.Beam(new(i * 1.3f - 3.6f, 0.1f, m.Range(-1.5f, 0.5f)), new(i * 1.3f - 3.6f + m.Spread(1), 2.2f, -3.3f), 0.16f, 0.16f, Black);
            m.Add(Rubble).Fade(Black).Turn(y: m.Spread(180)).At(m.Spread(3.5f), 0.1f, m.Range(0, 3.5f));
        }
    }, Finishes.Structure);

    /// <summary>A pool that never dries up, and darkens towards its middle.</summary>
    public static Model StandingWater(string name, Color shallow, Color deep) => new(name, m =>
        m.Lathe([(1.3f, 0.03f), (1.15f, 0.031f), (0.7f, 0.0315f), (0, 0.032f)], shallow, 20)
            .Paint((point, _) => Color.Mix(deep, shallow, point.XZ.Length() / 1.15f).WithAlpha(point.XZ.Length() < 1.2f ? 1 : 0))
            .Scale(1.5f, 1, 1).Warp(point =>
            {
                // The angle is read after the stretch of 1.5, but the paint came before it. Its
                // radii are therefore those of the plain disc: shallow colour at 1.15, and
                // transparent at the outermost ring of 1.3, so the rim fades out.
                var angle = MathF.Atan2(point.X, point.Z);
                // Points at one angle share one factor, between 0.7 and 1.3, so the rings bend
                // together and don't cross.
                return point * (1 + 0.2f * MathF.Sin(angle * 3) + 0.1f * MathF.Sin(angle * 5 + 2));
            }), Finishes.Puddles);

    /// <summary>A board on two posts, as wide as its words need.</summary>
    public static Model Sign(string words, Color board, Color ink) => new($"Sign {words}", m =>
    {
        // Five letters give 5 * 0.34 + 0.4 = 2.1, with posts at ±0.85. Empty words still leave a
        // board 0.4 wide, but both posts then meet at x = 0.
        var width = words.Length * 0.34f + 0.4f;
        m.Block(0.12f, 2.3f, 0.12f, WoodDark).At(width / 2 - 0.2f, -0.3f, -0.15f).Solid().MirrorX();
        m.Group(() =>
        {
            // The board is centred on the origin so that it tilts about its own middle before
            // being raised to 1.7.
            m.Box(width, 0.75f, 0.07f, board, 0.025f);
            m.Text(words, 0.4f, ink).At(0, 0, 0.04f);
        }).Turn(x: -20, z: m.Spread(3)).At(0, 1.7f, 0);
    }, Finishes.Structure);
}
