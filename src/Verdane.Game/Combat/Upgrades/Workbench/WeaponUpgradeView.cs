/*
 * Fills the widgets of one upgrade offer from a WeaponUpgrader, while subclasses supply the price,
 * the items and the rule for the button. Init has to come first: it stores the upgrader that
 * RefreshStats then reads for the rank limit. Init can be called again for the same weapon, and
 * that is how the view catches up after an upgrade.
 */
namespace Verdane.Game.Combat;

/// <summary>The merchant's offer for a weapon's next step.</summary>
public abstract class WeaponUpgradeView : Component
{
    [Wired] internal Button upgradeButton;
    [Wired] internal RankIconController startRank;
    [Wired] internal RankIconController futureNextRank;
    [Wired] internal StatsView startDpsDisplayer;
    [Wired] internal Label costDisplayer;

    /// <summary>Takes the place of the two rank rows at the last rank.</summary>
    [Wired] internal SceneObject lastRankParent;

    /// <summary>
    /// Null until Init has run, so subclasses cannot use it before.
    /// </summary>
    protected WeaponUpgrader Upgrader { get; private set; } = null!;

    public void Init(WeaponUpgrader weaponUpgrader)
    {
        Upgrader = weaponUpgrader;
        RefreshStats(weaponUpgrader.CurrentWeaponSave, weaponUpgrader.CurrentWeapon);
    }

    public abstract List<AmountToAsset<Item>> GetRequiredItemsToUpgrade();

    public abstract void OnUpgradeButtonPressed();

    protected abstract bool CanUpdateUpgradeButtonStatus();

    protected abstract int GetPaymentToUpgrade();

    protected virtual void RefreshStats(ItemSaveData save, Item item)
    {
        SetRanksActive(!Upgrader.DoesWeaponHaveMaxRank());
        costDisplayer.Text = $"{GetPaymentToUpgrade()}";
        startDpsDisplayer.DisplayStats(item.WeaponData, save.Rank, save.Lvl, save.Rarity);
        startRank.SetRank(save.Rank, Upgrader.GetMaxRank());
        // At the last rank SetRanksActive has hidden this row, so a rank one above the maximum is
        // not seen.
        futureNextRank.SetRank(save.Rank + 1, Upgrader.GetMaxRank());
        UpdateUpgradeButtonStatus();
    }

    protected void ChangeActiveUpgradeButton(bool isActive) => upgradeButton.Object.SetActive(isActive);

    private void UpdateUpgradeButtonStatus() => upgradeButton.Interactable = CanUpdateUpgradeButtonStatus();

    private void SetRanksActive(bool active)
    {
        startRank.Object.SetActive(active);
        futureNextRank.Object.SetActive(active);
        lastRankParent.SetActive(!active);
    }
}
