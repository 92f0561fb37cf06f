/*
 * Supplies the tuning values that the game's code reads as predefined data, drawing on the item,
 * skill, player, enemy and reward tables. Project and Data are built on first read and then kept,
 * so those tables are not touched before they are needed, and later readers share one instance.
 * Prices is built when the class initialises, and RemoteValues composes its JSON afresh on each
 * read.
 */
namespace Verdane.Content.Data;

/// <summary>The numbers that the whole game's progression and economy hang on.</summary>
internal static class GameBalance
{
    /// <summary>
    /// Also the last point of the errand drop curve below and the highest zombie level of the map
    /// in GameMaps, so a change here moves those too.
    /// </summary>
    public const int MaxLevel = 50;

    /// <summary>What the gunsmith asks for all the rounds that can be carried for a weapon, as a share of its price.</summary>
    public const float AmmoPriceShare = 0.2f;

    /// <summary>
    /// Slots are numbered from 0, so 8 slots run from 0 to 7. With 6 open ones, slots 0 to 5 start
    /// unlocked and 6 and 7 start locked.
    /// </summary>
    private const int EquipmentSlots = 8;

    /// <summary>The slots after these open with a skill.</summary>
    private const int OpenEquipmentSlots = 6;

    /// <summary>
    /// The two kinds of save start with different skills: a PVP character gets the bow and the
    /// campfire on top of the innate ones. Union drops duplicates, so a skill that becomes innate
    /// later is still listed once.
    /// </summary>
    public static ProjectPredefinedData Project => field ??= new()
    {
        maxLevel = MaxLevel,
        skillPointsPerLevel = 1,
        skillCost = 1,
        globalAdditionalAmmoPriceMultiplier = AmmoPriceShare,
        tutorialWeaponID = GameItems.Pistol.itemId,
        defaultScene = SceneName.Verdane,
        defaultEquipmentSlots = [.. Enumerable.Range(0, EquipmentSlots)
            .Select(slot => new EquipmentSlotData { slotNr = slot, isLocked = slot >= OpenEquipmentSlots })],
        TypesThatTakesUpSpaceInInventory =
        [
            ItemType.Usable, ItemType.Food, ItemType.Ammo, ItemType.Material, ItemType.Potion, ItemType.FoodNotEdible, ItemType.Weapon,
        ],
        DefaultUnlockedSkills =
        [
            new(CharacterSaveType.Story, [.. SkillTrees.Innate]),
            new(CharacterSaveType.PVP, [.. SkillTrees.Innate.Union([PlayerSkillType.Bow, PlayerSkillType.Campfire])]),
        ],
    };

    /// <summary>
    /// The chance of an extra errand drop falls in a straight line from 0.8 at level 1 to 0.5 at
    /// the top level. Hunger and thirst start full at 1, whereas poisoning starts at 0, since it is
    /// the one that does harm by rising.
    /// </summary>
    public static BalancePredefinedData Data => field ??= new()
    {
        scalableZombieStats = EnemyBalance.Basic,
        goldRewardGiver = RewardGivers.Gold,
        expRewardGiver = RewardGivers.Experience,
        goldRewardPercentage = 0.25f,
        expRewardPercentage = 0.12f,
        playerProgressionCurve = PlayerBalance.Progression,
        sideActivitiesBalanceData = PlayerBalance.SideActivities,
        merchantBalanceData = PlayerBalance.Merchant,
        pvpBalanceData = PlayerBalance.Pvp,
        errandAdditionalDrop = QuestRewards.ErrandExtras,
        errandAdditionalDropChance = Curve.Linear((1, 0.8f), (MaxLevel, 0.5f)),
        playerStats = [Starting(PlayerStatType.Hunger, 1), Starting(PlayerStatType.Thirst, 1), Starting(PlayerStatType.Poisoning, 0)],
        playerStamina = (0, 1),
    };

    public static PricesContainer Prices { get; } = new()
    {
        materialDataRarityValueMultipliers = ByRarity(1, 1.5f, 2.5f, 4),
        weaponRarityValueMultipliers = ByRarity(1, 2.5f, 6, 14),
        SellLossMultiplier = 0.4f,
        WeaponSellLossMultiplier = 0.6f,
        WeaponSellMaterialsLossMultiplier = 0.5f,
        RespawnHerePrice = 5,
        goldTiers = [250, 1000, 5000, 20000],
        curencyTypeWithPrices =
        [
            new(CurrencyType.Basic, 120), new(CurrencyType.Basic, 350), new(CurrencyType.Basic, 900), new(CurrencyType.Basic, 2400),
            new(CurrencyType.Premium, 60),
        ],
    };

    /// <summary>What the remote configuration answers unless the data folder's file says otherwise.</summary>
    public static string RemoteValues => $$"""
        {
          "PlayerLvlFnc": {{PlayerBalance.Progression.JsonRepresentation}},
          "PlayerLvlFncV": 1,
          "TutorialState": true,
          "MinAppVersion": "1.0.0",
          "RatingWindowDisplay": "",
          "TimeBetweenRespawnAds": 600,
          "SpecialOfferWindow": "",
          "WelcomingOfferWindow": "",
          "ForcedLowQuality": false,
          "ForcedSingleplayer": false,
          "RemoteSettingsValueType": "Shipped"
        }
        """;

    /// <summary>
    /// Puts the same number into both halves of the pair.
    /// </summary>
    private static PlayerStatsData Starting(PlayerStatType stat, float value) => new() { statType = stat, values = new(value, value) };

    /// <summary>
    /// The position of a multiplier becomes the rarity by a cast, so the arguments must follow the
    /// enum's numeric order from 0 without gaps. ByRarity(1, 1.5f, 2.5f, 4) gives value 0 the
    /// factor 1 and value 3 the factor 4.
    /// </summary>
    private static List<RarityToValues> ByRarity(params float[] multipliers) =>
        [.. multipliers.Select((multiplier, rarity) => new RarityToValues((RarityType)rarity, multiplier))];
}
