namespace Verdane.Game.TopDown;

/// <summary>
/// Picks a target from candidates offered one by one: the closest in the cone, unless another is pressing close and that one is not.
/// Without a forcing distance nobody outside the cone will do.
/// </summary>
public struct TargetChoice(Pose viewer, float range, float coneDegrees, float? forcingDistance)
{
    private (Transform? Target, float Distance) nearest = (null, float.PositiveInfinity);
    private (Transform? Target, float Distance) inCone = (null, float.PositiveInfinity);

    public readonly Transform? Best =>
        inCone.Target is not null && (forcingDistance is null || inCone.Distance < forcingDistance || nearest.Distance > forcingDistance)
            ? inCone.Target
            : forcingDistance is null ? null : nearest.Target;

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
