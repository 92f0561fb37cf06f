/*
 * Shows the same item on two panels, with the plain gold on one and the larger sum on the other,
 * and leaves the buttons and the answer to RewardedAdPopup. The amounts are only displayed;
 * nothing is granted here.
 */
namespace Verdane.Game.UI;

/// <summary>Sets a plain reward beside the one that an advert would bring.</summary>
public sealed class BonusPopupWindowController : RewardedAdPopup<BonusWindowData>
{
    [Wired] internal MaterialDisplayPanel normalItem;
    [Wired] internal MaterialDisplayPanel epicItem;
    [Wired] internal Label normalGold;
    [Wired] internal Label epicGold;
    [Wired] internal TextSizeAdjuster textSizeAdjuster;

    public override PopupType PopupType => PopupType.Bonus;

    protected override void Show(BonusWindowData data)
    {
        // With a multiplier of 2, 100 gold and 50 extra show as +200 and +300. The cast drops any
        // fraction, so 1.5 counts as 1, as does a missing controller.
        var multiplier = (int)(PlayerBonusesController.Current?.BonusMultiplier(BonusType.Loot) ?? 1);
        normalGold.Text = $"+{multiplier * data.GoldReward}";
        epicGold.Text = $"+{multiplier * (data.GoldReward + data.ExtraGoldReward)}";
        ShowItem(normalItem, data.Item);
        ShowItem(epicItem, data.Item);
        textSizeAdjuster.AdjustSizeOfAllElements();
        // WatchAd reads this when it is pressed, so each request has to set it or the advert would
        // run under the previous placement.
        adPlacement = data.Placement;
    }

    protected override void Refuse(PopupWindowData data) => Log.Error("PopupWindowData is not BonusWindowData");

    private static void ShowItem(MaterialDisplayPanel panel, IListItemDisplayable item)
    {
        panel.Init(item, -1, RarityType.Common);
        panel.ShowItemStarsBasedOnRarity(item.Rarity);
    }
}
