using System.Collections;

namespace Verdane.Headset;

/// <summary>Throws what a hand holds at a point, in an arc.</summary>
internal static class Throwing
{
    private const float RunUp = 0.30f;
    private const float SteadySeconds = 0.06f;
    private const float OpeningSeconds = 0.04f;
    private const float Angle = 45;
    private const float ShortBy = 0.2f;
    private const float SlowestThrow = 2;
    private const float FastestThrow = 12;

    private static readonly Vector3 WoundUp = new(0.24f, -0.3f, -0.36f);

    public static IEnumerator Throw(SimulatedHand hand, Vector3 target)
    {
        var place = hand.IsLeft ? WoundUp with { X = -WoundUp.X } : WoundUp;
        var turn = hand.CarriedTurn();
        hand.Go(() => new Pose(hand.Head.Trunk * place, turn), within: 0.3f);
        while (!hand.HasArrived)
            yield return null;

        var start = hand.Pose.Position;
        var way = PlaySpace.FromWorld(target) - start;
        var direction = Quaternion.Look(way.Flat) * Quaternion.FromEuler(-Angle, 0, 0) * Vector3.UnitZ;

        // The faster the throw, the further ahead the hand opens.
        var speed = 0f;
        for (var pass = 0; pass < 3; pass++)
            speed = SpeedFor(way - direction * (RunUp + speed * (SteadySeconds + OpeningSeconds)));

        // An even pull to full speed, and a moment at that speed, which is what a throw is judged by.
        var gathering = 2 * RunUp / speed;
        var release = gathering + SteadySeconds;
        var elapsed = 0f;
        hand.Go(() => new Pose(start + direction * Travel(elapsed, gathering, speed), turn), within: 0);
        while (elapsed < release)
        {
            elapsed += Time.UnscaledDelta;
            yield return null;
        }

        hand.GripWish = 0;
        while (elapsed < release + 0.12f)
        {
            elapsed += Time.UnscaledDelta;
            yield return null;
        }
    }

    private static float Travel(float elapsed, float gathering, float speed) =>
        elapsed < gathering ? speed * elapsed * elapsed / (2 * gathering) : speed * (elapsed - gathering / 2);

    /// <summary>From the flight of a thing without drag that leaves at <see cref="Angle"/>.</summary>
    private static float SpeedFor(Vector3 way)
    {
        var gravity = -PhysicsWorld.Gravity.Y;
        var distance = MathF.Max(way.Flat.Length() - ShortBy, 0.3f);
        var rise = distance * MathF.Tan(Angle * Scalar.ToRadians) - way.Y;
        var cosine = MathF.Cos(Angle * Scalar.ToRadians);
        var speed = rise > 0 ? MathF.Sqrt(gravity * distance * distance / (2 * cosine * cosine * rise)) : FastestThrow;
        return Scalar.Clamp(speed, SlowestThrow, FastestThrow);
    }
}
