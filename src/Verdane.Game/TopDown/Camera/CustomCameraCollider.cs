namespace Verdane.Game.TopDown;

/// <summary>
/// Lifts the camera out of what is as tall as itself, such as a cliff or a tower, and lets it back once there is room. What is lower stays
/// below the part of the view that is looked at, and opens up where it hides the player.
/// </summary>
public sealed class CustomCameraCollider : Component
{
    private const int MostColliders = 16;

    /// <summary>It returns only if there is this much room, so it doesn't bob beside a tower.</summary>
    private const float Leeway = 2;

    [Wired] internal FollowCamera body;
    internal LayerMask collisionMask;
    internal List<GameTags> tagsToAvoid = [];

    /// <summary>How far ahead of the camera the view must be clear.</summary>
    internal float detectionDistance;
    internal float toleranceRadius;
    internal float adjustmentSpeed;
    internal float returnSpeed;
    internal float zOffsetLimit;
    internal float smoothnessMultiplier;

    private readonly Collider[] found = new Collider[MostColliders];
    private float defaultZOffset;

    /// <summary>From 1, rising at full speed, to -1, returning.</summary>
    private float speedShare;

    /// <summary>The camera rises by as much as it closes in.</summary>
    public void SetCameraOffset(float z) => body.Offset = OffsetAt(z);

    protected override void OnStart() => defaultZOffset = body.Offset.Z;

    protected override void OnFrame()
    {
        var z = body.Offset.Z;
        var push = IsCrowded(z) ? 1 : z > defaultZOffset && !IsCrowded(MathF.Max(z - Leeway, defaultZOffset)) ? -1 : 0;
        speedShare = Scalar.Mix(speedShare, push, Time.Delta * smoothnessMultiplier);
        SetCameraOffset(speedShare > 0
            ? Scalar.Mix(z, zOffsetLimit, Time.Delta * adjustmentSpeed * speedShare)
            : Scalar.Mix(z, defaultZOffset, Time.Delta * returnSpeed * -speedShare));
    }

    private Vector3 OffsetAt(float z) => body.Offset + new Vector3(0, 1, 1) * (z - body.Offset.Z);

    private bool IsCrowded(float z)
    {
        var eye = body.EyeAt(OffsetAt(z));
        var ahead = eye + (body.AimPoint - eye).Normalized * detectionDistance;
        var count = Probe.OverlapCapsule(eye, ahead, toleranceRadius, found, collisionMask, triggers: false);
        foreach (var collider in found.AsSpan(0, count))
        {
            if (collider.Object.CompareTag(tagsToAvoid))
                return true;
        }

        return false;
    }
}
