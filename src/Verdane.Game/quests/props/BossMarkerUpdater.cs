namespace Verdane.Game.Quests;

/// <summary>Marks a spawner's bosses as quest targets, on each peer by its own player's quest.</summary>
public sealed partial class BossMarkerUpdater : NetComponent
{
    [Wired] internal RandomEnemySpawner spawner;
    [Wired] internal StoryQuest storyQuest;

    private readonly List<SpawnElement> spawnedEnemies = [];

    [RemoteCall(CallFrom.Authority, CallTo.Proxies)]
    public void RPC_TryToUpdateMarker(SpawnElement? spawnElement) => Track(spawnElement);

    protected override void OnCreate()
    {
        base.OnCreate();
        QuestsManager.Instance.OnQuestActivated += OnQuestActivated;
        spawner.OnSpawn += SetQuestSpawn;
    }

    protected override void OnDestroy()
    {
        QuestsManager.Current?.OnQuestActivated -= OnQuestActivated;
        spawner.OnSpawn -= SetQuestSpawn;
        base.OnDestroy();
    }

    private void SetQuestSpawn(SpawnElement boss)
    {
        Track(boss);
        if (HasAuthority)
            RPC_TryToUpdateMarker(boss);
    }

    private void Track(SpawnElement? boss)
    {
        if (boss is not null && !spawnedEnemies.Contains(boss))
            spawnedEnemies.Add(boss);

        UpdateMarkerOnQuestStateChange();
    }

    private void OnQuestActivated(StoryQuest? quest)
    {
        spawnedEnemies.RemoveAll(boss => !boss.IsLive);
        UpdateMarkerOnQuestStateChange();
    }

    private void UpdateMarkerOnQuestStateChange()
    {
        var purpose = QuestsManager.Instance.IsQuestInProgress(storyQuest) ? UnitPurposeType.Quest : UnitPurposeType.Normal;
        spawnedEnemies.ForEach(boss => boss.UpdateMarker(purpose));
    }
}
