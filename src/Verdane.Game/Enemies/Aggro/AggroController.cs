/*
 * Keeps one current target and a synced list of remembered ones, and decides when to take, swap or
 * drop them. Hits, sounds, rage calls and sight lead to AggroWithEvents, which takes a target if
 * there is none and otherwise remembers it. OnFrame, on the authority, drops stale targets and
 * looks for new ones. Setting CurrentTarget leads to OnCurrentTargetChanged, where peers raise
 * their events and keep the target's count of enemies. SetSpawnerRadius has to be called before
 * sight works, as the leash starts with limits of zero.
 */
namespace Verdane.Game.Enemies;

/// <summary>Chooses, on the authority, whom an enemy is after: by sight, by who hit it, by sound and by its neighbours' calls.</summary>
public sealed partial class AggroController : NetComponent
{
    private static readonly Collider[] Neighbours = new Collider[128];

    internal float aggroOnSightRange = 20;
    internal float maximumTimeWithoutInteraction = 4;
    internal LayerMask zombieLayer;
    internal float radiusAggroingNearbyEnemiesOnHit = 5;
    internal bool ignoreDistanceFromCenter;
    internal bool aggroOnSound;
    internal AudioEffectReciever? audioReciever;
    internal MinMax<float> TimeToChangeAggroRange = (1, 1.5f);

    /// <summary>How lately, in seconds, somebody must have hit the enemy for it to turn from its target to them.</summary>
    internal float cooldownForChangeAggro = 2;
    [Wired] internal HitsHistoryController hitsHistoryController;
    internal float timeToCheckGroupAggro = 1;
    internal int aggroCheckFrequency = 10;
    internal bool isAggroOnSight;
    internal bool isGroupAggroCall;
    internal bool canBeAggroed = true;
    internal float additionalTimeWithoutInteraction;

    private readonly AggroLeash leash = new();
    private Enemy enemy = null!;
    private FrequencyChecker aggroCheck = null!;
    /// <summary>
    /// The target whose count includes this enemy on this peer. Kept apart from CurrentTarget,
    /// which already holds the new value when the old one has to be released.
    /// </summary>
    private AggroTarget? countedAgainst;
    private bool hadTarget;
    private float currentAggroOnSightRange;
    private float timeWithoutInteraction;
    private float timeToChangeAggro;
    private float nextChangeTime;
    private float nextGroupCallTime;
    /// <summary>
    /// Until this time LookForPlayers does nothing; hits and sounds can still give the enemy a
    /// target.
    /// </summary>
    private float nextLookTime;

    public event Action? OnLoseAggro;

    /// <summary>
    /// Raised when a target is taken while there is none, so it comes again after aggro was lost.
    /// ChangeAggroWithEvents raises it on the authority, OnCurrentTargetChanged on the other peers.
    /// </summary>
    public event Action? OnFirstEnemyEncounter;

    public event Action<AggroTarget>? OnAggroTargetChanged;

    /// <summary>
    /// ChangeAggroWithEvents adds the current target as well, so two entries normally mean one
    /// other candidate.
    /// </summary>
    [Synced(Capacity = 8)] public partial NetList<AggroTarget?> RemainingTargets { get; }

    [Synced(OnChange = nameof(OnCurrentTargetChanged))] public partial AggroTarget? CurrentTarget { get; set; }

    public bool HasTarget => CurrentTarget is not null;

    /// <summary>
    /// Also becomes true for a neighbour that was only called, since the call goes through its
    /// OnZombieHit. LoseAggro clears it.
    /// </summary>
    public bool IsEnemyHit { get; private set; }

    /// <summary>
    /// A null target, or one without Health, fails the pattern and gives false.
    /// </summary>
    public static bool CanAggroOnTarget(AggroTarget target) => target is { IsSpawned: true, Health: { IsImmortal: false, IsAlive: true } };

    public void SetSpawnerRadius(float radius)
    {
        var weaponRange = Get<IAdditionalAggroStaleCondition>()?.AdditionalAggroStaleRange ?? 0;
        // The leash keeps the sight range of this moment, which OnSpawned scales by a world
        // multiplier, so a later change to the range needs another call.
        leash.Measure(radius, currentAggroOnSightRange, weaponRange, ignoreDistanceFromCenter);
    }

    public void ResetInteractionTime() => timeWithoutInteraction = 0;

    public void OnZombieHit(ZombieHitInfo hitInfo)
    {
        if (!HasAuthority || hitInfo.DamageInfo.from.OrNull()?.Object.Get<AggroTarget>() is not { } attacker)
            return;

        IsEnemyHit = true;
        if (isGroupAggroCall && hitInfo.DamageInfo.damageType != DamageType.Arrow && Time.Now >= nextGroupCallTime)
        {
            nextGroupCallTime = Time.Now + timeToCheckGroupAggro;
            CallNeighbours(hitInfo);
        }

        ResetInteractionTime();
        GoAfter(attacker);
    }

    /// <summary>Takes the target, or only remembers it when it already has one.</summary>
    public void AggroWithEvents(AggroTarget target)
    {
        if (HasTarget)
            Remember(target);
        else
            ChangeAggroWithEvents(target);
    }

    public void AggroWithEvents(Transform target)
    {
        if (target.Object.TryGet<AggroTarget>(out var aggroTarget))
            AggroWithEvents(aggroTarget);
    }

    /// <summary>Sets it on somebody at a run. Every peer remembers the rage, as it may run the enemy later.</summary>
    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    public void RPC_Enrage(AggroTarget? target)
    {
        Get<EnrageStateSetter>()?.EnrageEnemy();
        if (HasAuthority && target is not null)
            AggroWithEvents(target);
    }

    public void ChangeAggro(AggroTarget? target)
    {
        if (CurrentTarget is { } current)
            RemainingTargets.Remove(current);

        // UpdateAggro can pass the closest attacker while that is the stale target itself; taking
        // it again would undo the verdict, so aggro is lost instead.
        if (target is not null && target != CurrentTarget)
            ChangeAggroWithEvents(target);
        else
            LoseAggro();
    }

    public void LoseAggro()
    {
        RemainingTargets.Clear();
        CurrentTarget = null;
        IsEnemyHit = false;
        OnLoseAggro?.Invoke();
    }

    /// <summary>Loses its target and does not look for one for a while, or it would take the same one up again at once.</summary>
    public void GiveUp(float seconds)
    {
        nextLookTime = Time.Now + seconds;
        LoseAggro();
    }

    public bool IsAggroStale(AggroTarget target)
    {
        var point = target.TargetTransform.Position;
        // Boredom counts only together with the distance from the centre; the distance from the
        // enemy is enough by itself. With the defaults, boredom starts 4 seconds after the last
        // interaction.
        var isBored = timeWithoutInteraction >= maximumTimeWithoutInteraction + additionalTimeWithoutInteraction;
        return (isBored && leash.IsTooFarFromCentre(Vector3.DistanceSquared(enemy.CentrePosition, point)))
            || leash.IsTooFarFromEnemy(Vector3.DistanceSquared(Transform.Position, point));
    }

    /// <summary>Takes this enemy off its target's count, once, though death, a change of target and the despawn all come here.</summary>
    internal void StopCountingAgainstTarget()
    {
        countedAgainst.OrNull()?.RemoveAggroedEnemy(enemy.EnemyStats);
        countedAgainst = null;
    }

    protected override void OnCreate()
    {
        enemy = Require<Enemy>();
        timeToChangeAggro = Rng.Range(TimeToChangeAggroRange.Min, TimeToChangeAggroRange.Max);
        aggroCheck = new FrequencyChecker(aggroCheckFrequency);
        currentAggroOnSightRange = aggroOnSightRange;
        audioReciever?.onAudioRecieve += AlarmOnAudioRecieve;
    }

    protected override void OnSpawned()
    {
        var multiplier =
            RuntimeValuesGetter.Instance.GetUnitTypeMultiplier(WorldCycleMultiplierType.EnemiesAggroRange, enemy.EnemyStats.EnemyType);
        currentAggroOnSightRange = aggroOnSightRange * multiplier;
    }

    protected override void OnDespawned()
    {
        LoseAggro();
        // These fields outlive a despawn, so they are put back for the next spawn of the same
        // object.
        hadTarget = false;
        canBeAggroed = true;
        nextLookTime = 0;
        ResetInteractionTime();
    }

    protected override void OnFrame()
    {
        if (!HasAuthority || !enemy.EnemyStats.IsAlive)
            return;

        timeWithoutInteraction = HasTarget ? timeWithoutInteraction + Time.Delta : 0;
        if (aggroCheck.CanProcess)
            UpdateAggro();
        else if (Time.Now >= nextChangeTime && RemainingTargets.Count >= 2)
            TurnOnClosestAttacker();
    }

    private void UpdateAggro()
    {
        var target = CurrentTarget;
        // An idle enemy with sight never reaches the next branch; one without it can only take up
        // a remembered attacker here.
        if (target is null && isAggroOnSight)
            LookForPlayers();
        else if (target is null && GetClosestPlayerTarget() is { } attacker)
            ChangeAggro(attacker);
        else if (target is not null && (!CanAggroOnTarget(target) || IsAggroStale(target)))
            ChangeAggro(GetClosestPlayerTarget());
    }

    private void TurnOnClosestAttacker()
    {
        var closest = GetClosestPlayerTarget();
        if (closest == CurrentTarget)
            return;

        ChangeAggro(closest);
        // Holds off the next turn by this enemy's own delay, drawn once in OnCreate, from 1 to 1.5
        // seconds by default.
        nextChangeTime = Time.Now + timeToChangeAggro;
    }

    private void LookForPlayers()
    {
        if (Time.Now < nextLookTime)
            return;

        var players = NetworkPool.Instance.PlayerControllers;
        // Takes the first visible player in the pool's order, not the nearest.
        for (var index = 0; index < players.Count; index++)
        {
            if (Sees(players[index]))
            {
                leash.Tighten();
                AggroWithEvents(players[index].AggroTarget);
                return;
            }
        }
    }

    private bool Sees(PlayerController player)
    {
        var target = player.AggroTarget;
        if (!CanAggroOnTarget(target) || PlayerCustomPropertiesController.GetProperties(player.Authority) is not { IsInMenu: false } record)
            return false;

        var point = target.TargetTransform.Position;
        // Compared with squared distances, so the bonus scales the square: with a range of 20 and
        // a StealthBonus of 0.25 the limit is 100, which is 10 units.
        var sight = record.StealthBonus * currentAggroOnSightRange * currentAggroOnSightRange;
        return Vector3.DistanceSquared(Transform.Position, point) < sight
            && leash.Notices(Vector3.DistanceSquared(enemy.CentrePosition, point))
            && !LoseAggroController.Shelters(point, Transform.Position);
    }

    /// <summary>The nearest of the remembered targets that hit this enemy lately.</summary>
    private AggroTarget? GetClosestPlayerTarget()
    {
        AggroTarget? closest = null;
        var least = float.MaxValue;
        for (var index = 0; index < RemainingTargets.Count; index++)
        {
            if (RemainingTargets[index] is not { } target)
            {
                // The step back cancels the loop's step forward. With a null at index 1 of 3,
                // index falls to 0 and rises to 1, where the former third entry now is.
                RemainingTargets.RemoveAt(index--);
                continue;
            }

            var hitLately = Time.Now - hitsHistoryController.GetTimeFromLastHit(target.Transform) < cooldownForChangeAggro;
            var distance = Vector3.DistanceSquared(Transform.Position, target.TargetTransform.Position);
            if (hitLately && target.Health is { IsAlive: true, IsLive: true } && distance < least)
                (closest, least) = (target, distance);
        }

        return closest;
    }

    private void CallNeighbours(ZombieHitInfo hitInfo)
    {
        // Only the one who was hit calls, or a single shot would wake the whole island.
        if (hitInfo.NetworkObject != NetObject)
            return;

        var count = Probe.OverlapSphere(Transform.Position, radiusAggroingNearbyEnemiesOnHit, Neighbours, zombieLayer);
        foreach (var collider in Neighbours.AsSpan(0, count))
        {
            // A neighbour with several colliders is normally called once, as it has a target after
            // the first call.
            if (collider.GetInParents<AggroController>() is { IsSpawned: true, HasTarget: false } neighbour && neighbour != this)
                neighbour.OnZombieHit(hitInfo);
        }

        // The buffer outlives the map, and would keep it in memory.
        Array.Clear(Neighbours);
    }

    private void AlarmOnAudioRecieve()
    {
        // A sender at least 7 units away inside a calm zone is ignored, as the enemy would turn
        // back on entering the zone.
        if (aggroOnSound && HasAuthority && !HasTarget && audioReciever?.Sender is { } sender
            && !LoseAggroController.Shelters(sender.TargetTransform.Position, Transform.Position))
        {
            GoAfter(sender);
        }
    }

    private void GoAfter(AggroTarget target)
    {
        AggroWithEvents(target);
        // Has to follow AggroWithEvents, which tightens the leash on a new target. With a sight
        // range of 20, a spawner radius of 10 and no weapon range, the limit is 30 squared, 900; a
        // shot from 40 units, 1600, leaves a slack of 700, so the shooter is just within reach.
        leash.UpdateAggroStaleFromPlayerRadiusSqrt(Vector3.DistanceSquared(Transform.Position, target.TargetTransform.Position));
    }

    /// <summary>Notes a target to turn on later. A full list takes no more.</summary>
    private void Remember(AggroTarget target)
    {
        if (!RemainingTargets.Contains(target))
            RemainingTargets.Add(target);
    }

    private void ChangeAggroWithEvents(AggroTarget target)
    {
        if (!canBeAggroed)
            return;

        Remember(target);
        var previous = CurrentTarget;
        if (target == previous)
            return;

        leash.Tighten();
        CurrentTarget = target;
        if (previous is null)
            OnFirstEnemyEncounter?.Invoke();
    }

    private void OnCurrentTargetChanged()
    {
        var isFirst = !hadTarget;
        hadTarget = HasTarget;
        // Releases the old target before a new one is counted; the early return below, for no
        // target or a dead enemy, then leaves nothing counted.
        StopCountingAgainstTarget();
        // The authority raises this in LoseAggro itself, so without the check it would come twice
        // there.
        if (!HasTarget && !HasAuthority)
            OnLoseAggro?.Invoke();
        if (CurrentTarget is not { } target || !enemy.EnemyStats.IsAlive)
            return;

        if (isFirst && !HasAuthority)
            OnFirstEnemyEncounter?.Invoke();

        OnAggroTargetChanged?.Invoke(target);
        target.AddAggroedEnemy(enemy.EnemyStats);
        countedAgainst = target;
    }
}
