namespace Verdane.Game.Save;

/// <summary>An item as it travels between players.</summary>
public record struct NetworkItemData(int Id, int Amount, RarityType Rarity)
{
    public NetworkItemData(ItemSaveData item) : this(item, item.Amount)
    {
    }

    public NetworkItemData(ItemSaveData item, int amount) : this(item.Id, amount, item.Rarity)
    {
    }
}
