/*
 * Asks each unfinished daily quest to place one object for each step it still lacks. On start it
 * renews a set that is due, then spawns at once or, if the quests are not yet available, waits for
 * the first count announced by DailyQuestsController. Spawner areas are set aside before objects
 * are placed, since a quest may ask for one of them while spawning.
 */
namespace Verdane.Game.Quests;

/// <summary>Puts into the world what this player's daily quests still need.</summary>
public sealed class DailyQuestsOnMapController : NetComponent
{
    [Wired] internal EnemySpawnersController enemySpawnersController;

    public void SpawnQuests()
    {
        var open = DailyQuestsController.Instance.ActiveQuests.Where(quest => !quest.IsCompleted).ToList();
        // Clamped for each quest, because kinds that need no area report 0: a progress of 4 would
        // give -4 and take areas away from the other quests.
        var areas = open.Sum(quest => Math.Max(0, quest.DailyQuest.NumberOfRequiredSpawnersToOccupate - quest.Progress));
        enemySpawnersController.SetSpawnersToOccupateByDailyQuests(PlayerSaveController.CurrentPlayerSave.Level, areas);
        foreach (var quest in open)
        {
            for (var placed = quest.Progress; placed < quest.DailyQuest.ProgressToComplete; placed++)
                quest.DailyQuest.SpawnOneProgressObjectOnMap(Runner, enemySpawnersController);
        }
    }

    protected override void OnStart()
    {
        // The line went dead while the map was loading, so the menu is next.
        if (!IsSpawned)
            return;

        DailyQuestsController.Instance.RenewIfDue();
        if (PlayerSaveController.IsDailyQuestsAvailable())
            SpawnQuests();
        else
            DailyQuestsController.Instance.OnNumberOfQuestsCompletedChanged += SpawnQuestOnReachingRequiredLevel;
    }

    protected override void OnDestroy()
    {
        DailyQuestsController.Current?.OnNumberOfQuestsCompletedChanged -= SpawnQuestOnReachingRequiredLevel;
    }

    private void SpawnQuestOnReachingRequiredLevel(int completedQuests)
    {
        // Initialization announces its count only after the set has been filled, so the quests are
        // there to spawn. Unsubscribing first keeps later counts from spawning them again.
        DailyQuestsController.Instance.OnNumberOfQuestsCompletedChanged -= SpawnQuestOnReachingRequiredLevel;
        SpawnQuests();
    }
}
