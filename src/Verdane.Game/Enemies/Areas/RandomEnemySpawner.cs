namespace Verdane.Game.Enemies;

/// <summary>
/// An area that keeps packs of enemies alive while players are near. Every peer watches the players; only the authority spawns.
/// </summary>
public class RandomEnemySpawner : EnemyRoster, IUpdater, IPvpSetupable
{
    private const float TimerJitter = 0.1f;

    [Wired] internal PlayersDetector playersDetector;
    [Wired] internal AreaWishes wishes;
    internal float playerEnterColliderRadius;
    internal float radius;
    internal List<AdditionalSpawnCondition> additionalSpawnerConditions = [];
    internal AdditionalSpawnCondition? alreadySpawnedOnPointCondition;
    internal int searchTries = 3;
    internal float minDistanceFromPlayer = 15;
    internal float spawnInterval = 1;
    internal float spawnIntervalOnQuest;

    /// <summary>The cooldowns after a kill, by rising number of players. There must be at least one.</summary>
    internal List<PlayerToSpawnInterval> spawnIntervals = [];

    /// <summary>The share of the cap that comes as soon as the first player does.</summary>
    internal float percentageSpawnOnEnable = 0.5f;
    internal EnemyCountSpawnConfiguration enemyCountSpawnConfiguration = new();
    internal int minPackSize = 7;
    internal int maxPackSize = 12;
    internal float maxZombieSpawnMultiplier = 1;
    internal float maxZombieSpawnAddition;

    /// <summary>Levels come from the area's range instead of from each entry's curve.</summary>
    internal bool useSameWeightedRandomCurve;
    internal int minLevel;
    internal int levelRange;
    internal ZombieSpawn[] zombiesAndTheirLevels = [];
    internal List<StoryQuestStep> availableInQuestSteps = [];
    internal List<UnitType> unitTypes = [];
    internal List<Vector3> spawnPoints = [];
    internal List<Vector3> spawnPointsOnRing = [];
    internal Vector3 centerSpawnPoint;
    internal bool aggroOnSight;
    internal bool enrageOnSight;
    internal bool groupAggroCall;

    /// <summary>Lets enemies come however many others are near the players, who called them up themselves.</summary>
    internal bool ignoresCrowd;

    private readonly KillCooldown cooldown = new();
    private FrequencyTimeChecker spawnTimer = null!;
    private EnemyDraw? draw;
    private bool canProcess;
    private int previousFrameZombieCount;

    /// <summary>On the authority, for each enemy of a pack.</summary>
    public event Action<SpawnElement>? OnSpawn;

    public bool IsActivated { get; private set; }

    /// <summary>Whether the cap is drawn at random below the calculated one.</summary>
    public bool EnableDemoSpawning { get; set; } = true;

    /// <summary>For testing routes: every pack spawns at the centre.</summary>
    public bool EnableTestPathSpawning { get; set; }

    public int MinLevel => minLevel + RoomSettingsController.Instance.CurrentRoomSettings.MonstersLevelToAdd;

    public int MaxLevel => MinLevel + levelRange;

    public float EnemyLeachRadius => playerEnterColliderRadius - radius;

    public IReadOnlyList<PlayerController> PlayersInside => playersDetector.PlayersInside;

    public UpdateTag UpdateTag => UpdateTag.EnemySpawner;

    public virtual bool ShouldTakePartInCalculatingLevelsOnMap => true;

    public override int MaxZombieCount
    {
        get => enemyCountSpawnConfiguration.maxZombieCount;
        set => enemyCountSpawnConfiguration.maxZombieCount = Math.Min(value, Slots);
    }

    internal bool WasCrowdedOut { get; set; }

    internal int Allowance => ignoresCrowd ? Slots : ZombieManager.Instance.GetCurrentMaxSpawnCount(this);

    protected int ZombiesLeftToSpawnAfterEnable { get; set; }

    protected int FreePlaces => MaxZombieCount - SpawnedZombieCount;

    public void ActivateSpawner() => IsActivated |= PlayersInside.Count > 0;

    public void SetupForPvp()
    {
        SetPvpLevels();
        enemyCountSpawnConfiguration.automaticMaxZombieCount = false;
        MaxZombieCount = GlobalSettings.balancePredefinedData.pvpBalanceData.MaxEnemyCountInSpawner;
    }

    /// <summary>Every player of a PVP room starts anew after a death.</summary>
    public void SetPvpLevels()
    {
        var balance = GlobalSettings.balancePredefinedData.pvpBalanceData;
        (minLevel, levelRange) = (balance.MinEnemyLevel, balance.EnemyLevelRange);
    }

    public void ExecuteUpdate()
    {
        if (HasAuthority && PlayersInside.Count == 0 && SpawnedZombieCount > 0)
            ClearAway();

        if (!IsActivated || !IsLive)
            return;

        wishes.Tell();
        if (!HasAuthority)
            return;

        // A player who arrived with a crowd at their heels left the area a cap of none, which would stall a hunt in it.
        if (WasCrowdedOut && Allowance > 0)
            this.RecalcualteMaxZombiesCount();

        Recount();
        if (FreePlaces > 0)
        {
            canProcess |= spawnTimer.CanProcess;
            if (SpawnedZombieCount != previousFrameZombieCount)
                ResetTimer();

            previousFrameZombieCount = SpawnedZombieCount;
        }

        if (!canProcess || wishes.IsLeftInPeace)
            return;

        if (ZombiesLeftToSpawnAfterEnable > 0)
            SpawnZombiesAfterEnable();
        else
            SpawnEnemies();
    }

    public virtual Vector3 GetRandomSpawnPoint() => Rng.Pick(spawnPoints);

    /// <summary>Distinct points; all of them when there are too few.</summary>
    public List<Vector3> GetRandomSpawnPoints(int pointsCount)
    {
        List<Vector3> points = [.. spawnPoints];
        AdvancedRandom.Shuffle(points);
        return [.. points.Take(pointsCount)];
    }

    public void SpawnEnemyAtRandomPoint() => SpawnZombie(GetRandomSpawnPoint());

    /// <summary>Removes the enemies that are not after anyone. The others go when they next arrive somewhere.</summary>
    public void DespawnZombies()
    {
        if (!HasAuthority)
            return;

        foreach (var listed in SpawnedZombies)
        {
            if (listed?.Get<Enemy>() is { } enemy)
                DespawnZombie(enemy);
            else if (listed is not null)
                Log.Error($"Couldn't find zombie with id {listed}", this);
        }
    }

    internal ZombieSpawn? GetRandomZombieSpawn() =>
        (draw ??= new EnemyDraw(zombiesAndTheirLevels, RuntimeValuesGetter.Instance, Object)).Next();

    internal EnemySpawnRecord RecordFor(int level, Vector3 centre, Vector3 spawnPoint) => new(level, centre, spawnPoint, EnemyLeachRadius)
    {
        AggroOnSight = aggroOnSight,
        GroupAggroCall = groupAggroCall,
        EnrageAggroCall = enrageOnSight,
        Spawner = this,
    };

    protected virtual void SpawnEnemies()
    {
        var limit = Math.Min(MaxZombieCount - (cooldown.IsRunning ? cooldown.Kills : 0), Allowance);
        var count = Math.Min(GetRandomPackSize(), limit - SpawnedZombieCount);
        if (count < 1)
            return;

        SpawnSolitaryZombies(count);
        ResetTimer();
    }

    protected virtual void SpawnZombiesAfterEnable()
    {
        var before = SpawnedZombieCount;
        var count = Math.Min(Math.Min(GetRandomPackSize(), FreePlaces), Math.Min(ZombiesLeftToSpawnAfterEnable, Allowance));
        if (count < 1)
        {
            ZombiesLeftToSpawnAfterEnable = 0;
            return;
        }

        SpawnSolitaryZombies(count);
        ZombiesLeftToSpawnAfterEnable -= SpawnedZombieCount - before;
    }

    /// <summary>Spawns one pack.</summary>
    protected virtual void SpawnSolitaryZombies(int zombieCount)
    {
        if (this.FindPackAnchor() is { } anchor)
        {
            for (var index = 0; index < zombieCount; index++)
                SpawnZombie(anchor, anchor);
        }
        else if (wishes.IsHunted && this.FindStragglerPoint() is { } rim)
        {
            SpawnZombie(rim, centerSpawnPoint);
        }
    }

    protected virtual void SpawnZombie(Vector3 spawnPoint, Vector3? enemyBoundCenter = null)
    {
        if (GetInstantiatedEnemy(spawnPoint, enemyBoundCenter ?? Transform.Position) is not { } enemy)
            return;

        AddSpawnedEnemyToSpawner(enemy);
        OnSpawnEventInvoke(enemy.Require<SpawnElement>());
    }

    protected virtual Enemy? GetInstantiatedEnemy(Vector3 spawnPoint, Vector3 centre) =>
        GetRandomZombieSpawn() is { zombieToSpawn: { } template } entry
            ? RecordFor(GetDifficultyLevel(entry), centre, spawnPoint).Spawn(Runner, template)
            : null;

    protected virtual void CheckSpawnPoints()
    {
        if (spawnPoints.Count == 0)
            Log.Error("Spawner: [" + Object.Name + "] does not have spawn points!", this);
    }

    protected virtual void OnPlayerEnteredSpawner(PlayerController player, int playersCount)
    {
        wishes.Tell();
        this.RecalcualteMaxZombiesCount();
        if (playersCount == 1)
            ZombiesLeftToSpawnAfterEnable = (int)(percentageSpawnOnEnable * MaxZombieCount) - cooldown.Kills;

        foreach (var listed in SpawnedZombies)
        {
            if (listed?.Get<Enemy>() is { } enemy)
                ZombieManager.Instance.AddEnemyCount(enemy, player, 1);
        }
    }

    protected void OnSpawnEventInvoke(SpawnElement element) => OnSpawn?.Invoke(element);

    /// <summary>A remainder smaller than two packs goes out as one.</summary>
    protected int GetRandomPackSize()
    {
        var least = FreePlaces < 2 * minPackSize ? FreePlaces : minPackSize;
        return Rng.Range(least, Math.Max(least, maxPackSize) + 1);
    }

    protected void ResetTimer()
    {
        spawnTimer.ResetTimer();
        canProcess = false;
    }

    protected override void RemoveZombieFromSpawnerAfterDeath(ZombieHitInfo death)
    {
        if (!Unlist(death.NetworkObject) || !IsActivated)
            return;

        cooldown.SetupTimeToSpawnEnemies(
            wishes.IsHunted ? spawnIntervalOnQuest : KillCooldown.LengthFor(PlayersInside.Count, spawnIntervals));
    }

    protected override void OnCreate()
    {
        spawnTimer = new FrequencyTimeChecker(spawnInterval, TimerJitter);
        EnemyArrived += DespawnIfAbandoned;
        CheckSpawnPoints();
    }

    protected override void OnSpawned()
    {
        base.OnSpawned();
        playersDetector.PlayerEntered += OnPlayerEnteredSpawner;
        playersDetector.PlayerExited += OnPlayerExitedSpawner;
        UpdateManager.Instance.AddCallbackTarget(this);
    }

    protected override void OnDespawned()
    {
        base.OnDespawned();
        playersDetector.PlayerEntered -= OnPlayerEnteredSpawner;
        playersDetector.PlayerExited -= OnPlayerExitedSpawner;
        UpdateManager.Current?.RemoveCallbackTarget(this);
    }

    private void OnPlayerExitedSpawner(PlayerController player, int playersCount)
    {
        this.RecalcualteMaxZombiesCount();
        if (playersCount > 0)
            return;

        DespawnZombies();
        IsActivated = false;
    }

    private int GetDifficultyLevel(ZombieSpawn entry) => useSameWeightedRandomCurve ? Rng.Range(MinLevel, MaxLevel) : entry.Level;

    private void DespawnIfAbandoned(Enemy enemy)
    {
        if (!IsActivated)
            DespawnZombie(enemy);
    }

    /// <summary>Some are still after the last player as that one leaves, and whoever then goes back to a seat arrives nowhere any more.</summary>
    private void ClearAway()
    {
        foreach (var listed in SpawnedZombies)
        {
            if (listed?.Get<Enemy>() is { IsAbandoned: true } enemy)
                DespawnZombie(enemy);
        }
    }

    private void DespawnZombie(Enemy enemy)
    {
        // The next player to come finds the area ready.
        canProcess = true;
        if (enemy.IsAggroed || !enemy.HasAuthority)
            return;

        Unlist(enemy.NetObject);
        cooldown.ForgetIfOver();
        enemy.DestroyYourself();
    }
}
