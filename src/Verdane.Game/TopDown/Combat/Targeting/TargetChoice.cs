namespace Verdane.Game.TopDown;

/// <summary>
/// Picks a target from candidates offered one by one: the closest in the cone, unless another is pressing close and that one is not.
/// </summary>
public struct TargetChoice(Pose viewer, float range, float coneDegrees, float forcingDistance)
{
    private (Transform? Target, float Distance) nearest = (null, float.PositiveInfinity);
    private (Transform? Target, float Distance) inCone = (null, float.PositiveInfinity);

    public readonly Transform? Best =>
        inCone.Target is not null && (inCone.Distance < forcingDistance || nearest.Distance > forcingDistance)
            ? inCone.Target
            : nearest.Target;

    public void Offer(Transform candidate)
    {
        var offset = candidate.Position - viewer.Position;
        var distance = offset.Length();
        if (distance > range)
            return;
        if (distance < nearest.Distance)
            nearest = (candidate, distance);
        if (distance < inCone.Distance && Vector3.Angle(viewer.Forward, offset) < coneDegrees / 2)
            inCone = (candidate, distance);
    }
}
