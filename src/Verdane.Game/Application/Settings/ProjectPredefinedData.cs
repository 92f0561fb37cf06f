namespace Verdane.Game.Application;

/// <summary>The game-wide constants of progression and economy.</summary>
public sealed class ProjectPredefinedData : DataAsset
{
    internal int maxLevel;
    internal int goldCap = 380000;

    /// <summary>Given and equipped when the tutorial is skipped.</summary>
    internal int tutorialWeaponID;

    internal int minimumLevelToDailyQuests = 7;
    internal List<EquipmentSlotData> defaultEquipmentSlots = [];
    internal int skillCost;
    internal SceneName defaultScene;

    /// <summary>Training levels for each badge level.</summary>
    internal int lvlForBadgeLvl = 5;

    internal int maxWeaponLevel = 12;
    internal float globalAdditionalAmmoPriceMultiplier = 0.2f;
    internal int minimumLevelToBuyByGems = 8;
    internal float premiumCurrencyPerBasic = 0.08f;
    internal float storeConversionLoss = 0.85f;
    internal int skillPointsPerLevel;
    internal List<ItemType> TypesThatTakesUpSpaceInInventory = [];
    internal List<EnumToData<CharacterSaveType, PlayerSkillType[]>> DefaultUnlockedSkills = [];
}
