/*
 * Fills the level-up side of the shared upgrade view: items, price, permission and the purchase
 * itself come from Upgrader, so no rules are kept here. RefreshStats lets the base class draw
 * first and then adds the level figures.
 */
namespace Verdane.Game.Combat;

/// <summary>Offers a weapon's next level.</summary>
public sealed class WeaponLevelUpView : WeaponUpgradeView
{
    [Wired] internal Gauge levelProgress;
    [Wired] internal LocalizedLabelFormatted levelDisplayer;
    [Wired] internal Label dpsAddition;
    [Wired] internal RankIconController lastRankIndicator;

    public override List<AmountToAsset<Item>> GetRequiredItemsToUpgrade() => Upgrader.GetLevelUpItems();

    public override void OnUpgradeButtonPressed() => Upgrader.LevelUpWeapon();

    protected override bool CanUpdateUpgradeButtonStatus() => Upgrader.CanPlayerLevelUp();

    protected override int GetPaymentToUpgrade() => Upgrader.GetUpgradePrice();

    protected override void RefreshStats(ItemSaveData save, Item item)
    {
        base.RefreshStats(save, item);
        // Rounded to a whole number, so a gain of 0.4 reads +0.
        dpsAddition.Text = $"+{MathF.Round(Upgrader.GetAdditionDPS())}";
        levelProgress.Value = save.Lvl;
        levelDisplayer.SetInTextValues(save.Lvl);
        lastRankIndicator.SetRank(save.Rank, Upgrader.GetMaxRank());
    }
}
