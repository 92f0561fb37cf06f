/*
 * Fills the rank-up side of the shared upgrade view, with items, price, permission and purchase
 * taken from Upgrader. RefreshStats asks whether the weapon is at its last rank and switches the
 * layout to match through SetActiveFinalRankUp, which OnDisable also calls to undo the final
 * layout.
 */
namespace Verdane.Game.Combat;

/// <summary>Offers a weapon's next rank, or says that there is none.</summary>
public sealed class WeaponRankUpView : WeaponUpgradeView
{
    [Wired] internal StatsView nextDPSDisplayer;
    [Wired] internal SceneObject tillFinalUpgradeObject;
    [Wired] internal SceneObject requirementsObj;
    [Wired] internal SceneObject decorativeArrow;
    [Wired] internal SceneObject maxRankIndicator;

    public override List<AmountToAsset<Item>> GetRequiredItemsToUpgrade() => Upgrader.GetRankUpItems();

    public override void OnUpgradeButtonPressed() => Upgrader.RankUpWeapon();

    protected override bool CanUpdateUpgradeButtonStatus() => Upgrader.CanPlayerRankUp();

    protected override int GetPaymentToUpgrade() => Upgrader.GetUpgradePrice();

    protected override void RefreshStats(ItemSaveData save, Item item)
    {
        base.RefreshStats(save, item);
        var isFinal = Upgrader.DoesWeaponHaveMaxRank();
        SetActiveFinalRankUp(isFinal);
        // Once the last rank is reached there is no next one to show figures for.
        if (!isFinal)
            nextDPSDisplayer.DisplayNextRankStats(save, item);
    }

    // The requirements are shared with the level-up view.
    protected override void OnDisable() => SetActiveFinalRankUp(false);

    /// <summary>
    /// Sets each object in both directions, so a weapon that can still rise brings back what a
    /// finished one hid.
    /// </summary>
    private void SetActiveFinalRankUp(bool isFinal)
    {
        requirementsObj.SetActive(!isFinal);
        tillFinalUpgradeObject.SetActive(!isFinal);
        ChangeActiveUpgradeButton(!isFinal);
        decorativeArrow.SetActive(!isFinal);
        maxRankIndicator.SetActive(isFinal);
    }
}
