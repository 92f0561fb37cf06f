/*
 * Sets out two rewards for returning players: a daily reward configuration tied to the basic
 * enemy's stats, and a list of login gifts in the order of the days. The configuration is built on
 * first read and then kept, while Login makes a new list at each read, so a change to a returned
 * list is not kept.
 */
namespace Verdane.Content.Data;

/// <summary>What coming back each day is worth.</summary>
public static class DailyRewards
{
    /// <summary>
    /// Yields seven entries: six of gold, with multipliers rising from 1 to 3, then one of 4 gems
    /// marked as a constant value.
    /// </summary>
    public static DailyRewardConfiguration Configuration => field ??= new()
    {
        AssetName = nameof(DailyRewards),
        zombieStats = EnemyBalance.Basic,
        zombiePerReward = 6,
        gemRewardAmount = 5,
        dailyRewardInfos =
        [
            .. new[] { 1, 1.25f, 1.5f, 2, 2.5f, 3 }
                .Select(multiplier => new DailyRewardConfiguration.DailyRewardInfo(RewardGivers.Gold, multiplier)),
            new(RewardGivers.Gems, 4, ConstantValue: true),
        ],
    };

    /// <summary>Three weeks of gifts, each ending in something special.</summary>
    public static List<ItemWithAmount> Login =>
    [
        new(GameItems.Bandage, 3), new(GameItems.PistolAmmo, 30), new(GameItems.CannedBeans, 2), new(GameItems.Scrap, 10),
        new(GameItems.Molotov, 2), new(GameItems.HealthPotion, 2), new(GameItems.PistolSchematic, 1),
        new(GameItems.EnergyDrink, 2), new(GameItems.ShotgunAmmo, 16), new(GameItems.Gears, 3), new(GameItems.Grenade, 2),
        new(GameItems.CannedMeat, 3), new(GameItems.MedicineKit, 2), new(GameItems.Necklace, 1),
        new(GameItems.Antidote, 3), new(GameItems.RifleAmmo, 60), new(GameItems.SteelIngot, 4), new(GameItems.Mine, 2),
        new(GameItems.ArmorKit, 2), new(GameItems.RifleSchematic, 1), new(GameItems.Diamond, 1),
    ];
}
