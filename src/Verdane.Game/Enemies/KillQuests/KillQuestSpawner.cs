/*
 * A peer whose own player stands in the volume with the step active asks for waves from OnFrame.
 * The request runs on the authority, which checks interval, survivors and conditions for itself
 * before it spawns. Each new enemy is then announced to all peers, so that its kill target learns
 * the step. When the last player leaves, the authority removes abandoned enemies, at once or when
 * they arrive back.
 */
namespace Verdane.Game.Enemies;

/// <summary>Sends wave after wave of a quest step's enemies while a player who is on that step stands in its volume.</summary>
public sealed partial class KillQuestSpawner : NetComponent
{
    /// <summary>Asking more often would only flood the room.</summary>
    private const float RequestInterval = 0.2f;

    [Wired] internal EnemySpawner spawner;
    [Wired] internal StoryQuestStep questStep;
    internal List<KillQuestZombieSpawn> zombieSpawns = [];
    internal List<SpawnCondition> spawnConditions = [];

    /// <summary>What the game that asks for a wave has to allow, as only that one knows its player's loot.</summary>
    internal List<SpawnCondition> requestConditions = [];

    /// <summary>Whose death here counts as well, as players cannot tell them from the waves.</summary>
    internal Predicate<EnemyStats> countsAsWell = static _ => false;

    /// <summary>The share of a wave that may still be alive when the next comes.</summary>
    internal float maxPercentageForNextSpawn = 0.25f;
    internal bool aggroOnSight;
    internal float spawnInterval = 1;

    private readonly List<PlayerController> playersInside = [];
    private FrequencyTimeChecker requestTimer = null!;
    private int minimumZombiesLeftRequiredToStartSpawning;
    /// <summary>
    /// Grows only while a player is inside and the wave is low, so the interval runs from when the
    /// wave has thinned out, not from its spawn. RPC_SpawnEnemies tests the authority's copy.
    /// </summary>
    private float timeSincePreviousSpawn;
    private bool isQuestActive;

    private bool IsWaveLow => spawner.IsSpawned && spawner.SpawnedZombieCount <= minimumZombiesLeftRequiredToStartSpawning;

    /// <summary>A step stays active while somebody still speaks about it. Nobody new comes then, least of all a boss who has just died.</summary>
    private bool HasEnoughKills =>
        QuestsManager.Instance.IsQuestStepInProgress(questStep)
        && QuestsManager.Instance.GetActiveStepProgress(questStep) >= questStep.ProgressToComplete;

    public void UpdateZombieColor(bool isActive) => spawner.SetZombiesColor(isActive ? UnitPurposeType.Quest : UnitPurposeType.Normal);

    public void OnStepActivationChanged(bool isActive)
    {
        isQuestActive = isActive;
        UpdateZombieColor(isActive);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_SpawnEnemies()
    {
        // Several peers may ask at nearly the same time. The first accepted request resets the
        // timer, which turns the others away.
        if (timeSincePreviousSpawn < spawnInterval || !IsWaveLow)
            return;

        // Reset before the conditions are asked, so a refused wave is tried again only after
        // another full interval.
        timeSincePreviousSpawn = 0;
        if (!spawnConditions.TrueForAll(condition => condition.CanSpawn()))
            return;

        foreach (var part in zombieSpawns)
        {
            for (var count = 0; count < part.SpawnCount; count++)
                spawner.SpawnZombieAtRandomPointInVicinity(part.EnemyToSpawn, part.Level, questStep.Id, aggroOnSight);
        }
    }

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void RPC_TryToSetStoryQuest(SpawnElement? spawnedEnemy)
    {
        if (spawnedEnemy?.Get<QuestKillTarget>() is { } killTarget)
            killTarget.questStep = questStep;

        // Each peer colours by its own quest progress, so the same enemy can be marked for one
        // player and not for another.
        UpdateZombieColor(QuestsManager.Instance.IsQuestStepInProgress(questStep));
    }

    protected override void OnCreate()
    {
        var wave = zombieSpawns.Sum(part => part.SpawnCount);
        // The cast rounds down: a wave of 10 gives 2.5 and so 2, while a wave of 3 gives 0 and
        // must be wiped out before the next.
        minimumZombiesLeftRequiredToStartSpawning = (int)(wave * maxPercentageForNextSpawn);
        // Starts full, so the first wave need not wait.
        timeSincePreviousSpawn = spawnInterval;
        requestTimer = new FrequencyTimeChecker(RequestInterval);
        questStep.OnActivationStepChange += OnStepActivationChanged;
        questStep.OnCompleted += OnStepCompleted;
        spawner.OnEnemySpawned += TryToSetStoryQuest;
        // Catches the enemies that DespawnEnemies passes over because they are still on their way
        // back.
        spawner.EnemyArrived += DespawnIfAbandoned;
        ZombieManager.Instance.zombieDeathWithInfo += CountStranger;
        NetworkPool.Instance.OnPlayerDestroyed += RemovePlayer;
    }

    protected override void OnDestroy()
    {
        questStep.OnActivationStepChange -= OnStepActivationChanged;
        questStep.OnCompleted -= OnStepCompleted;
        ZombieManager.Current?.zombieDeathWithInfo -= CountStranger;
        NetworkPool.Current?.OnPlayerDestroyed -= RemovePlayer;
    }

    protected override void OnFrame()
    {
        if (playersInside.Count == 0)
            return;

        // Has to precede the IsWaveLow test, which reads the spawner's count.
        if (HasAuthority)
            spawner.Recount();
        if (!IsWaveLow)
            return;

        timeSincePreviousSpawn += Time.Delta;
        // Both isQuestActive and IsMine are local, so the authority can spawn for another player
        // without being on the step itself.
        if (isQuestActive && !HasEnoughKills && playersInside.Exists(player => player.IsMine) && requestTimer.CanProcess
            && requestConditions.TrueForAll(condition => condition.CanSpawn()))
        {
            RPC_SpawnEnemies();
            UpdateZombieColor(true);
        }
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (PlayerOf(other) is not { } player || playersInside.Contains(player))
            return;

        playersInside.Add(player);
        if (player.IsMine)
            UpdateZombieColor(isQuestActive);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (PlayerOf(other) is { } player)
            RemovePlayer(player);
    }

    private static PlayerController? PlayerOf(Collider collider) =>
        collider.Object.CompareTag(GameTags.Player) ? collider.GetInParents<PlayerController>() : null;

    private void CountStranger(ZombieHitInfo death)
    {
        // The default countsAsWell refuses everyone. The spawner's radius is measured here from
        // this object's position, not from the spawner's.
        if (isQuestActive && death.NetworkObject.Get<QuestKillTarget>() is { IsUncounted: true } fallen && countsAsWell(fallen.stats)
            && Vector3.Distance(fallen.Transform.Position, Transform.Position) < spawner.Radius)
        {
            QuestsManager.Instance.UpdateStepProgress(questStep, 1);
        }
    }

    private void TryToSetStoryQuest(SpawnElement enemy) => RPC_TryToSetStoryQuest(enemy);

    private void OnStepCompleted() => OnStepActivationChanged(false);

    private void RemovePlayer(PlayerController player)
    {
        // Remove is false for a player who was not inside, so somebody leaving the game from
        // elsewhere does not clear the place.
        if (playersInside.Remove(player) && playersInside.Count == 0 && HasAuthority)
            DespawnEnemies();
    }

    private void DespawnEnemies()
    {
        foreach (var listed in spawner.SpawnedZombies)
        {
            if (listed?.Get<Enemy>() is { IsReturningToSpawnPoint: false } enemy)
                DespawnIfAbandoned(enemy);
        }

        timeSincePreviousSpawn = spawnInterval;
    }

    private void DespawnIfAbandoned(Enemy enemy)
    {
        // Checked again for each enemy, as a player may have come back before a returning one
        // arrives.
        if (playersInside.Count > 0 || !enemy.IsAbandoned)
            return;

        timeSincePreviousSpawn = spawnInterval;
        // Unlisted before it is destroyed, so listeners to the removal still receive an existing
        // enemy.
        spawner.RemoveDeadEnemyFromSpawner(enemy.NetObject);
        enemy.DestroyYourself();
    }
}
