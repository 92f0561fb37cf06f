using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The parts that firearms are put together from.</summary>
internal static class GunShapes
{
    /// <summary>How far the bore lies above the grip.</summary>
    public const float Bore = 0.085f;

    extension(MeshBuilder m)
    {
        /// <summary>A round bar along Z.</summary>
        public Piece Rod(float from, float to, float radius, Color color, float y = Bore) =>
            m.Cylinder(radius, to - from, color).Turn(x: 90).At(0, y, from);

        /// <summary>A square bar along Z.</summary>
        public Piece Bar(float from, float to, float width, float height, Color color, float y = Bore) =>
            m.Box(width, height, to - from, color, MathF.Min(width, height) * 0.18f).At(0, y, (from + to) / 2);

        public Piece GunBarrel(float from, float to, float radius, Color color) => m.Group(() =>
        {
            m.Rod(from, to, radius, color);
            m.Rod(to, to + 0.001f, radius * 0.6f, Black);
            m.Box(0.006f, 0.018f, 0.014f, Orange).At(0, Bore + radius + 0.006f, to - 0.02f);
            m.Mark(ItemMarks.Muzzle).At(0, Bore, to);
        });

        /// <summary>The frame, with its grip, trigger and ejection port.</summary>
        public void Receiver(float from, float to, float width, float height, Color color, Color grip)
        {
            m.Bar(from, to, width, height, color, Bore - 0.012f);
            m.GripAndTrigger(grip);
            m.Box(0.004f, 0.014f, 0.05f, Black).At(width / 2, Bore - 0.004f, 0.07f);
            m.Mark(ItemMarks.EjectionPort).Turn(x: -35, y: 90).At(width / 2, Bore, 0.07f);
        }

        public void GripAndTrigger(Color grip)
        {
            m.Profile([(-0.02f, 0.055f), (0.036f, 0.055f), (0.014f, -0.06f), (-0.048f, -0.06f)], 0.04f, grip, 0.007f);
            m.Torus(0.024f, 0.005f, Iron, 8, 4).Turn(z: 90).At(0, 0.03f, 0.052f);
            m.Box(0.007f, 0.028f, 0.007f, Chrome).Turn(x: -20).At(0, 0.036f, 0.05f);
        }

        public void Stock(float from, float length, Color color)
        {
            var end = from - length;
            m.Profile([(from, 0.1f), (from, 0.045f), (from - length * 0.3f, 0.03f), (end, -0.04f), (end, 0.09f)], 0.05f, color, 0.01f);
            m.Box(0.054f, 0.138f, 0.022f, Rubber, 0.007f).At(0, 0.025f, end);
        }

        public void Scope(float from, float to, float radius)
        {
            const float height = Bore + 0.072f;
            var length = to - from;
            m.Lathe([(radius, 0), (radius, 0.04f), (radius * 0.6f, 0.06f), (radius * 0.6f, length - 0.08f), (radius * 1.2f, length - 0.05f),
                (radius * 1.2f, length)], Gunmetal).Turn(x: 90).At(0, height, from);
            m.Rod(from - 0.002f, to + 0.002f, radius * 0.5f, Electric, height).Glow(0.4f);
            m.Rod(to, to + 0.003f, radius, Electric, height).Glow(0.4f);
            m.Block(0.02f, 0.06f, 0.022f, Iron).At(0, Bore, from + 0.07f).Repeat(2, z: length - 0.16f);
            m.Cylinder(0.012f, 0.032f, Brass).At(0, height, from + length / 2);
        }

        /// <summary>A whole bolt, which comes out at the back of the receiver as it is drawn.</summary>
        public void TurnedBolt()
        {
            m.Rod(-0.045f, 0.06f, 0.011f, Chrome, Bore + 0.006f);
            m.Rod(-0.062f, -0.045f, 0.013f, Iron, Bore + 0.006f);
            m.Limb(new(0.006f, Bore + 0.006f, -0.03f), new(0.05f, Bore - 0.012f, -0.036f), 0.006f, 0.006f, Chrome);
            m.Ball(0.013f, Chrome, 8).At(0.055f, Bore - 0.014f, -0.037f);
        }

        public void Bolt() => m.Group(() =>
        {
            m.Limb(Vector3.Zero, new(0.06f, -0.01f, 0), 0.007f, 0.007f, Chrome);
            m.Ball(0.014f, Chrome, 6).At(0.06f, -0.01f, 0);
        }).At(0, Bore + 0.008f, 0.03f);

        public void PistolSlide(float to, float width, Color color)
        {
            m.Bar(-0.05f, to, width, 0.044f, color, Bore + 0.004f);
            m.Box(width + 0.002f, 0.026f, 0.004f, color.Tone(0.5f)).At(0, Bore + 0.003f, -0.035f).Repeat(4, z: 0.01f);
            m.Box(0.02f, 0.01f, 0.008f, Black).At(0, Bore + 0.03f, -0.038f);
            m.Box(0.006f, 0.012f, 0.012f, Orange).At(0, Bore + 0.03f, to - 0.016f);
        }

        /// <summary>A box magazine whose foot sweeps forward by <paramref name="curve"/> metres.</summary>
        public void BoxMagazine(float length, float depth, float curve, Color color) => m.Group(() =>
        {
            m.Box(0.03f, length / 4, depth, color, 0.003f).At(0, -length / 8, 0).Repeat(4, y: -length / 4);
            m.Box(0.038f, 0.012f, depth + 0.008f, color.Tone(0.7f)).At(0, -length, 0);
            m.Rod(-depth * 0.4f, depth * 0.4f, 0.007f, Brass, 0.003f);
        }).Warp(point => point with { Z = point.Z + curve * point.Y * point.Y / (length * length) });

        public void Holds(float offHand, float magazine)
        {
            m.Mark(ItemMarks.OffHand).At(0, 0.04f, offHand);
            m.Mark(ItemMarks.Magazine).At(0, 0.05f, magazine);
        }
    }
}
