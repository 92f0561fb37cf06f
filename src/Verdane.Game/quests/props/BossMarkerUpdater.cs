/*
 * Sets boss markers by whether storyQuest is in progress on this peer. A spawn marks the new boss
 * locally, and the authority then calls the proxies to do the same, while a quest activation marks
 * the bosses that are already there. These paths all end in Mark, which asks the local
 * QuestsManager, so peers can show different markers for one boss.
 */
namespace Verdane.Game.Quests;

/// <summary>Marks a spawner's bosses as quest targets, on each peer by its own player's quest.</summary>
public sealed partial class BossMarkerUpdater : NetComponent
{
    [Wired] internal RandomEnemySpawner spawner;
    [Wired] internal StoryQuest storyQuest;

    [RemoteCall(CallFrom.Authority, CallTo.Proxies)]
    public void RPC_TryToUpdateMarker(SpawnElement? spawnElement) => Mark(spawnElement);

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
        Mark(boss);
        if (HasAuthority)
            RPC_TryToUpdateMarker(boss);
    }

    /// <summary>
    /// The argument is not looked at: whichever quest is activated, Mark asks about storyQuest
    /// again, so a boss can also go back to Normal.
    /// </summary>
    private void OnQuestActivated(StoryQuest? quest)
    {
        if (!spawner.IsSpawned)
            return;

        foreach (var boss in spawner.SpawnedZombies)
            Mark(boss?.Get<SpawnElement>());
    }

    private void Mark(SpawnElement? boss) =>
        boss?.UpdateMarker(QuestsManager.Instance.IsQuestInProgress(storyQuest) ? UnitPurposeType.Quest : UnitPurposeType.Normal);
}
