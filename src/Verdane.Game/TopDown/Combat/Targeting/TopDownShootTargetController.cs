/*
 * Casts a ray from this transform towards the chosen enemy, or along the look direction, and
 * derives from it both Target and the synced ShootPoint. SetTargetDetectionActive switches the
 * search on and sets its range; OnFrame then repeats it each frame. While it is off, Target falls
 * back to defaultTarget, which is kept straight ahead at MaxDistance, and ShootPoint keeps its
 * last value.
 */
namespace Verdane.Game.TopDown;

/// <summary>Finds the point that the held weapon fires at, and shares it so that other peers point the weapon there too.</summary>
[RunOrder(TopDownPlayerMovement.Order + 1)]
public sealed partial class TopDownShootTargetController : NetComponent
{
    private const int MaxRaycastTargets = 10;

    [Wired] internal TopDownShootTarget defaultTarget;
    [Wired] internal PlayerAutoTargettingController autoTargettingController;
    internal LayerMask layerMask;

    /// <summary>Compared with the squared distance.</summary>
    internal float minDistance;

    private readonly CastHit[] laserHits = new CastHit[MaxRaycastTargets];

    [Synced]
    public partial Vector3 ShootPoint { get; set; }

    public TopDownShootTarget Target { get => field.OrNull() ?? defaultTarget; private set; }

    public bool IsActive { get; private set; }

    public float MaxDistance { get; private set; }

    public Vector3 AimPosition => ShootPoint;

    public void SetTargetDetectionActive(bool isActive, float range)
    {
        var hasBegun = isActive && !IsActive;
        (IsActive, MaxDistance) = (isActive, range);

        // The first shot may leave in this very frame.
        if (hasBegun)
            TrySetShootTarget();
    }

    protected override void OnFrame()
    {
        if (IsActive)
        {
            TrySetShootTarget();
            return;
        }

        Target = defaultTarget;
        defaultTarget.Transform.Position = Transform.Position + Transform.Forward * MaxDistance;
    }

    private void TrySetShootTarget()
    {
        var direction = (CalculateShootPoint() - Transform.Position).Normalized;
        var farPoint = Transform.Position + direction * MaxDistance;
        // Moved before the choice below, so that falling back to defaultTarget means aiming at the
        // far end of the ray.
        defaultTarget.Transform.Position = farPoint;

        var hit = FirstHit(direction);
        var struck = hit?.Collider.GetInParents<TopDownShootTarget>();
        // With minDistance at 4, a target 1.5 away gives 2.25 and is passed over for
        // defaultTarget, while one 3 away gives 9 and is taken. ShootPoint is the point of the hit
        // in both cases.
        Target =
            struck is not null && Vector3.DistanceSquared(struck.ShootPosition, Transform.Position) > minDistance ? struck : defaultTarget;
        ShootPoint = hit?.Point ?? farPoint;
    }

    private Vector3 CalculateShootPoint()
    {
        // An enemy without a shoot target is aimed at on the level of this transform.
        if (autoTargettingController.GetClosestEnemy(isRange: true) is { } enemy)
            return enemy.Object.GetInParents<TopDownShootTarget>()?.ShootPosition ?? enemy.Position with { Y = Transform.Position.Y };

        // Level, for the look point lies at the height of the feet.
        return autoTargettingController.GetPlayerLookPoint(isRange: true) with { Y = Transform.Position.Y };
    }

    private CastHit? FirstHit(Vector3 direction)
    {
        var count = Probe.CastRayAll(Transform.Position, direction, laserHits, MaxDistance, layerMask, triggers: false);
        foreach (var hit in laserHits.AsSpan(0, count))
        {
            // The ray starts at the player, so colliders of their own object are skipped; they
            // still use up places in laserHits.
            if (!hit.Collider.Object.IsInside(NetObject.Object))
                return hit;
        }

        return null;
    }
}
