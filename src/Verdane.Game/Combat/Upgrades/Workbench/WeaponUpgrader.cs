/*
 * Decides whether the weapon given to SetData can take its next level or rank, takes the payment
 * and writes the result to the player's save. LevelUpWeapon and RankUpWeapon share one course:
 * check, pay, write, raise events. Price and items are looked up from the current save at the
 * moment of use, through the pattern for the weapon's rarity, so SetData must come first and
 * payment must come before the write.
 */
namespace Verdane.Game.Combat;

/// <summary>Upgrades a weapon one step at a time, for gold and items, as the merchant does.</summary>
public sealed class WeaponUpgrader : Component
{
    public event Action<int>? OnWeaponLevelUp;

    public event Action<int>? OnWeaponRankUp;

    public Item CurrentWeapon { get; private set; } = null!;

    public ItemSaveData CurrentWeaponSave { get; private set; } = null!;

    private UpgradePattern Pattern => CurrentWeapon.PatternFor(CurrentWeaponSave.Rarity);

    private int Rank => CurrentWeaponSave.Rank;

    private int Level => CurrentWeaponSave.Lvl;

    public void SetData(ItemSaveData itemSaveData, Item item)
    {
        CurrentWeaponSave = itemSaveData;
        CurrentWeapon = item;
    }

    public int GetUpgradePrice() => Pattern.UpgradeCost(CurrentWeapon, Rank, Level);

    /// <summary>
    /// A pattern that names no items for this rank gives an empty list, so callers can enumerate it
    /// without a null check.
    /// </summary>
    public List<AmountToAsset<Item>> GetLevelUpItems() =>
        Pattern.GetRequiredItemsForLevelUp(CurrentWeaponSave).GetRequiredItemsToUpgrade(Rank) ?? [];

    public List<AmountToAsset<Item>> GetRankUpItems() =>
        Pattern.GetRequiredItemsForUpgrade(CurrentWeaponSave).GetRequiredItemsToUpgrade(Rank) ?? [];

    public int GetMaxRank() => Pattern.MaxRank;

    public bool DoesWeaponHaveMaxRank() => Rank >= Pattern.MaxRank;

    public bool DoesWeaponHaveMaxLevel() => Level >= ProjectPredefinedValuesController.Instance.projectSettingsData.lvlForBadgeLvl;

    /// <summary>
    /// With a BaseDps of 50 and a damageUpgrade going from 1.2 to 1.3, the weapon goes from 60 to
    /// 65 and this returns 5.
    /// </summary>
    public float GetAdditionDPS() => DpsAt(Level + 1) - DpsAt(Level);

    public bool CanPlayerLevelUp() => !DoesWeaponHaveMaxLevel() && CanAfford(GetLevelUpItems());

    public bool CanPlayerRankUp() => !DoesWeaponHaveMaxRank() && CanAfford(GetRankUpItems());

    public void LevelUpWeapon()
    {
        if (!CanPlayerLevelUp())
            return;

        Pay(GetLevelUpItems());
        // Must follow Pay, which prices the step from the level still in the save.
        PlayerSaveController.SetWeaponLvl(CurrentWeaponSave.Pointer, Math.Min(Level + 1, Pattern.MaxLevelByRank(Rank)));
        OnWeaponLevelUp?.Invoke(Level);
        QuestsManager.Current?.UpdateStepProgress(QuestStepType.LevelUpWeapon, CurrentWeapon.itemId, 1);
    }

    public void RankUpWeapon()
    {
        if (!CanPlayerRankUp())
            return;

        Pay(GetRankUpItems());
        PlayerSaveController.SetWeaponRank(CurrentWeaponSave.Pointer, Rank + 1, resetExp: true);
        // Raised for a rank-up as well, before the rank event: WeaponUpgradeViewController listens
        // to this one to redraw the offer.
        OnWeaponLevelUp?.Invoke(Level);
        OnWeaponRankUp?.Invoke(Rank);
    }

    /// <summary>Cannot fail, as whoever upgrades has been seen to hold them all.</summary>
    private static void TryRemoveAllRequiredItems(List<AmountToAsset<Item>> requiredItems) =>
        requiredItems.ForEach(entry => BackpackController.Instance.RemoveAcrossRecords(entry.obj, entry.amount));

    private float DpsAt(int level) => CurrentWeapon.WeaponData.BaseDps * Pattern.CalculateTotalUpgradeBonus(Rank, level).damageUpgrade;

    /// <summary>
    /// Level and rank steps are both priced by GetUpgradePrice; they differ in the items passed in.
    /// </summary>
    private bool CanAfford(List<AmountToAsset<Item>> items) =>
        PlayerSaveController.CurrentPlayerSave.CurrencyBasic >= GetUpgradePrice() && BackpackController.Instance.HasAmountOfItems(items);

    private void Pay(List<AmountToAsset<Item>> items)
    {
        PlayerSaveController.CurrentPlayerSave.TryPayCurrencyBasic(GetUpgradePrice());

        TryRemoveAllRequiredItems(items);
    }
}
