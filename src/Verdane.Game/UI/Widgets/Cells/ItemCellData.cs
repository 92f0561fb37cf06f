namespace Verdane.Game.UI;

/// <summary>What an <see cref="ItemCell"/> is to show.</summary>
public sealed class ItemCellData
{
    public ItemCellData(Item item, int index = -1, int amount = -1) => (Item, Index, Amount) = (item, index, amount);

    /// <summary>For a thing that is no item, or whose rarity is not the item's own.</summary>
    public ItemCellData(int index, Sprite? icon, RarityType rarity) => (Index, Icon, Rarity) = (index, icon, rarity);

    public Item? Item { get; set; }

    /// <summary>Hidden when negative.</summary>
    public int Amount { get; set; } = -1;

    /// <summary>-1 leaves the cell's own index alone.</summary>
    public int Index { get; set; }

    public bool IsCheckmarked { get; set; }

    public bool IsEquipped { get; set; }

    /// <summary>Shows what is left of the item, in percent, in place of the amount.</summary>
    public bool HasUseQuantity { get; set; }

    public Sprite? Icon { get; set; }

    public RarityType Rarity { get; set; } = RarityType.Undefined;
}
