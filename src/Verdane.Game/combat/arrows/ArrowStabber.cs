namespace Verdane.Game.Combat;

/// <summary>Sticks an arrow into what its tip hits fast and squarely enough.</summary>
public sealed class ArrowStabber : Component
{
    private const float Touch = 0.01f;
    private const float StepBack = 0.1f;

    [Wired] internal Body arrowRigidbody;
    [Wired] internal Collider stabCollider;
    internal List<Collider> arrowColliders = [];
    internal LayerMask layerMask;
    internal float stabEnemyMultiplier = 0.01f;
    internal MinMax<float> stabDepth;

    /// <summary>From the arrow's origin to its tip.</summary>
    internal float stabberOffset;
    internal float maxDotValue = -0.25f;
    internal float minSquaredVelocityMagnitude = 200;

    private bool isInitialized;
    private bool isAtTarget;
    private Vector3 lastVelocity;

    public event Action? OnStab;

    public void Initialize() => (isInitialized, isAtTarget) = (true, false);

    protected override void OnEnable() => SetStuck(false);

    protected override void OnDisable() => isInitialized = false;

    protected override void OnPhysicsStep()
    {
        // By the time a contact is reported, it has already slowed and turned the arrow.
        lastVelocity = arrowRigidbody.Velocity;
        if (isInitialized)
            ComeUpToTarget();
    }

    protected override void OnContactEnter(in Contact contact)
    {
        var forward = lastVelocity.Normalized;
        if (!isInitialized
            || contact.Own != stabCollider
            || Vector3.Dot(forward, contact.Normal) >= maxDotValue
            || lastVelocity.LengthSquared() <= minSquaredVelocityMagnitude
            || !layerMask.Contains(contact.Other.Object.Layer))
        {
            return;
        }

        isInitialized = false;
        SetStuck(true);
        var depth = stabDepth.Clamp(contact.RelativeVelocity.Length() * stabEnemyMultiplier);
        Transform.Pose = new Pose(contact.Point + forward * (depth - stabberOffset), Quaternion.Look(forward));
        OnStab?.Invoke();
        Object.SetParent(contact.OtherBody?.Object ?? contact.Other.Object);
    }

    /// <summary>
    /// An arrow flies further in a step than a shoulder is wide, and the solver may notice only once it is deep inside, and throw it out on
    /// the far side. So its tip reaches a target at the end of a step, and strikes it from there in the next.
    /// </summary>
    private void ComeUpToTarget()
    {
        var (way, direction) = (lastVelocity.Length() * Time.Delta, lastVelocity.Normalized);
        var start = stabCollider.Bounds.Center - direction * StepBack;
        var wasThere = isAtTarget;
        isAtTarget = Probe.CastRay(start, direction, out var hit, way + StepBack, layerMask, triggers: false);
        if (isAtTarget)
            arrowRigidbody.Position += direction * (hit.Distance - StepBack - Touch - (wasThere ? 0 : way));
    }

    private void SetStuck(bool isStuck)
    {
        arrowRigidbody.IsKinematic = isStuck;
        arrowRigidbody.HasGravity = !isStuck;
        foreach (var collider in arrowColliders)
            collider.IsTrigger = isStuck;
    }
}
