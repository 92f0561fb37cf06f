namespace Verdane.Game.Items;

/// <summary>Draws the arc that a throw would take, up to the first thing in its way.</summary>
public sealed class TrajectoryDrawer : Component
{
    [Wired] internal Transform startPoint;
    [Wired] internal LineVisual throwIndicator;
    internal int trajectoryResolution = 25;
    internal LayerMask layerMask;

    /// <summary>For a force that acts on the body for one physics step.</summary>
    public void UpdateTrajectory(Vector3 force, Body body)
    {
        ClearTrajectory();
        var velocity = force / body.Mass * Time.PhysicsStep;

        // The flight back to the height of the launch, and one second more.
        var step = (MathF.Abs(2 * velocity.Y / PhysicsWorld.Gravity.Y) + 1) / trajectoryResolution;
        for (var index = 0; index < trajectoryResolution; index++)
        {
            var from = GetTrajectoryPoint(velocity, step * index);
            var isBlocked = Probe.CastLine(from, GetTrajectoryPoint(velocity, step * (index + 1)), out var hit, layerMask);
            throwIndicator.Points.Add(isBlocked ? hit.Point : from);
            if (isBlocked)
                return;
        }
    }

    public Vector3 GetTrajectoryPoint(Vector3 velocity, float time) =>
        startPoint.Position + velocity * time + Vector3.Down * (0.5f * MathF.Abs(PhysicsWorld.Gravity.Y) * time * time);

    public void ClearTrajectory() => throwIndicator.Points.Clear();
}
