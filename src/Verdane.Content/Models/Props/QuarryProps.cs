/*
 * Builds the static models of a quarry's machinery, stone and standing water, from shapes chained
 * on a MeshBuilder and from finished models of other classes, such as wheels and rocks. The order
 * of calls counts: a turn or scale that follows a move also shifts the piece about the origin, and
 * All reaches what has been added by then. Collision is coarser than what is seen, with some
 * pieces marked solid and a plain Barrier box standing in for others. Sizes and offsets that vary
 * are drawn from the builder.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>What the quarry's last shift left where it stood.</summary>
public static class QuarryProps
{
    /// <summary>Rain that has stood in the pit for long enough to take the colour of its minerals.</summary>
    public static readonly Model Pool = StreetProps.StandingWater("Pool", Glass.Mix(Sandstone, 0.35f), Teal);

    /// <summary>Eight metres of belt that lifts stone from a hopper, and drops it three metres up at its +Z end.</summary>
    public static readonly Model Conveyor = new("Conveyor", m =>
    {
        // The belt is built level, so that cleats and stones can be laid out along Z, and then
        // tilted as one. The roller at z 3.4 rises by 3.4 * sin 24, about 1.4, to some 3.2 metres,
        // and the other one sinks to about 0.4.
        m.Group(() =>
        {
            m.Block(0.9f, 0.1f, 6.8f, Rubber.Tone(1.5f));
            m.Block(0.9f, 0.05f, 0.07f, Rubber.Tone(2.3f)).At(0, 0.09f, -3.2f).Repeat(12, z: 0.57f);
            m.Block(0.09f, 0.34f, 7, Yellow, 0.02f).Mottle(0.04f).At(0.53f, -0.1f, 0).MirrorX();
            m.Cylinder(0.17f, 1.16f, Steel).Turn(z: 90).At(0.58f, 0.05f, 3.4f).MirrorZ();
            // Steps of random length keep the stones from looking evenly dealt. They are always
            // above zero, so the loop ends, after about 8 to 17 stones.
            for (var z = -2.8f; z < 3; z += m.Range(0.35f, 0.8f))
                m.Blob(m.Range(0.13f, 0.24f), Sandstone.Tone(m.Range(0.9f, 1.1f)), 0.25f).At(m.Spread(0.22f), 0.2f, z);
        }).Turn(x: -24).At(0, 1.75f, 0.3f);
        m.Beam(new(0.5f, 0.5f, 1), new(0.5f, 2.7f, 2.6f), 0.08f, 0.08f, Yellow.Tone(0.85f)).MirrorX();
        m.Beam(new(0.5f, 0.5f, 1), new(0.5f, 1.1f, -1.3f), 0.08f, 0.08f, Yellow.Tone(0.85f)).MirrorX();
        m.Cylinder(0.06f, 1.9f, Iron).Turn(z: 90).At(0.95f, 0.45f, 1);
        m.Add(Cars.Wheel).Scale(1.2f).At(0.85f, 0.45f, 1).MirrorX();
        m.Block(0.6f, 0.55f, 0.8f, Red.Tone(0.8f), 0.05f).Shade().At(0.95f, 0.35f, -0.7f);
        // Stands in for the tilted belt, which is not solid itself. It ends at z 1.4, where the
        // belt is already more than two metres up, so the space beneath the high end stays open.
        m.Barrier(1.9f, 1.7f, 3.4f).At(0, 0, -0.3f);
        m.Block(1.5f, 1.05f, 1.3f, Rust.Mix(Yellow, 0.35f)).Taper(1.35f, 1.35f).Shade(0.35f).Mottle().At(0, 0.1f, -3).Solid();
        m.Blob(0.85f, Sandstone, 0.3f, detail: 1).Scale(1, 0.4f, 0.85f).Mottle(0.12f).At(0, 1.1f, -3);
    }, Finishes.Structure);

    /// <summary>Loaded, with its nose towards +Z.</summary>
    public static readonly Model Dumper = new("Dumper", m =>
    {
        var paint = Orange.Mix(Rust, 0.3f);
        m.Block(1.5f, 0.5f, 5, Gunmetal).At(0, 0.7f, 0);
        m.Block(2.3f, 0.85f, 1.5f, paint, 0.1f).Shade(0.2f).At(0, 0.95f, 2);
        m.Block(0.9f, 0.4f, 0.05f, Black).At(-0.4f, 1.15f, 2.76f);
        m.Block(1.1f, 0.85f, 1.15f, Navy).Fade(Glass).At(0.5f, 1.8f, 1.85f);
        m.Block(1.25f, 0.1f, 1.35f, paint, 0.03f).At(0.5f, 2.65f, 1.85f);
        m.Cylinder(0.07f, 1.2f, Iron, 6).At(-0.75f, 1.8f, 1.6f);
        m.Block(2.3f, 1.05f, 3.2f, paint).Taper(1.15f, 1.1f).Shade(0.3f).Mottle(0.04f).At(0, 1.25f, -0.9f);
        m.Block(0.1f, 1, 0.12f, paint.Tone(0.75f)).Turn(z: -8).At(1.22f, 1.28f, -2.1f).Repeat(4, z: 0.8f).MirrorX();
        // The body's top is at y 2.3, so the dark bed lies 0.01 above it. The taper widens that
        // top to about 2.65 by 3.52, which leaves a painted rim of some 0.1 around the tile.
        m.Tile(2.45f, 3.3f, Gunmetal).At(0, 2.31f, -0.9f);
        m.Add(Cars.Wheel).Scale(1.8f, 1.9f, 1.9f).At(1.05f, 0.72f, 1.75f).Repeat(2, z: -3.2f).MirrorX();
        // Has to come before the load is added, so that the stone on top stays out of the
        // collision.
        m.All.Solid();
        m.Blob(1.1f, Sandstone.Tone(0.95f), 0.22f, detail: 1).Scale(0.95f, 0.5f, 1.35f).Mottle(0.12f).At(0, 2.25f, -0.9f);
        m.Add(Rocks.Spoil).At(0.3f, 2.7f, -1.3f);
    }, Finishes.Structure);

    /// <summary>Overburden and broken stone, tipped by the load.</summary>
    public static readonly Model SpoilHeap = new("Spoil heap", m =>
    {
        (float, float, float, float)[] loads = [(0, 0, 2.2f, 1.5f), (2.1f, 0.5f, 1.8f, 1.1f), (-1.7f, 0.7f, 1.6f, 0.9f)];
        foreach (var (x, z, radius, height) in loads)
        {
            // The warp makes a cone of the ball: its upper half falls evenly from the full height
            // at the centre to zero at the rim, and its lower half is cut off at -0.2, just below
            // ground. In the first load, a point 1.1 out of 2.2 goes to 0.75 or to -0.2. Zero
            // roughness keeps points from straying past the radius, where the slope would change
            // sign.
            m.Blob(radius, Sandstone.Mix(Dirt, m.Range(0.25f, 0.6f)), roughness: 0, detail: 2)
                .Warp(point => point with { Y = MathF.Max(MathF.Sign(point.Y) * height * (1 - point.XZ.Length() / radius), -0.2f) })
                .Jitter(0.12f).Mottle(0.08f).Shade(0.2f).At(x, 0, z);
        }

        // Turning after the move sends the stones round the heap, and 14 steps of 26 degrees
        // nearly close the circle. The last scale stretches that ring along X, and the stones with
        // it.
        for (var i = 0; i < 14; i++)
            m.Add(Rocks.Spoil).Scale(m.Range(0.5f, 1.1f)).At(0, 0, m.Range(2, 2.9f)).Turn(y: i * 26).Scale(1.35f, 1, 1);
        m.Add(Rocks.CutBlock).Scale(0.6f).Turn(12, 40, 24).At(0.9f, 0.55f, 1.3f);
        m.Barrier(4.4f, 1, 2).At(0.2f, 0, 0.3f);
    });

    /// <summary>A block under the saw, half cut through, and the slabs that came off it.</summary>
    public static readonly Model StoneSaw = new("Stone saw", m =>
    {
        // Jitter shifts the points in height too, so the warp comes last and lays the puddle flat
        // again.
        m.Disc(1.5f, White.Mix(Sandstone, 0.5f), 13).Scale(1.6f, 1, 1).Jitter(0.12f).Warp(static point => point with { Y = 0.04f });
        m.Block(0.25f, 0.2f, 1.9f, WoodDark).At(-0.8f, 0, 0).Repeat(3, x: 0.8f);
        m.Block(2.3f, 1, 1.2f, Sandstone.Tone(1.1f), 0.03f).Mottle(0.04f).Shade(0.2f).At(0, 0.2f, 0).Solid();
        // The last of these cuts is at x 0.24, right under the blade. The blade reaches down to
        // 1.5 - 0.72 = 0.78, which is 0.42 into a block whose top is at 1.2.
        m.Block(0.04f, 0.01f, 1.2f, Sandstone.Tone(0.5f)).At(-0.72f, 1.2f, 0).Repeat(4, x: 0.32f);
        m.Block(0.16f, 2.2f, 0.16f, Teal.Mix(Iron, 0.4f)).Solid().At(1.75f, 0, -0.75f).MirrorX();
        m.Block(3.7f, 0.2f, 0.24f, Teal.Mix(Iron, 0.3f), 0.03f).At(0, 2.1f, -0.75f);
        m.Block(0.5f, 0.4f, 0.9f, Red, 0.06f).Shade().At(0.35f, 1.95f, -0.4f);
        m.Cylinder(0.72f, 0.03f, Chrome, 18).Turn(z: 90).At(0.26f, 1.5f, 0);
        m.Cylinder(0.1f, 0.12f, Iron).Turn(z: 90).At(0.31f, 1.5f, 0);
        for (var i = 0; i < 4; i++)
            m.Block(1.5f, 1, 0.1f, Sandstone.Tone(m.Range(1, 1.15f)), 0.01f).Turn(x: -14, y: m.Spread(3)).At(0, 0, 1.15f + i * 0.14f);
        m.Add(QuestItemModels.Toolbox).Scale(1.4f).Turn(y: 30).At(-1.6f, 0, 0.5f);
        m.Add(Goods.RustyDrum).At(2.35f, 0, 0.2f);
    }, Finishes.Structure);
}
