/*
 * Builds living and dead trees from limbs, blobs and triangles that a model's delegate adds to a
 * MeshBuilder. Oaks, maples and the apple tree share Broadleaf, which takes its foliage from
 * Clump, as the birches do; Roots and Trunk add a foot and a barrier. Pieces are shaped about the
 * origin and then placed, so the order of calls matters: Turn after At swings a piece round the
 * trunk, while Turn before At spins it in place.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Trees, living and dead. Crowns start above head height so that figures stay visible beside them.</summary>
public static class Trees
{
    public static readonly Model[] Oaks = Model.Variants("Oak", 3, (m, i) =>
        Broadleaf(m, Leaf.Mix(i == 0 ? LeafDark : LeafLight, 0.3f), Bark, 3.9f + i * 0.3f, 1.45f), Finishes.Canopy);

    public static readonly Model[] Maples = Model.Variants("Maple", 2, (m, i) =>
        Broadleaf(m, Autumn.Mix(i == 0 ? Red : Yellow, 0.35f).Tone(0.86f), WoodDark, 3.7f, 1.25f), Finishes.Canopy);

    public static readonly Model Apple = new("Apple tree", m =>
    {
        Broadleaf(m, Leaf, Bark, 2.5f, 0.95f);
        for (var i = 0; i < 14; i++)
            m.Blob(0.11f, Red).At(0, m.Range(1.95f, 2.75f), m.Range(1.02f, 1.2f)).Turn(y: i * 77);
    }, Finishes.Canopy);

    public static readonly Model[] Birches = Model.Variants("Birch", 2, (m, _) =>
    {
        var lean = new Vector2(m.Spread(0.5f), m.Spread(0.5f));
        // The bend grows with the square of the height, so the trunk leaves the ground upright: a
        // lean of 0.5 shifts it 0.49 at height 5.4. Bark, limbs and clumps must all go through
        // this, or they would part.
        Vector3 Along(float height) => new(lean.X * height * height / 30, height, lean.Y * height * height / 30);
        BirchBark(m, Along, 5.4f);
        Trunk(m, 0.3f);
        for (var i = 0; i < 16; i++)
        {
            var (height, reach) = (2.2f + i * 0.21f, 1.25f - i * 0.055f);
            var (sin, cos) = float.SinCos(i * 2.4f + m.Spread(0.3f));
            var tip = Along(height) + new Vector3(sin * reach, m.Range(0.45f, 0.75f), cos * reach);
            m.Limb(Along(height), tip, 0.04f, 0.015f, Snow.Tone(0.8f), 3);
            Clump(m, m.Range(0.45f, 0.6f), LeafLight.Tone(m.Range(0.9f, 1.12f)), leaves: 16).Scale(1, 1.2f, 1).At(tip - new Vector3(0, 0.15f, 0));
        }

        Clump(m, 0.5f, LeafLight.Tone(1.12f), leaves: 16).Scale(0.9f, 1.4f, 0.9f).At(Along(5.9f));
    }, Finishes.Canopy);

    public static readonly Model[] Pines = Model.Variants("Pine", 3, (m, variant) =>
    {
        m.Lathe([(0.36f, -0.3f), (0.22f, 0.4f), (0.05f, 5.6f)], Bark, 6);
        Trunk(m, 0.45f);
        var tiers = 6 + variant % 2;
        for (var i = 0; i < tiers; i++)
        {
            // The cast keeps the division from rounding down to zero. With six tiers the reach
            // falls from 1.95 to 0.575 and the boughs from 11 to 6.
            var (reach, boughs) = (0.3f + 1.65f * (1 - (float)i / tiers), 11 - i);
            var needles = Pine.Mix(Leaf, variant * 0.1f + i * 0.05f).Tone(1.12f);
            for (var k = 0; k < boughs; k++)
            {
                Bough(m, reach * m.Range(0.86f, 1.12f), needles.Tone(m.Range(0.92f, 1.08f)))
                    .Turn(y: (k + i * 0.37f) * 360 / boughs).At(0, 1.7f + i * 0.7f, 0);
            }
        }

        // Follows the tier count to stay 0.2 above the last tier: 5.4 over 5.2 for six tiers, 6.1
        // over 5.9 for seven.
        m.Cone(0.3f, 1.3f, Pine.Mix(Leaf, 0.45f).Tone(1.15f), 5).At(0, 1.2f + tiers * 0.7f, 0);
    }, Finishes.Needles);

    public static readonly Model[] Palms = Model.Variants("Palm", 2, (m, variant) =>
    {
        Vector3 Along(float t) => new(t * t * (0.9f + variant), t * 4.8f - 0.2f, 0);
        // Each length runs a tenth past its share, into the next one, and widens upwards; the next
        // starts narrower inside it, which leaves a stepped ring at the joint.
        for (var i = 0; i < 7; i++)
            m.Limb(Along(i / 7f), Along((i + 1.1f) / 7), 0.18f - i * 0.008f, 0.24f - i * 0.012f, Driftwood.Mix(Wood, 0.5f)).Shade(0.2f);
        Trunk(m, 0.4f);
        for (var i = 0; i < 11; i++)
            Plants.Frond(m, m.Range(2, 2.6f), 0.42f, Leaf.Mix(LeafLight, m.Range(0, 1))).Turn(x: i % 2 * 24, y: i * 33).At(Along(1));
        m.Blob(0.16f, Bark).At(0.22f, -0.15f, 0).Around(3).At(Along(1));
    }, Finishes.Canopy);

    public static readonly Model[] Dead = Model.Variants("Dead tree", 3, (m, _) =>
    {
        // Draws one limb and calls itself for those that fork from its end, until forks is 0.
        // Starting from 3, with three branches and then two at a time, it makes 1 + 3 + 6 + 12 =
        // 22 limbs.
        void Grow(Vector3 from, Vector3 direction, float length, float radius, int forks)
        {
            var to = from + direction.Normalized * length;
            m.Limb(from, to, radius, forks == 0 ? 0.01f : radius * 0.66f, WoodDark.Mix(Driftwood, 0.5f - forks * 0.12f), 5);
            for (var i = 0; forks > 0 && i < (forks == 3 ? 3 : 2); i++)
                Grow(to, direction.Normalized + new Vector3(m.Spread(1), 0.1f, m.Spread(1)), length * 0.68f, radius * 0.6f, forks - 1);
        }

        Roots(m, WoodDark);
        Trunk(m, 0.5f);
        Grow(new Vector3(0, -0.2f, 0), new Vector3(m.Spread(0.15f), 1, m.Spread(0.15f)), 2.2f, 0.32f, 3);
    });

    public static readonly Model Stump = new("Stump", m =>
    {
        Roots(m, Bark);
        m.Cone(0.4f, 0.5f, Bark, 7, 0.33f).Mottle(0.1f).Solid();
        // Lies 0.005 above the cone's top at 0.5, with the inner ring 0.005 higher again, as faces
        // at one height would flicker.
        m.Disc(0.28f, WoodLight, 7).At(0, 0.505f, 0);
        m.Disc(0.13f, Wood, 7).At(0, 0.51f, 0);
    });

    public static readonly Model FallenLog = new("Fallen log", m =>
    {
        // The moss is painted after Log has laid the cylinder on its side, so normal.Y means up
        // here; inside Log the sawn ends are found by normal.Y before the turn.
        Log(m, 0.3f, 3.2f).PaintFaces(Moss, (_, normal) => normal.Y > 0.6f && m.Chance(0.6f)).At(0, 0.24f, 0).Solid();
        m.Limb(new(0, 0.4f, 0.5f), new(0.5f, 0.95f, 0.8f), 0.09f, 0.04f, Bark, 5);
        m.Add(Plants.Toadstools).At(0.45f, 0, -0.6f);
    });

    /// <summary>A sawn log lying along Z, centred on the origin.</summary>
    public static Piece Log(MeshBuilder m, float radius, float length) =>
        m.Cylinder(radius, length, Bark, 7).PaintFaces(WoodLight, (_, normal) => MathF.Abs(normal.Y) > 0.9f).Mottle()
            .At(0, -length / 2, 0).Turn(x: 90);

    /// <summary>A lump of foliage, light above and dark below, with leaves that stand out from its edge.</summary>
    public static Piece Clump(MeshBuilder m, float radius, Color color, int leaves)
    {
        var start = m.Here;
        m.Blob(radius, color).Turn(y: m.Range(0, 72)).Shade(0.45f).Mottle(0.07f);
        for (var i = 0; i < leaves; i++)
        {
            // Goes down a unit sphere, from 0.95 to -0.65 for 16 leaves, which leaves the
            // underside bare and keeps the value under the square root positive.
            var height = 1 - 1.7f * (i + 0.5f) / leaves;
            var flat = MathF.Sqrt(1 - height * height);
            var (sin, cos) = float.SinCos(i * 2.4f + m.Spread(0.3f));
            var (outward, aside) = (new Vector3(sin * flat, height, cos * flat), new Vector3(cos, 0, -sin));
            // The cross product points down the surface, so the negative factor aims the leaf
            // upwards; the outward share of 0.42 lifts its tip off the blob.
            var lie = (Vector3.Cross(aside, outward) * -m.Range(0.5f, 1) + aside * m.Spread(0.7f) + outward * 0.42f).Normalized;
            var (root, across) = (outward * radius * 0.93f, Vector3.Cross(lie, outward).Normalized * radius * 0.3f);
            var tip = root + lie * radius * m.Range(0.55f, 0.8f);
            m.Triangle(root - across, root + across, tip, color.Tone(m.Range(0.9f, 1.1f) + height * 0.16f));
        }

        return m.Since(start).Scale(1, 0.85f, 1);
    }

    /// <summary>A fan of needles with a raised rib, which hangs down from the trunk along +Z and pales towards its tip.</summary>
    private static Piece Bough(MeshBuilder m, float reach, Color needles) => m.Group(() =>
    {
        var (root, tip) = (new Vector3(0, reach * 0.42f + 0.12f, 0), new Vector3(0, -reach * 0.2f, reach));
        var side = new Vector3(reach * 0.36f, -reach * 0.1f, reach * 0.66f);
        m.Triangle(root, tip, side, needles);
        // The corners are listed in the opposite order to the first triangle, since mirroring X
        // alone would turn this half's face the other way.
        m.Triangle(root, side with { X = -side.X }, tip, needles);
    }).Paint((point, color) => color.Tone(0.68f + 0.42f * point.Z / reach)).TwoSided();

    private static void Broadleaf(MeshBuilder m, Color leaves, Color bark, float height, float crown)
    {
        var fork = new Vector3(m.Spread(0.2f), height * 0.5f, m.Spread(0.2f));
        Roots(m, bark);
        m.Limb(new(0, -0.3f, 0), fork, crown * 0.24f, crown * 0.16f, bark).Mottle();
        Trunk(m, 0.5f);
        m.Blob(crown * 0.8f, leaves.Tone(0.7f), 0.11f).Scale(1, 0.8f, 1).At(0, height + crown * 0.3f, 0);
        for (var i = 0; i < 9; i++)
        {
            // The square root spreads the nine clumps evenly over the crown's area instead of
            // crowding its middle: rise goes from 0.24 to 0.97, and clumps sink as they move out.
            var rise = MathF.Sqrt((i + 0.5f) / 9);
            Clump(m, crown * m.Range(0.36f, 0.5f), leaves.Tone(m.Range(1, 1.16f)), leaves: 17)
                .At(0, height + crown * (1.08f - rise * 0.62f), crown * rise * 0.86f).Turn(y: i * 137);
        }

        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = float.SinCos(i * 1.26f + m.Spread(0.3f));
            var tip = new Vector3(sin * crown * 0.95f, height - m.Range(0.1f, 0.7f), cos * crown * 0.95f);
            m.Limb(fork, tip, crown * 0.11f, 0.05f, bark, 4);
            Clump(m, crown * m.Range(0.5f, 0.64f), leaves.Tone(m.Range(0.8f, 1)), leaves: 20).At(tip);
        }
    }

    /// <summary>White, with the short dark dashes that birches have, and a dark foot.</summary>
    private static void BirchBark(MeshBuilder m, Func<float, Vector3> along, float length)
    {
        // i / 2 drops the remainder, so rings come in pairs 0.045 apart, with thin bands between
        // longer stretches.
        var rings = Enumerable.Range(0, 36).Select(i => i / 2 * length / 17 + i % 2 * 0.045f - 0.2f);
        // The radius would reach zero at height 6.4, so a longer trunk needs a gentler taper.
        var bark = m.Tube([.. rings.Select(height => (along(height), 0.16f - 0.025f * MathF.Max(height, 0) + (height < 0.1f ? 0.04f : 0)))], Snow, 7);
        // Six corners are the two triangles of one quad, so a whole face is painted or left.
        for (var i = bark.FirstCorner; i < bark.EndCorner; i += 6)
        {
            var face = bark with { FirstCorner = i, EndCorner = Math.Min(i + 6, bark.EndCorner) };
            var (min, max) = face.Extent;
            if ((max.Y - min.Y < 0.1f && m.Chance(0.45f)) || (max.Y < 0.3f && m.Chance(0.5f)))
                face.Paint(Iron);
        }
    }

    private static void Roots(MeshBuilder m, Color bark) =>
        m.Limb(new(0.1f, 0.35f, 0), new(0.65f, -0.1f, 0), 0.16f, 0.06f, bark, 4).Around(4);

    private static void Trunk(MeshBuilder m, float width) => m.Barrier(width, 3, width);
}
