/*
 * Places one pick-up for each item still missing and tells the player after a find how many
 * remain.
 */
namespace Verdane.Game.Quests;

/// <summary>A quest to find items strewn over the island, which only this player sees.</summary>
public sealed class FindItemsOnMapDailyQuest : DailyQuest
{
    private const int LowestAreaLevel = 4;

    [Wired] internal Template itemToPickUpPrefab;
    internal string updateProgressTimedInfoTitleKey = "";

    public override void SpawnOneProgressObjectOnMap(NetRunner networkRunner, EnemySpawnersController enemySpawnersController)
    {
        // Levels below 4 are treated as 4: level 2 asks for points of level 4, level 9 for those
        // of level 9.
        var point = enemySpawnersController.GetRandomSpawnPoints(Math.Max(Character.Level, LowestAreaLevel));
        // Instantiated instead of spawned through networkRunner, which keeps the item local.
        itemToPickUpPrefab.Instantiate(point, Quaternion.Identity, enemySpawnersController.Object);
    }

    public override void OnProgressUpdated(int progress)
    {
        // The controller announces completion itself, and nothing is left to count down.
        if (IsCompleted(progress))
            return;

        var text = LocalizationController.Text(updateProgressTimedInfoTitleKey, progressToComplete - progress);
        PopupWindowsManager.Instance.ShowPopup(new InfoLabelData(text, autohide: true, isLocalized: true));
    }
}
