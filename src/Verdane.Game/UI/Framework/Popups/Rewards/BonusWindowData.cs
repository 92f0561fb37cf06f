namespace Verdane.Game.UI;

/// <summary>A reward, and the gold that watching an advert adds to it.</summary>
public sealed class BonusWindowData(PopupType type, AdPlacement placement, IListItemDisplayable item, int goldReward, int extraGoldReward)
    : PopupWindowData(type)
{
    public AdPlacement Placement { get; set; } = placement;

    public IListItemDisplayable Item { get; set; } = item;

    public int GoldReward { get; set; } = goldReward;

    public int ExtraGoldReward { get; set; } = extraGoldReward;
}
