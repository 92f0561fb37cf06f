/*
 * Carries the texts, the price and the choice of buttons for a sale. The window copies what it
 * needs when it is shown, so a later change leaves an open one as it was.
 */
namespace Verdane.Game.UI;

/// <summary>An offer for an item.</summary>
public sealed class SellWindowData(
    string itemName, int currencyToReceive, string categoryName, Sprite? itemIcon = null, bool disableCancel = false)
    : PopupWindowData(PopupType.Sell)
{
    public string ItemName { get; set; } = itemName;

    public string CategoryName { get; set; } = categoryName;

    public Sprite? ItemIcon { get; set; } = itemIcon;

    public int CurrencyToReceive { get; set; } = currencyToReceive;

    public bool DisableCancel { get; set; } = disableCancel;
}
