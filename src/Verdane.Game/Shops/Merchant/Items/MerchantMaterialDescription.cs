namespace Verdane.Game.Shops;

/// <summary>Describes an item that the merchant buys or sells, with its price and the button to trade it.</summary>
public sealed class MerchantMaterialDescription : Component
{
    [Wired] internal ItemDescriptionView materialDescription;
    [Wired] internal Label costText;
    [Wired] internal Label ownedText;
    [Wired] internal Label refusalText;
    [Wired] internal Button tradeButton;

    /// <summary>Tells where an improvement is fitted, which is not where it is bought.</summary>
    [Wired] internal SceneObject improvementNote;

    public void ShowItem(IListItemDisplayable item, int price, bool isBuy)
    {
        var backpack = BackpackController.Instance;
        Object.SetActive(true);
        materialDescription.ShowItem(item);
        improvementNote.SetActive(item is Item { Type: ItemType.Improvement });
        costText.Text = $"{price}";
        ownedText.Text = $"{backpack.GetAmountOfItem(item.Id)}";
        tradeButton.Offer(refusalText, isBuy ? RefusalOf(item as Item, price) : null, (item as Item)?.LevelRequirement);
    }

    public void WriteDefaults()
    {
        (costText.Text, ownedText.Text) = ("", "");
        materialDescription.ShowItem(null);
        Object.SetActive(false);
    }

    private static string? RefusalOf(Item? item, int price) =>
        item?.LevelRequirement > PlayerSaveController.CurrentPlayerSave.Level ? Refusals.NeedsLevel
        : item is not null && !BackpackController.Instance.CanFitItem(item) ? Refusals.BackpackFull
        : Refusals.ForPrice(price);
}
