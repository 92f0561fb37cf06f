/*
 * Builds the milestone quests of five side activities, once, on first read. Chain pairs a patron's
 * targets with the rows of the side activity balance, which supply the milestone number and the
 * rewards.
 */
namespace Verdane.Content.Data;

/// <summary>The milestones of the side activities. Their ids lie above those of quests that can be followed.</summary>
public static class Milestones
{
    private const int FirstId = 1000;
    /// <summary>
    /// Milestone 3 of activity 2 would get id 1023. A milestone above 9 would run into the ids of
    /// the next activity.
    /// </summary>
    private const int IdsPerActivity = 10;

    public static SideActivityQuestList All => field ??= new()
    {
        AssetName = nameof(Milestones),
        Quests =
        [
            .. Chain(Islanders.Bill, Icons.Fire, GameItems.Molotov, [1, 3, 6]),
            .. Chain(Islanders.Mike, Icons.Pickaxe, GameItems.MovementKit, [1, 3]),
            .. Chain(Islanders.Christie, Icons.Search, GameItems.Battery, [2, 6, 12]),
            .. Chain(Islanders.Max, Icons.Chest, GameItems.EnergyDrink, [1, 2, 4]),
            .. Chain(Islanders.Madison, Icons.Battery, GameItems.Electronics, [1, 4, 7]),
        ],
    };

    /// <summary>
    /// Zip stops at the shorter list: Bill's three targets use the first three of five balance
    /// rows, and a sixth target would be dropped silently. The patron needs a side activity of
    /// their own, as the ids and text keys come from it.
    /// </summary>
    private static IEnumerable<SideActivityQuest> Chain(Islander patron, Sprite icon, Item gift, int[] targets) =>
        targets.Zip(PlayerBalance.SideActivities.SideActivityMilestoneBalanceDataList, (target, balance) =>
        {
            // Shared by the whole chain, so its milestones have the same texts and differ by id,
            // asset name, target and rewards.
            var key = $"Activity_{patron.SideActivity}";
            return new SideActivityQuest
            {
                id = FirstId + (int)patron.SideActivity * IdsPerActivity + balance.Milestone,
                AssetName = $"{patron.SideActivity} {balance.Milestone}",
                sideActivityType = patron.SideActivity,
                targetCount = target,
                npc = patron.Name,
                icon = icon,
                completionVoiceline = patron.Says($"{key}_Thanks"),
                titleLocKey = key,
                locationNameLocKey = PlaceKeys.Of(patron.Post.Place),
                descriptionLocKey = $"{key}_Goal",
                returnTextLocKey = "Activity_Return",
                collectedTextLocKey = $"{key}_Count",
                rewardTextLocKey = "Activity_Reward",
                rewardGivers =
                [
                    QuestRewards.Gold(balance.PlayerLevelToComplete, balance.GoldInZombies),
                    QuestRewards.Experience(balance.PlayerLevelToComplete, balance.ExpInZombies),
                    new(RewardGivers.Item(gift), balance.Milestone),
                ],
            };
        });
}
