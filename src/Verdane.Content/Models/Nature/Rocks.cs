/*
 * Builds stone from blobs, blocks and lathed lumps, then breaks their regular outlines by
 * jittering corners and pushing them back behind planes. Chunk makes the lumps for boulders and
 * crags, and Overgrow paints moss on faces that are already in place. Larger models end with a
 * plain Barrier or a Solid box, so what blocks the way is far simpler than what is seen. Spoil,
 * Pebbles and Grit are also added to larger models; static fields are set in textual order, so
 * keep them above the models that use them.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Stone, from pebbles to crags.</summary>
public static class Rocks
{
    public static readonly Model Pebbles = new("Pebbles", m =>
    {
        for (var i = 0; i < 4; i++)
        {
            var pebble = m.Cone(m.Range(0.08f, 0.2f), 0.1f, Rock.Mix(Sand, m.Range(0, 0.4f)), 5, 0.06f);
            // Jitter moves a corner by a hash of its position and the piece's place in the
            // builder. Corners that coincide move together and keep the seams shut, while each
            // pebble still gets its own shape.
            pebble.Jitter(0.025f).At(m.Spread(0.5f), -0.01f, m.Spread(0.5f));
        }
    }, Finishes.Litter);

    public static readonly Model Grit = new("Grit", m =>
    {
        for (var i = 0; i < 10; i++)
            m.Disc(m.Range(0.04f, 0.11f), m.Pick(Gravel, Mud.Tone(1.3f), Dirt.Tone(1.25f)), 5).At(m.Spread(0.9f), 0.03f, m.Spread(0.9f));
    }, Finishes.Litter);

    public static readonly Model[] Stones = Model.Variants("Stone", 2, (m, _) =>
    {
        m.Blob(0.38f, Rock, 0.22f).Scale(1.2f, 0.65f, 1).At(0, 0.08f, 0);
        m.Blob(0.2f, Rock.Tone(0.9f), 0.22f).At(0.48f, 0.03f, m.Spread(0.3f));
        m.All.Shade().Mottle();
    }, Finishes.Stone);

    public static readonly Model[] Boulders = Model.Variants("Boulder", 3, (m, variant) =>
    {
        Chunk(m, 1.1f, 1.1f + variant * 0.3f, Rock);
        Chunk(m, 0.6f, 0.65f, Rock.Tone(0.92f)).At(1.05f, 0, m.Spread(0.6f));
        // Variant 0 stays bare. Moss is limited to one side by X, and goes on before Mottle so
        // that it is mottled along with the stone.
        if (variant > 0)
            Overgrow(m, centre => centre.X < 0.2f);
        m.All.Mottle();
        m.Barrier(2.1f, 1.3f, 1.5f).At(0.25f, 0, 0);
    }, Finishes.Stone);

    public static readonly Model[] Crags = Model.Variants("Crag", 3, (m, _) =>
    {
        Chunk(m, 2.4f, 3.4f, Rock.Mix(RockDark, 0.35f));
        // Three smaller lumps lean on the main one, 1.7 out, at 0, 115 and 230 degrees.
        for (var i = 0; i < 3; i++)
            Chunk(m, m.Range(1.2f, 1.7f), m.Range(1.2f, 2.6f), Rock.Mix(RockDark, m.Range(0, 0.6f))).At(0, 0, 1.7f).Turn(y: i * 115);
        m.All.Mottle();
        m.Barrier(4, 3, 4);
    }, Finishes.Stone);

    /// <summary>A shelf of rock that breaks out of a bank. It faces downhill, and its top is level with the ground above.</summary>
    public static readonly Model[] Shelves = Model.Variants("Shelf", 2, (m, _) =>
    {
        // Three blocks stand side by side, 1.15 apart and 1.1 to 1.6 wide, so most of them
        // overlap. Each is tilted about its own foot before it moves into the bank.
        for (var i = -1; i <= 1; i++)
        {
            var (width, height) = (m.Range(1.1f, 1.6f), m.Range(1.7f, 2.1f));
            m.Block(width, height, m.Range(1.2f, 1.7f), Rock.Mix(RockDark, m.Range(0, 0.35f)), 0.12f).Jitter(0.13f).Shade(0.35f)
                .Turn(m.Spread(6), m.Spread(18)).At(i * 1.15f, -1.3f, m.Spread(0.25f));
        }

        Overgrow(m, centre => centre.Z < 0.1f);
        m.All.Mottle();
        m.Barrier(3.1f, 1.75f, 1.3f).At(0, -1.3f, 0);
    }, Finishes.Stone);

    public static readonly Model Spoil = new("Spoil", m =>
    {
        // Lumps shrink as they lie further out: radii 0.4, 0.25, 0.18 and 0.14 at distances 0,
        // 0.28, 0.56 and 0.84.
        for (var i = 0; i < 4; i++)
            m.Blob(0.4f / (1 + i * 0.6f), Sandstone.Tone(m.Range(0.8f, 1.1f)), 0.25f).Shade().At(0, 0.05f, i * 0.28f).Turn(y: i * 140);
    });

    /// <summary>Quarried sandstone. Its beds broke along the same joints, a little further back each time, with soft seams between.</summary>
    public static readonly Model[] Ledges = Model.Variants("Ledge", 2, (m, _) =>
    {
        // ToArray draws the random joints once. Left lazy, the query would draw new angles for
        // each layer and the beds would no longer break along the same lines. Five steps of 1.26
        // radians make a full turn.
        var joints = Enumerable.Range(0, 5).Select(i => (Angle: i * 1.26f + m.Spread(0.3f), Reach: m.Range(0.58f, 0.74f))).ToArray();
        var top = -3f;
        for (var bed = 0; bed < 5; bed++)
        {
            var (radius, height) = (3.7f - bed * 0.2f, m.Range(0.7f, 1.1f));
            // The seam is 0.16 thick but the bed starts 0.1 above its foot, and the next seam
            // starts 0.02 below the bed's top, so no gap opens between layers. Its radius is 0.2
            // smaller, which sets it back under the bed.
            Layer(radius - 0.2f, 0.16f, Sandstone.Mix(Rust, 0.35f).Tone(0.75f)).At(0, top, 0);
            Layer(radius, height, Sandstone.Tone(m.Range(0.86f, 1.08f))).At(m.Spread(0.2f), top + 0.1f, m.Spread(0.2f));
            top += height + 0.08f;
        }

        for (var i = 0; i < 9; i++)
        {
            // The first three heaps lie on the finished top, where the loop above left it. The
            // other six lie around the foot, 2.8 to 3.4 out.
            var (height, away) = i < 3 ? (top, m.Range(0, 1.2f)) : (-1.55f, m.Range(2.8f, 3.4f));
            m.Add(Spoil).Scale(m.Range(0.5f, 1.3f)).At(0, height, away).Turn(y: i * 77);
        }

        m.Barrier(4, 4.8f, 3.4f).At(0, -3, 0);

        Piece Layer(float radius, float height, Color color)
        {
            var layer = m.Cylinder(radius, height, color, 14, 0.07f);
            foreach (var (angle, reach) in joints)
            {
                var face = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle));
                var limit = radius * reach * m.Range(0.93f, 1.07f);
                // Slides corners beyond the joint's plane straight back onto it and leaves the
                // rest alone. With a limit of 2.2, a corner 3 out along the joint moves back by
                // 0.8. Later joints work on the corners already moved.
                layer.Warp(point => point - face * MathF.Max(Vector3.Dot(point, face) - limit, 0));
            }

            // Roughened after the cuts; the other way round, the joints would flatten the
            // roughness again.
            return layer.Scale(1, 1, 0.85f).Jitter(0.05f).Shade(0.3f).Mottle();
        }
    }, Finishes.Stone);

    public static readonly Model CutBlock = new("Cut block", m =>
    {
        // In beds of its own, with the marks of the drill that split it off.
        m.Group(() =>
        {
            m.Block(2, 0.62f, 1.2f, Sandstone.Tone(1.02f), 0.06f).Jitter(0.035f).Shade();
            m.Block(1.94f, 0.2f, 1.15f, Sandstone.Mix(Dirt, 0.35f)).Jitter(0.02f).At(0, 0.55f, 0);
            m.Block(1.98f, 0.42f, 1.2f, Sandstone.Tone(1.15f), 0.06f).Jitter(0.035f).At(0, 0.68f, 0);
        }).Mottle().Solid();
        // The first groove at X = -0.7 repeats every 0.35 up to 0.7, so the row is centred, and
        // MirrorZ copies all five to the back. They come after Solid and so do not affect its box.
        m.Block(0.06f, 0.4f, 0.06f, Sandstone.Tone(0.62f)).At(-0.7f, 0.71f, 0.562f).Repeat(5, x: 0.35f).MirrorZ();
    }, Finishes.Structure);

    public static readonly Model GravelHeap = new("Gravel heap", m =>
    {
        // Reshapes a ball into a cone 2.1 high and 3.5 in radius. Halfway out, an upper point
        // lands at 1.05, while a lower one would land at -1.05 and is held at -0.2, giving a flat
        // base just below ground. Roughness stays 0 because height is worked out from the distance
        // to the axis.
        m.Blob(3.5f, Gravel, roughness: 0, detail: 2)
            .Warp(point => point with { Y = MathF.Max(MathF.Sign(point.Y) * 2.1f * (1 - point.XZ.Length() / 3.5f), -0.2f) })
            .Jitter(0.13f).Mottle(0.1f).Shade(0.15f);
        // Each small stone spins on its own axis, moves out, then swings around the heap; 26 steps
        // of 14 degrees close the circle.
        for (var i = 0; i < 26; i++)
            m.Add(m.Pick(Pebbles, Grit)).Turn(y: m.Spread(180)).At(0, 0, m.Range(2.7f, 4.4f)).Turn(y: i * 14);
        m.Barrier(3.8f, 1.8f, 3.8f);
    });

    public static readonly Model Shells = new("Shells", m =>
    {
        m.Limb(new(0, 0.02f, 0), new(0, 0.01f, 0.17f), 0.05f, 0.01f, Orange, 3).Around(5);
        m.Cone(0.09f, 0.05f, White, 5, 0.03f).At(0.6f, 0, 0.3f);
        m.Limb(new(-0.4f, 0.04f, 0.5f), new(-0.55f, 0.02f, 0.65f), 0.06f, 0, Pink.Mix(White, 0.5f), 5);
    }, Finishes.Litter);

    /// <summary>Moss on what lies level, thinner where it slopes.</summary>
    private static void Overgrow(MeshBuilder m, Func<Vector3, bool> isShady)
    {
        // The wider, fainter coat must come first. Faces with a normal above 0.8, less than about
        // 37 degrees from level, pass both tests and take the stronger second colour; the others,
        // up to about 57 degrees, keep the first.
        m.All.PaintFaces(Moss.Mix(Rock, 0.6f), (centre, normal) => normal.Y > 0.55f && isShady(centre));
        m.All.PaintFaces(Moss.Mix(Rock, 0.2f), (centre, normal) => normal.Y > 0.8f && isShady(centre));
    }

    /// <summary>A lump that has broken along a few planes.</summary>
    private static Piece Chunk(MeshBuilder m, float radius, float height, Color color)
    {
        // The profile starts 0.6 of the height below the origin, so the lump is rooted in the
        // ground and its closed bottom stays out of sight.
        var chunk = m.Lathe(
            [
                (radius * 0.85f, -height * 0.6f), (radius * 1.05f, height * 0.1f), (radius * 1.04f, height * 0.45f),
                (radius * 0.86f, height * 0.8f), (radius * 0.45f, height), (0, height * 1.04f),
            ],
            color, 9).Jitter(radius * 0.07f);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = float.SinCos(i * 1.05f + m.Spread(0.5f));
            var face = new Vector3(sin, m.Range(-0.15f, 0.9f), cos).Normalized;
            // Estimates how far the lump extends towards the face, then cuts at 56% to 78% of
            // that. For a level face and a radius of 1.1, the plane lies 0.62 to 0.86 from the
            // axis.
            var reach = (radius * face.Flat.Length() + height * 0.75f * MathF.Max(face.Y, 0)) * m.Range(0.56f, 0.78f);
            chunk.Warp(point => point - face * MathF.Max(Vector3.Dot(point, face) - reach, 0));
        }

        // Flattened before the random turn, so that each lump is thin in a different direction.
        // Turned first, they would all be squashed along the same axis.
        return chunk.Scale(1, 1, 0.85f).Turn(y: m.Spread(180)).Shade(0.42f);
    }
}
