namespace Verdane.Game.TopDown;

/// <summary>Lifts the camera over tagged things that stand between it and the player, and lets it back once the view is clear.</summary>
public sealed class CustomCameraCollider : Component
{
    private const int MostColliders = 16;

    [Wired] internal FollowCamera body;
    internal LayerMask collisionMask;
    internal List<GameTags> tagsToAvoid = [];
    internal float detectionDistance;
    internal float toleranceRadius = 0.5f;
    internal float safeRadius = 1;
    internal float adjustmentSpeed;
    internal float returnSpeed;
    internal float zOffsetLimit;
    internal float smoothnessMultiplier;

    private readonly Collider[] found = new Collider[MostColliders];
    private float defaultZOffset;
    private float speedShare;
    private bool wasReturning;

    /// <summary>The camera rises by as much as it closes in.</summary>
    public void SetCameraOffset(float z) => body.Offset += new Vector3(0, 1, 1) * (z - body.Offset.Z);

    protected override void OnStart() => defaultZOffset = body.Offset.Z;

    protected override void OnFrame()
    {
        var eye = Transform.Position;
        var far = eye + (body.AimPoint - eye).Normalized * detectionDistance;
        var isCrowded = AnyToAvoid(Probe.OverlapCapsule(eye, far, toleranceRadius, found, collisionMask, triggers: false));
        if (isCrowded && Probe.CastLine(eye, far, out _, collisionMask, triggers: false))
            Adjust(zOffsetLimit, adjustmentSpeed, isReturning: false);
        else if (!isCrowded && body.Offset.Z > defaultZOffset && !AnyToAvoid(Probe.OverlapSphere(eye, safeRadius, found, collisionMask)))
            Adjust(defaultZOffset, returnSpeed, isReturning: true);
    }

    private void Adjust(float targetZOffset, float speed, bool isReturning)
    {
        speedShare = isReturning == wasReturning ? Scalar.Mix(speedShare, 1, Time.Delta * smoothnessMultiplier) : 0;
        wasReturning = isReturning;
        SetCameraOffset(Scalar.Mix(body.Offset.Z, targetZOffset, Time.Delta * speed * speedShare));
    }

    private bool AnyToAvoid(int count)
    {
        foreach (var collider in found.AsSpan(0, count))
        {
            if (collider.Object.CompareTag(tagsToAvoid))
                return true;
        }

        return false;
    }
}
