using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The parts that firearms are put together from.</summary>
internal static class GunShapes
{
    /// <summary>How far the bore lies above the grip.</summary>
    public const float Bore = 0.085f;

    /// <summary>The length of an ejection port, and of that in the slide of a pistol.</summary>
    public const float Port = 0.05f;

    /// <inheritdoc cref="Port"/>
    public const float SlidePort = 0.036f;

    /// <summary>How far the black of a port stands out.</summary>
    public const float PortRise = 0.002f;

    public static readonly Vector3 BoltKnob = new(-0.058f, Bore, 0.03f);
    public static readonly Vector3 TurnedBoltKnob = new(-0.055f, Bore - 0.014f, -0.037f);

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

        /// <summary>Two posts, between which the eye puts the bead at the far end of the barrel.</summary>
        public void RearSight(float at, float from, float to) =>
            m.Box(0.007f, to - from, 0.008f, Black).At(0.008f, (from + to) / 2, at).MirrorX();

        /// <summary>A long gun's bead, raised above whatever lies between it and the eye.</summary>
        public void IronSights(float rear, float front)
        {
            const float top = Bore + 0.05f;
            m.RearSight(rear, Bore + 0.02f, top);
            m.Block(0.007f, 0.038f, 0.01f, Iron).At(0, top - 0.038f, front);
            m.Box(0.005f, 0.012f, 0.011f, Orange).At(0, top - 0.006f, front - 0.001f);
        }

        /// <summary>The frame, with its grip, trigger guard and ejection port.</summary>
        public void Receiver(float from, float to, float width, float height, Color color, Color grip)
        {
            m.Bar(from, to, width, height, color, Bore - 0.012f);
            m.GripAndGuard(grip);
            m.Box(PortRise * 2, 0.014f, Port, Black).At(width / 2, Bore - 0.004f, 0.07f);
            m.Mark(ItemMarks.EjectionPort).Turn(x: -35, y: 90).At(width / 2, Bore - 0.004f, 0.07f);
        }

        /// <summary>The receiver of a long gun. Its owner sees little but the top and the rear end, so there it has a ribbed cover.</summary>
        public void Housing(float from, float to, float width, float height, Color color, Color grip)
        {
            const float middle = Bore - 0.012f;
            var (top, ribs) = (middle + height / 2, (int)((to - from - 0.03f) / 0.024f));
            m.Receiver(from, to, width, height, color, grip);
            m.Bar(from + 0.008f, to - 0.004f, width * 0.6f, 0.014f, color.Tone(1.25f), top);
            m.Box(width * 0.62f, 0.016f, 0.006f, color.Tone(0.65f)).At(0, top, from + 0.022f).Repeat(ribs, z: 0.024f);
            m.Bar(from - 0.003f, to - 0.012f, width + 0.005f, height * 0.4f, color.Tone(0.7f), middle - height * 0.3f);
            m.Cylinder(0.0045f, width + 0.01f, Steel, 6).Turn(z: 90).At(width / 2 + 0.005f, middle - height * 0.26f, from + 0.025f)
                .Repeat(2, z: 0.04f);
            m.Box(width * 0.45f, height * 0.22f, 0.008f, color.Tone(0.5f)).At(0, middle + height * 0.24f, from);
        }

        public void GripAndGuard(Color grip)
        {
            m.Profile([(-0.02f, 0.055f), (0.036f, 0.055f), (0.014f, -0.06f), (-0.048f, -0.06f)], 0.04f, grip, 0.007f);
            m.Torus(0.024f, 0.005f, Iron, 8, 4).Turn(z: 90).At(0, 0.03f, 0.052f);
            m.Mark(ItemMarks.Trigger).At(0, 0.049f, 0.045f);
        }

        /// <summary>A trigger, which hangs from its pin.</summary>
        public void Trigger() => m.Box(0.007f, 0.028f, 0.007f, Chrome).Turn(x: -20).At(0, -0.013f, 0.005f);

        /// <summary>A stock that drops towards the shoulder, out of the way of the eye that aims.</summary>
        public void Stock(float from, float length, Color color)
        {
            var end = from - length;
            m.Profile([(from, 0.095f), (from, 0.045f), (from - length * 0.3f, 0.02f), (end, -0.075f), (end, 0.04f)], 0.046f, color, 0.01f);
            m.Box(0.048f, 0.12f, 0.02f, Rubber, 0.007f).At(0, -0.0175f, end);
            m.Beam(new(0, 0.08f, from - length * 0.3f), new(0, 0.052f, from - length * 0.82f), 0.05f, 0.014f, color.Tone(0.6f), 0.004f);
        }

        /// <summary>Hollow, so that one can aim through it: thin at the eye, and wide at the far end.</summary>
        public void Scope(float from, float to, float radius)
        {
            const float height = Bore + 0.072f;
            var length = to - from;
            m.Group(() =>
            {
                m.Pipe(radius * 1.05f, radius * 0.98f, 0.05f, Gunmetal, 14);
                m.Pipe(radius * 1.02f, radius * 0.95f, length * 0.5f, Gunmetal, 14).At(0, 0.04f, 0);
                m.Pipe(radius * 1.25f, radius * 1.17f, length * 0.5f - 0.03f, Gunmetal, 14).At(0, length * 0.5f + 0.03f, 0);
            }).Turn(x: 90).At(0, height, from);
            m.Box(radius * 2.4f, 0.001f, 0.001f, Black).At(0, height, to - 0.02f);
            m.Box(0.001f, radius * 2.4f, 0.001f, Black).At(0, height, to - 0.02f);
            m.Block(0.02f, 0.072f - radius, 0.022f, Iron).At(0, Bore, from + 0.07f).Repeat(2, z: length - 0.16f);
            m.Cylinder(0.012f, 0.014f, Brass).At(0, height + radius, from + length * 0.4f);
            m.Mark(ItemMarks.Sight).At(0, height, from);
        }

        /// <summary>A window with a lit dot in it.</summary>
        public void ReflexSight(float at)
        {
            const float height = Bore + 0.055f;
            m.Bar(at - 0.02f, at + 0.04f, 0.034f, 0.012f, Gunmetal, height - 0.022f);
            m.Box(0.004f, 0.036f, 0.02f, Gunmetal).At(0.017f, height, at + 0.02f).MirrorX();
            m.Box(0.038f, 0.004f, 0.02f, Gunmetal).At(0, height + 0.018f, at + 0.02f);
            m.Ball(0.0016f, Ember, 6).Glow().At(0, height, at + 0.02f);
            m.Mark(ItemMarks.Sight).At(0, height, at);
        }

        /// <summary>A whole bolt, which comes out at the back of the receiver as it is drawn.</summary>
        public void TurnedBolt()
        {
            m.Rod(-0.045f, 0.06f, 0.011f, Chrome, Bore + 0.006f);
            m.Rod(-0.062f, -0.045f, 0.013f, Iron, Bore + 0.006f);
            m.Limb(new(-0.006f, Bore + 0.006f, -0.03f), TurnedBoltKnob, 0.006f, 0.006f, Chrome);
            m.Ball(0.013f, Chrome, 8).At(TurnedBoltKnob);
        }

        /// <summary>On the left, for the hand that does not hold the grip.</summary>
        public void Bolt()
        {
            m.Limb(new(0, BoltKnob.Y + 0.008f, BoltKnob.Z), BoltKnob, 0.007f, 0.007f, Chrome);
            m.Ball(0.012f, Chrome, 8).At(BoltKnob);
        }

        public void PistolSlide(float to, float width, Color color)
        {
            m.Bar(-0.05f, to, width, 0.044f, color, Bore + 0.004f);
            m.Box(width + 0.002f, 0.026f, 0.004f, color.Tone(0.5f)).At(0, Bore + 0.003f, -0.035f).Repeat(4, z: 0.01f);
            m.Box(width * 0.5f, PortRise * 2, SlidePort, Black).At(width * 0.15f, Bore + 0.026f, 0.055f);
            m.Mark(ItemMarks.EjectionPort).At(width * 0.15f, Bore + 0.026f, 0.055f);
            m.Box(width * 0.62f, 0.026f, 0.003f, color.Tone(0.45f)).At(0, Bore + 0.004f, -0.05f);
            m.RearSight(-0.038f, Bore + 0.026f, Bore + 0.036f);
            m.Box(0.005f, 0.012f, 0.012f, Orange).At(0, Bore + 0.031f, to - 0.016f);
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
