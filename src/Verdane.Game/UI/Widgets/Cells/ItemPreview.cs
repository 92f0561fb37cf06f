/*
 * Shows an item's picture, name and rarity, and optionally its quantity. The longer overload
 * writes the quantity and leaves the rest to the shorter one, which does not touch the quantity
 * label.
 */
namespace Verdane.Game.UI;

/// <summary>An item with its name, and a star for each step of its rarity.</summary>
public sealed class ItemPreview : Component
{
    [Wired] internal Image itemImage;
    [Wired] internal Label itemName;
    [Wired] internal Label itemQuantity;
    internal List<SceneObject> itemStars = [];

    public void SetItemPreviewData(Sprite? image, string name, int quantity, RarityType itemRarity)
    {
        itemQuantity.Text = $"x{quantity}";
        SetItemPreviewData(image, name, itemRarity);
    }

    public void SetItemPreviewData(Sprite? image, string name, RarityType itemRarity)
    {
        itemImage.Sprite = image;
        itemName.Text = name;
        ShowItemStarsBasedOnRarity(itemRarity);
    }

    public void ShowItemStarsBasedOnRarity(RarityType itemRarity)
    {
        // Indexes start at 0, so a rarity whose number is 2 lights three stars, 0 to 2, and a
        // negative one lights none.
        foreach (var (index, star) in itemStars.Index())
            star.SetActive((int)itemRarity >= index);
    }
}
