using System.Collections;

namespace Verdane.Headset;

/// <summary>Swings a blade or a club through what the player looks at, from one side and then from the other.</summary>
internal static class Swinging
{
    private const float ArmLength = 0.58f;
    private const float WindUpSeconds = 0.14f;

    private static readonly Vector3 Shoulder = new(0.1f, -0.2f, 0);

    /// <param name="hand">The hand that holds it.</param>
    /// <param name="fromLeft">Where the swing comes from.</param>
    /// <param name="arms">How far back the arm goes, in degrees.</param>
    /// <param name="blade">How far back the blade goes.</param>
    /// <param name="pace">How fast it all is.</param>
    public static IEnumerator Swing(SimulatedHand hand, bool fromLeft, float arms = 70, float blade = 100, float pace = 8)
    {
        var side = fromLeft ? -1 : 1;
        var phase = 0f;
        Pose Now()
        {
            var share = side * MathF.Cos(phase);
            var eyes = hand.Head.Eyes;
            var shoulder = eyes * (hand.IsLeft ? Shoulder with { X = -Shoulder.X } : Shoulder);
            var towards = (PlaySpace.FromWorld(hand.Sight.AimPoint) - shoulder).Normalized;
            var up = eyes.Rotation * Vector3.UnitY;
            var edge = Quaternion.AroundAxis(up, blade * share) * towards;
            return new Pose(
                shoulder + Quaternion.AroundAxis(up, arms * share) * towards * ArmLength,
                Quaternion.Look(Vector3.Cross(up, edge) * -side, edge));
        }

        hand.Go(Now, within: WindUpSeconds);
        while (!hand.HasArrived)
            yield return null;
        while (phase < MathF.PI)
        {
            yield return null;
            phase = MathF.Min(MathF.PI, phase + pace * Time.UnscaledDelta);
        }
    }
}
