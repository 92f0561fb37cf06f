namespace Verdane.Game.Enemies;

/// <summary>The root of a zombie, raider or animal. It starts each life of the pooled object from the spawn record.</summary>
public class Enemy : NetComponent
{
    /// <summary>Nobody vanishes this close to a player.</summary>
    private const float Sight = 25;

    [Wired] internal NPCAnimator animator;
    [Wired] internal AgentController agentController;
    [Wired] internal ZombieAttack enemyAttack;
    [Wired] internal AggroController aggroController;
    [Wired] internal EnemyDeathController enemyDeathController;
    [Wired] internal GoToSpawnPointState goToSpawnPointState;
    [Wired] internal EnemyStats enemyStats;
    internal ShowEnemyInfo? enemyInfoStats;

    public event Action? OnInstantiateDataReceived;

    public event Action<Enemy>? OnDisableEvent;

    public NetComponent? SpawnerOrigin { get; private set; }

    /// <summary>The area it belongs to, if its origin is one.</summary>
    public RandomEnemySpawner? Spawner { get; private set; }

    /// <summary>What its leash is tied to.</summary>
    public Vector3 CentrePosition { get; protected set; }

    public Vector3 SpawnPoint { get; protected set; }

    /// <summary>The players that the registry counts this enemy against.</summary>
    public List<PlayerController> NearPlayers { get; } = new(4);

    public EnemyStats EnemyStats => enemyStats;

    public AgentController AgentController => agentController;

    public ShowEnemyInfo? EnemyInfoStats => enemyInfoStats;

    public bool IsAggroed => IsSpawned && aggroController.HasTarget;

    /// <summary>Whether it lives on with nobody to go after, and nobody would see it vanish.</summary>
    public bool IsAbandoned =>
        enemyStats.IsAlive && !IsAggroed && !NetworkPool.Instance.PlayerControllers.AnyWithin(Sight, Transform.Position);

    public bool IsReturningToSpawnPoint => goToSpawnPointState.IsComingToSpawn;

    public bool IsFromGenericQuestSpawner => SpawnerOrigin is { } origin && GenericKillQuestController.ContainsSpawner(origin);

    /// <summary>Its own balance, kept while it lives as a boss.</summary>
    internal ScalableZombieStats? PreviousEnemyStat { get; set; }

    public virtual void Die(int deathType)
    {
        aggroController.StopCountingAgainstTarget();
        enemyDeathController.Die(deathType);
    }

    /// <summary>Leaves the game without a death.</summary>
    public void DestroyYourself() => enemyDeathController.DestroyYourself();

    public void RotateToTarget(Vector3 target) => agentController.TurnTowards(target - Transform.Position);

    private bool IsListed =>
        SpawnerOrigin?.Get<EnemyRoster>() is { IsSpawned: true } roster && roster.SpawnedZombies.Contains(NetObject);

    protected virtual void SetupDataFromInstantation()
    {
        var record = Require<EnemyInstantationData>();
        enemyStats.DifficultyLevel = record.Level;
        enemyAttack.difficultyLevel = record.Level;
        aggroController.isAggroOnSight = record.AggroOnSight;
        aggroController.isGroupAggroCall = record.GroupAggroCall;
        SpawnerOrigin = record.Spawner;
        Spawner = SpawnerOrigin?.Get<RandomEnemySpawner>();
        CentrePosition = record.SpawnerCenter;
        aggroController.SetSpawnerRadius(record.Radius);
        agentController.Initialize(record);
    }

    protected override void OnSpawned()
    {
        SetupDataFromInstantation();
        OnInstantiateDataReceived?.Invoke();
        ZombieManager.Instance.AddZombie(this);
        aggroController.additionalTimeWithoutInteraction = 0;
        SpawnPoint = Transform.Position;
        animator.Respawn(true);
        if (SpawnerOrigin?.Get<IBossRandomSpawner>() is { } bossSpawner)
        {
            bossSpawner.SetPreviousEnemyStats(this);
            bossSpawner.AdjustToBossVariant(this);
        }
    }

    protected override void OnDespawned() => aggroController.StopCountingAgainstTarget();

    /// <summary>
    /// Whoever had it may have left it out of everybody's reach. No spawner clears away what is on no list, such as a horde whose event has left
    /// with its player.
    /// </summary>
    protected override void OnAuthorityChanged()
    {
        if (!HasAuthority)
            return;

        if (enemyStats.IsAlive)
            agentController.ReturnIfAstray();
        StartRoutine(LeaveOnceAbandoned());
    }

    protected override void OnEnable() => Transform.LocalScale = Vector3.One;

    protected override void OnDisable()
    {
        ZombieManager.Current?.RemoveZombie(this);
        animator.Respawn(false);
        OnDisableEvent?.Invoke(this);
    }

    private IEnumerator<Wait> LeaveOnceAbandoned()
    {
        while (!IsAbandoned || IsListed)
            yield return Wait.Seconds(1);
        DestroyYourself();
    }
}
