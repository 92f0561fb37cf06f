namespace Verdane.Content.Data;

/// <summary>What a new character wakes up with, and what each level brings.</summary>
public static class StartingKits
{
    public const int CanteenSlot = 5;

    private const int RemedySlot = SkillTrees.FirstExtraSlot;

    /// <summary>Enough gold for the first pistol. The canteen is empty: filling it is one of the first lessons.</summary>
    public static MultipleRewardGiver Story => field ??= Kit(nameof(Story),
        new ItemReward { item = GameItems.Canteen, shouldEquip = true, equipmentSlot = CanteenSlot },
        new ItemReward { item = GameItems.Bandage, shouldEquip = true, equipmentSlot = RemedySlot },
        WalkieTalkie,
        new CurrencyBasicReward { amount = GameItems.Pistol.Price.value + 30 });

    public static MultipleRewardGiver Pvp => field ??= Kit(nameof(Pvp),
        Equipped(GameItems.Knife),
        Equipped(GameItems.Pistol),
        new ItemReward { item = GameItems.PistolAmmo, amount = 60 },
        new EditableItemReward { item = GameItems.Canteen, shouldEquip = true, equipmentSlot = CanteenSlot },
        new ItemReward { item = GameItems.Bandage, shouldEquip = true, equipmentSlot = RemedySlot },
        new ItemReward { item = GameItems.CannedBeans },
        WalkieTalkie,
        new ExpReward { amount = 10 },
        new CurrencyBasicReward { amount = 300 });

    public static CurrencyPremiumReward LevelUpGems => field ??= new() { amount = 3 };

    public static MultipleRewardGiver LevelUp => field ??= Kit(nameof(LevelUp),
        new CurrencyBasicReward { amount = 25 },
        LevelUpGems);

    /// <summary>Hands out a walkie-talkie, which is of no use in a build without voice chat.</summary>
    public static Reward WalkieTalkie => field ??= new ItemReward { item = GameItems.WalkieTalkie };

    private static ItemReward Equipped(Item weapon) => new()
    {
        item = weapon,
        shouldEquip = true,
        equipmentSlot = ItemsCollection.GetEquipmentSlotsToType(weapon.AdditionalType),
    };

    private static MultipleRewardGiver Kit(string name, params List<Reward> rewards) =>
        new() { AssetName = name, rewards = rewards, forcedModifiers = RewardModifiers.NoNotification | RewardModifiers.IgnoreLimit };
}
