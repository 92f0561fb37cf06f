/*
 * Samples the flight of the pending throw into a line each late frame, using the same
 * CalculateThrow as the real throw so that the two agree. Without an active curve or a target,
 * both line and circle are hidden.
 */
namespace Verdane.Game.TopDown;

/// <summary>Draws the arc of the next throw, and a circle where it would land.</summary>
public sealed class TopDownThrowingAimingCurveController : Component
{
    [Wired] internal TopDownThrowingController topDownThrowingController;
    [Wired] internal LineVisual aimingCurve;
    [Wired] internal Transform targetCircle;
    internal float aimingCurveStartSpacing = 0.5f;
    internal float aimingCurveEndSpacing = 0.05f;
    internal int aimingCurvePositionsCount;
    internal Vector3 targetCircleOffset = new(0, 0.1f, 0);

    protected override void OnCreate() => aimingCurve.PointCount = aimingCurvePositionsCount;

    protected override void OnLateFrame()
    {
        var target = topDownThrowingController.ShouldActiveCurve ? topDownThrowingController.TargetTransform : null;
        aimingCurve.Enabled = target is not null;
        targetCircle.Object.SetActive(target is not null);
        if (target is not null)
            Draw(target.Position);
    }

    private void Draw(Vector3 landing)
    {
        // Landing comes back limited to the throwing range and snapped to the ground, and the
        // circle is placed there rather than on the target.
        topDownThrowingController.CalculateThrow(ref landing, out var velocity, out var apex);
        var start = topDownThrowingController.ThrowingStart.Position;
        var gravity = -PhysicsWorld.Gravity.Y;
        // Time to rise plus time to fall from the apex. With gravity 10, upward speed 5 and level
        // ground, the apex is 1.25 up and the flight lasts 0.5 + 0.5 = 1 second. The clamp keeps
        // the root valid when the landing point lies above the apex.
        var flightSeconds = velocity.Y / gravity + MathF.Sqrt(2 * MathF.Max(0, start.Y + apex - landing.Y) / gravity);
        var step = (flightSeconds - aimingCurveEndSpacing) / aimingCurvePositionsCount;
        for (var index = 0; index < aimingCurvePositionsCount; index++)
        {
            var seconds = aimingCurveStartSpacing + index * step;
            aimingCurve.Points[index] = start + velocity * seconds + Vector3.Down * (gravity * seconds * seconds / 2);
        }

        targetCircle.Position = landing + targetCircleOffset;
    }
}
