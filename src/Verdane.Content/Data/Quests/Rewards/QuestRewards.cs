/*
 * Turns kills into quest pay. Gold and Experience multiply a number of kills by what the basic
 * enemy pays at the given level, then pass the product through Rounded. QuestScript gets the kills
 * that a quest is worth from Configuration and feeds them to Gold. The item extras for errands are
 * described apart from this, as curves over the level.
 */
namespace Verdane.Content.Data;

/// <summary>What quests pay, measured in the kills that would earn the same.</summary>
public static class QuestRewards
{
    public static readonly QuestRewardsConfiguration Configuration = new()
    {
        AssetName = nameof(QuestRewards),
        zombiesPerQuest = 12,
        levelMultiplierCurve = Curve.Linear((1, 1), (10, 1.6f), (20, 2.2f)),
        questRewards = [new(QuestDifficulty.easy, 1), new(QuestDifficulty.medium, 1.5f), new(QuestDifficulty.hard, 1.8f)],
    };

    /// <summary>What an errand may pay on top of gold and experience.</summary>
    public static List<RewardChancesData> ErrandExtras =>
    [
        Extra(GameItems.Bandage, fromLevel: 0, most: 3),
        Extra(GameItems.CannedBeans, fromLevel: 0, most: 2),
        Extra(GameItems.PistolAmmo, fromLevel: 0, most: 20),
        Extra(GameItems.Molotov, fromLevel: 4, most: 2),
        Extra(GameItems.Gears, fromLevel: 6, most: 3),
        Extra(GameItems.MedicineKit, fromLevel: 8, most: 2),
    ];

    public static AmountToObject<RewardGiver> Gold(int level, float kills) =>
        Rounded(RewardGivers.Gold, kills * EnemyBalance.Basic.killRewards.GetGoldReward(level, includeMultiplier: false));

    public static AmountToObject<RewardGiver> Experience(int level, float kills) =>
        Rounded(RewardGivers.Experience, kills * EnemyBalance.Basic.killRewards.GetExpReward(level, includeMultiplier: false));

    /// <summary>
    /// Rounds to a step of five first, so the cast to int has no meaningful fraction left to cut
    /// off.
    /// </summary>
    private static AmountToObject<RewardGiver> Rounded(RewardGiver giver, float amount) => new(giver, (int)amount.RoundToStep(5));

    /// <summary>
    /// The chance climbs from 0 to 1 over the level before fromLevel: for gears it is 0 at level 5
    /// and 1 at level 6. The least amount is half of the most, rounded up by integer division, so 3
    /// gives 2 and 20 gives 10.
    /// </summary>
    private static RewardChancesData Extra(Item item, int fromLevel, int most) => new()
    {
        rewardGiver = RewardGivers.Item(item),
        chanceByLvl = Curve.Linear((fromLevel - 1, 0), (fromLevel, 1)),
        amountMinByLevel = Curve.Constant((most + 1) / 2),
        amountMaxByLevel = Curve.Constant(most),
    };
}
