namespace Verdane.Game.TopDown;

/// <summary>Chooses whom the player's attack goes to: any living enemy in range, and other characters inside its trigger.</summary>
public sealed class PlayerAutoTargettingController : Component, IPlayerLookPointable
{
    private const int MostSightChecks = 4;

    private const float ArmsReach = 3;

    /// <summary>Whoever is this near can be struck. They come before somebody ahead whom the blade would miss.</summary>
    private const float BladesReach = 2;

    /// <summary>A thumb is not exact.</summary>
    private const float HandAimedCone = 36;

    /// <summary>Wide enough that a tree trunk or a post is no wall.</summary>
    private const float HalfSightWidth = 0.4f;

    private static readonly Vector3 ChestHeight = Vector3.Up * 1.2f;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal TopDownAimMovementMode topDownAimMovementMode;
    [Wired] internal TriggerEvents triggerEvents;
    internal List<AutoTargettingDistanceDependance> distanceDependances = [];
    internal float rangeFieldOfViewAngle;
    internal float meleeFieldOfViewAngle;
    internal float defaultRange = 20;
    internal float distanceToForceChooseTarget = 5;

    /// <summary>What no attack gets through.</summary>
    internal LayerMask wallLayers;

    private readonly List<IHealthStats> targets = [];
    private readonly List<Transform> candidates = [];

    private float Range
    {
        get
        {
            var aiming = topDownAimMovementMode.GetActiveAimingController();
            foreach (var dependance in distanceDependances)
            {
                if (dependance.AimingController == aiming)
                    return dependance.Distance;
            }

            return defaultRange;
        }
    }

    private bool IsAimedByHand => playerController.IsMine && MobileGUIManager.Current?.AimInput is { } stick && stick != Vector2.Zero;

    /// <summary>Where the player stands, turned the way they face or aim by hand.</summary>
    private Pose Viewer
    {
        get
        {
            var pose = playerController.MovementTransformRoot.Pose;
            return IsAimedByHand
                ? pose with { Rotation = Quaternion.Look(SteeredMovementMode.OnGround(MobileGUIManager.Instance.AimInput)) }
                : pose;
        }
    }

    /// <summary>The way they face or aim by hand.</summary>
    public Vector3 Heading => Viewer.Forward;

    public Transform? GetClosestEnemy(bool isRange)
    {
        var viewer = Viewer;
        var thrown = playerController.Inventory.DominantHandItem is { AdditionalType: WeaponTypes.Throwable, ItemData: var item } ? item : null;
        if (thrown is not null && TopDownBreakableTarget.AheadOf(viewer, thrown) is { } mark)
            return mark;

        GetTargets(viewer);

        // A throw is dear: it goes to somebody whom the player does not face only if they press close and nobody is ahead.
        var forcingDistance = thrown is not null || IsAimedByHand ? (float?)null : isRange ? distanceToForceChooseTarget : BladesReach;
        var cone = IsAimedByHand ? HandAimedCone : isRange ? rangeFieldOfViewAngle : meleeFieldOfViewAngle;
        var target = ChooseInSight(new TargetChoice(viewer, Range, cone, forcingDistance));
        if (target is null && thrown is not null && !IsAimedByHand)
            return NearestAttacker(viewer.Position);
        var isPointingGun = playerController is { IsAimimgOrUsing: true, Inventory.DominantHandItem: FirearmBehavior };
        return target ?? (isPointingGun ? TopDownBreakableTarget.AheadOf(viewer) : null);
    }

    public Vector3 GetPlayerLookPoint(bool isRange)
    {
        if (GetClosestEnemy(isRange) is { } enemy)
            return enemy.Position;
        var viewer = Viewer;
        var distance = playerController.ShootTargetController.MaxDistance;
        return viewer.Position + viewer.Forward * (distance > 0 ? distance : 1);
    }

    public bool IsBehindWall(Transform target)
    {
        var eye = playerController.MovementTransformRoot.Position + ChestHeight;
        var aside = Quaternion.FromYaw((target.Position - eye).Yaw) * Vector3.Right * HalfSightWidth;
        return IsBlocked(aside) && IsBlocked(-aside);

        bool IsBlocked(Vector3 offset) =>
            Probe.CastLine(eye + offset, target.Position + ChestHeight + offset, out var hit, wallLayers, triggers: false)
            && !hit.Collider.Object.IsInside(target.Object);
    }

    protected override void OnCreate()
    {
        triggerEvents.onTriggerEnter += TriggerEnter;
        triggerEvents.onTriggerExit += TriggerExit;
    }

    /// <summary>Someone behind a wall is chosen only if there is nobody else.</summary>
    private Transform? ChooseInSight(TargetChoice choice)
    {
        var first = (Transform?)null;
        for (var check = 0; check < MostSightChecks; check++)
        {
            if (Choose(choice) is not { } best)
                break;
            if (!IsBehindWall(best))
                return best;
            first ??= best;
            candidates.Remove(best);
        }

        return first;
    }

    private Transform? NearestAttacker(Vector3 position)
    {
        var (nearest, distance) = ((Transform?)null, distanceToForceChooseTarget);
        foreach (var enemy in ZombieManager.Instance.Enemies)
        {
            var away = Vector3.Distance(enemy.Transform.Position, position);
            if (enemy is { IsAlive: true, isAggressive: true } && away < distance && !IsBehindWall(enemy.Transform))
                (nearest, distance) = (enemy.Transform, away);
        }

        return nearest;
    }

    private Transform? Choose(TargetChoice choice)
    {
        foreach (var candidate in candidates)
            choice.Offer(candidate);
        return choice.Best;
    }

    /// <summary>
    /// Nobody turns round to a peaceful animal, a drum or a nest. The last two are no target for one who has an enemy within arm's reach, either.
    /// </summary>
    private void GetTargets(Pose viewer)
    {
        candidates.Clear();
        var isPressed = false;
        if (ZombieManager.Current is { } registry)
        {
            foreach (var enemy in registry.Enemies)
            {
                if (!enemy.IsAlive || (!enemy.isAggressive && !IsAhead(enemy)))
                    continue;
                candidates.Add(enemy.Transform);
                isPressed |= enemy.isAggressive && Vector3.Distance(enemy.Transform.Position, viewer.Position) < ArmsReach;
            }
        }

        foreach (var target in targets)
        {
            if (target is Component { IsLive: true } health && target.IsAlive && (!IsThing(target) || (!isPressed && IsAhead(health))))
                candidates.Add(health.Transform);
        }

        bool IsAhead(Component thing) => Vector3.Dot(viewer.Forward, thing.Transform.Position - viewer.Position) > 0;
    }

    private void TriggerEnter(Collider collider)
    {
        targets.RemoveAll(static target => !target.Exists());
        if (collider.GetInChildren<IHealthStats>() is { } health && IsFairGame(health) && !targets.Contains(health))
            targets.Add(health);
    }

    private void TriggerExit(Collider collider)
    {
        if (collider.GetInChildren<IHealthStats>() is { } health)
            targets.Remove(health);
    }

    private static bool IsThing(IHealthStats target) => target is DestroyableObjectHealth or ExplodableObject or EnemyNestController;

    private bool IsFairGame(IHealthStats health) =>
        health is not PlayerHealth || (health != playerController.Health && RoomSettingsController.Instance.IsRoomPVP);
}
