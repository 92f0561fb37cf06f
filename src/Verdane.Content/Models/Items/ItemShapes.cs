/*
 * Adds shared shapes to MeshBuilder as extension members, so that item models can call them like
 * its own methods. Each assembles basic solids, with measures derived from a radius, height or
 * size where one is given, so the parts keep fitting together at another scale. Members that
 * return a Piece can be turned, moved and repeated by the caller, while those that return nothing
 * draw in place and need a Group around them to be moved.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Containers and emblems that many items share. Containers stand on the origin, their fronts towards +Z.</summary>
internal static class ItemShapes
{
    extension(MeshBuilder m)
    {
        public Piece Bottle(float radius, float height, Color glass, Color label, Color cap) => m.Group(() =>
        {
            m.Lathe([(radius * 0.85f, 0), (radius, height * 0.04f), (radius, height * 0.58f), (radius * 0.38f, height * 0.76f),
                (radius * 0.36f, height * 0.95f)], glass, 10).Shade();
            m.Cylinder(radius * 1.03f, height * 0.28f, label, 10).At(0, height * 0.2f, 0);
            // The glass ends at 0.95 of the height; the cap, wider and running from 0.92 to 1,
            // hides that end.
            m.Cylinder(radius * 0.46f, height * 0.08f, cap).At(0, height * 0.92f, 0);
        });

        public void Tin(float radius, float height, Color label, Color emblem)
        {
            m.Cylinder(radius, height, Steel, 12);
            m.Cylinder(radius * 1.02f, height * 0.7f, label, 12).At(0, height * 0.15f, 0);
            m.Torus(radius * 0.96f, 0.004f, Chrome, 12, 4).Repeat(2, y: height);
            m.Torus(radius * 0.25f, 0.003f, Iron, 6, 4).At(radius * 0.3f, height + 0.002f, 0);
            // The height bounds the emblem on squat tins: a radius of 0.06 and a height of 0.07
            // give min(0.03, 0.021) = 0.021, and twice that, 0.042, fits the label's 0.049.
            m.Ball(MathF.Min(radius * 0.5f, height * 0.3f), emblem).Scale(1, 1, 0.35f).At(0, height / 2, radius * 0.96f);
        }

        public void Flask(float radius, Color liquid, bool isRound)
        {
            if (isRound)
                m.Ball(radius, liquid, 10).Shade(0.35f).Glow(0.35f).At(0, radius, 0);
            else
                m.Lathe([(radius * 0.9f, 0), (radius, radius * 0.2f), (radius * 0.33f, radius * 1.9f)], liquid).Shade(0.35f).Glow(0.35f);
            // The neck starts at 1.8 radii, below the top of either body, 2 for the ball and 1.9
            // for the cone, so no gap shows.
            m.Cylinder(radius * 0.33f, radius * 0.8f, Glass).At(0, radius * 1.8f, 0);
            m.Torus(radius * 0.34f, radius * 0.09f, White, 8, 4).At(0, radius * 2.55f, 0);
            m.Cone(radius * 0.24f, radius * 0.4f, WoodLight, 6, radius * 0.3f).At(0, radius * 2.6f, 0);
        }

        public void Sack(float radius, Color cloth, Color cord)
        {
            // Drawn for a radius of 1 and scaled last, so the jitter and the cord's place keep
            // their proportion to the sack.
            m.Lathe([(0.6f, 0), (1, 0.35f), (0.95f, 0.95f), (0.3f, 1.55f), (0.55f, 1.95f)], cloth, 9).Jitter(0.06f).Mottle().Shade()
                .Scale(radius);
            m.Torus(0.34f, 0.09f, cord, 8, 4).At(0, 1.55f, 0).Scale(radius);
            m.Limb(new(0, 1.55f, 0.35f), new(0.25f, 1.05f, 0.95f), 0.05f, 0.07f, cord, 4).MirrorX().Scale(radius);
        }

        /// <summary>A carrying case, with the emblem that <paramref name="emblem"/> draws around the origin on its front.</summary>
        public void Case(Color color, Action emblem)
        {
            m.Block(0.26f, 0.19f, 0.1f, color, 0.016f);
            // This thin slab stands out by 0.002 at each side and 0.004 at the top, which reads as
            // a seam around the case.
            m.Block(0.264f, 0.194f, 0.01f, color.Tone(0.55f));
            m.Torus(0.04f, 0.009f, Gunmetal, 6, 4).Turn(x: 90).Scale(1.4f, 0.9f, 1).At(0, 0.195f, 0);
            m.Box(0.026f, 0.012f, 0.05f, Chrome).At(0.085f, 0.192f, 0).MirrorX();
            m.Group(emblem).At(0, 0.095f, 0.052f);
        }

        public Piece Plus(float size, Color color) => m.Group(() =>
        {
            m.Box(size, size / 3, 0.006f, color);
            m.Box(size / 3, size, 0.006f, color);
        });

        // The outline is one unit tall, so size is the height; the thickness is scaled as well, to
        // 0.0036 for a size of 0.06.
        public Piece Lightning(float size, Color color) => m.Extrude(
            [(0.2f, 0.5f), (-0.3f, -0.08f), (-0.04f, -0.08f), (-0.2f, -0.5f), (0.3f, 0.1f), (0.04f, 0.1f)], 0.06f, color).Scale(size);

        public Piece Heart(float size, Color color) => m.Extrude(
            [(0, -0.45f), (0.5f, 0.1f), (0.42f, 0.38f), (0.18f, 0.43f), (0, 0.24f), (-0.18f, 0.43f), (-0.42f, 0.38f), (-0.5f, 0.1f)],
            0.06f, color).Scale(size);

        public Piece Shield(float size, Color color) =>
            m.Extrude([(0, 0.5f), (0.4f, 0.36f), (0.34f, -0.18f), (0, -0.5f), (-0.34f, -0.18f), (-0.4f, 0.36f)], 0.06f, color).Scale(size);

        public Piece Chevrons(float size, Color color) =>
            m.Extrude([(-0.45f, 0.4f), (-0.22f, 0.4f), (0.1f, 0), (-0.22f, -0.4f), (-0.45f, -0.4f), (-0.13f, 0)], 0.06f, color)
                .Repeat(2, x: 0.38f).Scale(size);

        /// <summary>A sheet rolled at both ends, with what <paramref name="drawing"/> makes around the origin lying on it.</summary>
        public void Chart(Color paper, Action drawing) => m.Group(() =>
        {
            // Drawn standing, with the drawing on the +Z face; the final Turn takes +Z to +Y and
            // lays the sheet down face up.
            m.Box(0.28f, 0.2f, 0.004f, paper).Mottle(0.03f);
            m.Cylinder(0.016f, 0.21f, paper.Tone(1.2f)).At(0.145f, -0.105f, 0.012f).MirrorX();
            m.Group(drawing).At(0, 0, 0.004f);
        }).Turn(x: -90);

        public Piece Cog(float radius, Color color) => m.Group(() =>
        {
            m.Pipe(radius * 0.8f, radius * 0.3f, radius * 0.3f, color, 10);
            // Each tooth spans 0.675 to 1.025 of the radius, so its root is sunk into the ring,
            // which ends at 0.8.
            m.Block(radius * 0.3f, radius * 0.29f, radius * 0.35f, color).At(0, 0, radius * 0.85f).Around(8);
        });

        /// <summary>A leaf that grows up from the origin.</summary>
        public Piece Frond(float length, Color color) =>
            m.Ovals([(0, 0.02f, 0.02f, 0), (0.45f, 0.26f, 0.04f, 0), (1, 0, 0, 0.15f)], color, 4).Shade().Scale(length);
    }
}
