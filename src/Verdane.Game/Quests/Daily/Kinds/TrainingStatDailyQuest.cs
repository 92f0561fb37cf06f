/*
 * Prices the quest by the training entry for the least trained stat.
 */
namespace Verdane.Game.Quests;

/// <summary>A daily quest to buy training.</summary>
public sealed class TrainingStatDailyQuest : PurchaseDailyQuest
{
    private const int LastLevelWithoutTraining = 6;

    [Wired] internal TrainingTabData trainingTabData;

    /// <summary>
    /// Null, up to level 6 or without an entry, makes the comparison in PurchaseDailyQuest false.
    /// </summary>
    protected override int? LowestCost =>
        Character.Level > LastLevelWithoutTraining ? trainingTabData[Character.TrainingLevels.Min()]?.CostGold : null;
}
