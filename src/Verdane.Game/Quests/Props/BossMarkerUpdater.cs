/*
 * Refreshes the markers of a spawner's bosses when one spawns and when a quest is activated. On a
 * spawn, the peer with authority also has the proxies refresh theirs by remote call. No color is
 * sent, so each peer works out its own.
 */
namespace Verdane.Game.Quests;

/// <summary>Marks a spawner's bosses as quest targets, on each peer by its own player's quest.</summary>
public sealed partial class BossMarkerUpdater : NetComponent
{
    [Wired] internal RandomEnemySpawner spawner;
    [Wired] internal StoryQuest storyQuest;

    public bool AreBossesWanted => QuestsManager.Instance.IsQuestInProgress(storyQuest);

    [RemoteCall(CallFrom.Authority, CallTo.Proxies)]
    public void RPC_TryToUpdateMarker(SpawnElement? spawnElement) => spawnElement?.enemyMarkerSetter.UpdateColor();

    protected override void OnCreate()
    {
        QuestsManager.Instance.OnQuestActivated += OnQuestActivated;
        spawner.OnSpawn += SetQuestSpawn;
    }

    protected override void OnDestroy() => QuestsManager.Current?.OnQuestActivated -= OnQuestActivated;

    private void SetQuestSpawn(SpawnElement boss)
    {
        boss.enemyMarkerSetter.UpdateColor();
        if (HasAuthority)
            RPC_TryToUpdateMarker(boss);
    }

    private void OnQuestActivated(StoryQuest? quest)
    {
        // Nothing to recolor yet: bosses that come later pass through SetQuestSpawn.
        if (!spawner.IsSpawned)
            return;

        foreach (var boss in spawner.SpawnedZombies)
            boss?.Get<EnemyMarkerSetter>()?.UpdateColor();
    }
}
