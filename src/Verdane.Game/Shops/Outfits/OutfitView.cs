/*
 * Shows one outfit with the button that fits its status: buy, equip or take off. OutfitsShopView
 * works out the price and status and passes them to ShowOutfit, and calls Disable when nothing is
 * selected. A null status matches none of the comparisons, so the name stays and the buttons and
 * price are hidden.
 */
namespace Verdane.Game.Shops;

/// <summary>The detail panel of the outfits view.</summary>
public sealed class OutfitView : Component
{
    [Wired] internal Label costText;
    [Wired] internal Label itemName;
    [Wired] internal SceneObject costHolder;
    [Wired] internal Button buyButton;
    [Wired] internal Label refusalText;
    [Wired] internal SceneObject equipButton;
    [Wired] internal SceneObject unequipButton;
    [Wired] internal SceneObject mainUI;
    internal Image? icon;

    /// <param name="status">Nothing when there is nothing to do with it.</param>
    public void ShowOutfit(Outfit item, int price, ItemStatus? status)
    {
        mainUI.SetActive(true);
        costText.Text = $"{price}";
        itemName.Text = item.GetName();
        icon?.Sprite = item.GetIcon();

        equipButton.SetActive(status == ItemStatus.NotEquipped);
        unequipButton.SetActive(status == ItemStatus.Equipped);
        costHolder.SetActive(status == ItemStatus.NotOwned);
        buyButton.Object.SetActive(status == ItemStatus.NotOwned);
        // Passes null for an outfit that is not up for sale, so that no complaint about its price
        // is made.
        buyButton.Offer(refusalText, status == ItemStatus.NotOwned ? Refusals.ForPrice(price) : null);
    }

    public void Disable() => mainUI.SetActive(false);
}
