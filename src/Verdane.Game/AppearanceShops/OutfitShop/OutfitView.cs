/*
 * Fills the panel for one outfit and shows the controls that fit its state in the current save:
 * equip, unequip, or the price with the buy button. The state is read only when ShowOutfit runs,
 * so it has to be called again after a purchase or a change of dress.
 */
namespace Verdane.Game.AppearanceShops;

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

    public void ShowOutfit(Outfit item, int price, bool isDefault)
    {
        mainUI.SetActive(true);
        costText.Text = $"{price}";
        itemName.Text = item.GetName();
        icon?.Sprite = item.GetIcon();

        // Null equals none of the statuses, so a default outfit shows neither price nor buttons.
        ItemStatus? status = isDefault ? null : UserSaveManager.CurrentPlayerSaveSlot.StatusOf(item);
        equipButton.SetActive(status == ItemStatus.NotEquipped);
        unequipButton.SetActive(status == ItemStatus.Equipped);
        costHolder.SetActive(status == ItemStatus.NotOwned);
        buyButton.Object.SetActive(status == ItemStatus.NotOwned);
        buyButton.Offer(refusalText, status == ItemStatus.NotOwned ? Refusals.ForPrice(price) : null);
    }

    public void Disable() => mainUI.SetActive(false);
}
