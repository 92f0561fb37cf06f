/*
 * Compares the weapon's present rank with the next and sells the step between them. SetUpgradeInfo
 * has to run before the calls that read the weapon, as weapon and itemData start out null and the
 * pattern, cost and schematic are derived from them on each read. FindObstacle is the one test
 * behind the button, CheckIfRequirementsMet and UpgradeWeapon. After a paid upgrade the schematic
 * is removed, the rank is saved, and the list and both cards are drawn again.
 */
namespace Verdane.Game.Combat;

/// <summary>Lifts a fully levelled weapon to its next rank, for gold and one schematic.</summary>
public sealed class WeaponUpgradeController : Component
{
    public const string NeedRequiredLevelKey = "WeaponUpgrade_RequiredLevel";
    public const string NeedSchemesKey = "WeaponUpgrade_NeedSchemes";
    public const string MaxRankReachedKey = "WeaponUpgrade_MaxRankReached";
    public const string NotEnoughGoldKey = "WeaponUpgrade_NotEnoughGold";

    private const int WeaponStartingLevel = 1;

    [Wired] internal WeaponUpgradeDisplay currentUpgrade;
    [Wired] internal WeaponUpgradeDisplay nextUpgrade;
    [Wired] internal WeaponUpgradeInfo upgradeInfo;
    [Wired] internal ButtonWithCost buttonWithCost;
    [Wired] internal WeaponListController weaponList;

    private readonly Checkout checkout = new();
    private ItemSaveData weapon = null!;
    private Item itemData = null!;

    /// <summary>Passes the level that ends the rank which was asked about.</summary>
    public event Action<int>? OnRankUp;

    private UpgradePattern Pattern => itemData.PatternFor(weapon.Rarity);

    private int UpgradeCost => Pattern.UpgradeCost(weapon, itemData);

    /// <summary>
    /// Null if the rank has no entry or the entry lists no schematic; the upgrade then asks for
    /// none.
    /// </summary>
    private Item? Schematic => Pattern.GetRequiredItemsForUpgrade(weapon).GetRequiredItemsToUpgrade(weapon.Rank)
        ?.Find(entry => entry.obj.itemType == ItemType.Schematic)?.obj;

    public void SetUpgradeInfo(ItemSaveData save, Item item)
    {
        weapon = save;
        itemData = item;
        SetupItemUpgradeInfo();
    }

    public void SetTexture(Texture texture)
    {
        currentUpgrade.ModelTexture = texture;
        nextUpgrade.ModelTexture = texture;
    }

    /// <summary>
    /// FindObstacle passes the present rank, since the level that ends it is the one that opens the
    /// next.
    /// </summary>
    public int GetRequiredLevelToRankUp(int targetRank) => Pattern.MaxLevelByRank(targetRank);

    public void SetMaxRankLevel(int rank) => OnRankUp?.Invoke(GetRequiredLevelToRankUp(rank));

    /// <summary>Whether the upgrade can be had. Being short of gold is no obstacle, as paying offers a top-up.</summary>
    public bool CheckIfRequirementsMet() => FindObstacle() is null;

    public void RefreshUpgradeButtonState()
    {
        var obstacle = FindObstacle();
        var isShort = PlayerSaveController.CurrentPlayerSave.CurrencyBasic < UpgradeCost;
        // An obstacle takes precedence over the shortage of gold, and only an obstacle blocks the
        // button.
        var message = obstacle ?? (isShort ? LocalizationController.Text(NotEnoughGoldKey) : null);
        DisplayErrorMessage(message, shouldBlockButton: obstacle is not null);
    }

    public async void UpgradeWeapon()
    {
        // Another weapon may be set while the payment is awaited, so the condition handed to Pay
        // compares with the one chosen at the click and looks for obstacles again.
        var chosen = weapon;
        bool IsPossible() => weapon == chosen && CheckIfRequirementsMet();
        if (!IsPossible() || !await checkout.Pay(SpendingType.upgrade, CurrencyType.Basic, UpgradeCost, IsPossible))
            return;

        // Has to come before the rank is raised, because Schematic is looked up by weapon.Rank.
        if (Schematic is { } schematic)
            BackpackController.Instance.RemoveItem(schematic, GetAmountOfRequiredSchemats());

        PlayerSaveController.SetWeaponRank(weapon.Pointer, weapon.Rank + 1, resetExp: true);
        weaponList.UpdateWeaponDisplay(null);
        SetupItemUpgradeInfo();
    }

    private static int GetAmountOfRequiredSchemats() => 1;

    private void DisplayErrorMessage(string? msg, bool shouldBlockButton)
    {
        upgradeInfo.DisplayMessageText(msg);
        upgradeInfo.SetUpgradeButtonBlocked(shouldBlockButton);
    }

    private void SetupItemUpgradeInfo()
    {
        var canRise = weapon.Rank < Pattern.MaxRank;
        buttonWithCost.Object.SetActive(canRise);
        buttonWithCost.SetCost(UpgradeCost, CurrencyType.Basic);
        Show(currentUpgrade, weapon.Rank, weapon.Lvl);
        // The next card starts at level 1 of the next rank; at the last rank it repeats the
        // present one.
        Show(nextUpgrade, canRise ? weapon.Rank + 1 : weapon.Rank, canRise ? WeaponStartingLevel : weapon.Lvl);
        upgradeInfo.DisplaySchematicPreview(Schematic, GetAmountOfRequiredSchemats());
        RefreshUpgradeButtonState();
    }

    private void Show(WeaponUpgradeDisplay card, int rank, int level)
    {
        card.itemName.Text = itemData.GetName();
        card.SetValues(rank, Pattern.MaxRank, level, itemData.WeaponData.CalculateDamage(rank, level, weapon.Rarity));
    }

    private string? FindObstacle()
    {
        // Comes first so that a weapon at the last rank is told so, and not asked for a level or a
        // schematic that leads nowhere.
        if (weapon.Rank >= Pattern.MaxRank)
            return LocalizationController.Text(MaxRankReachedKey);

        var requiredLevel = GetRequiredLevelToRankUp(weapon.Rank);
        if (weapon.Lvl < requiredLevel)
            return $"{LocalizationController.Text(NeedRequiredLevelKey)} {requiredLevel}.";

        var lacksSchematic = Schematic is { } needed
            && BackpackController.Instance.GetAmountOfItem(needed.itemId) < GetAmountOfRequiredSchemats();
        return lacksSchematic ? LocalizationController.Text(NeedSchemesKey) : null;
    }
}
