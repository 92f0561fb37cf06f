namespace Verdane.Game.Save;

/// <summary>An item as it travels between players.</summary>
public record struct NetworkItemData(int Id, int Amount, RarityType Rarity)
{
    /// <summary>More than anybody has of what is stacked.</summary>
    private const int LargestStack = 100_000;

    /// <summary>What is not stacked gets a record for each unit, and a backpack holds no more.</summary>
    private const int MostSingly = 250;

    public NetworkItemData(ItemSaveData item) : this(item, item.Amount)
    {
    }

    public NetworkItemData(ItemSaveData item, int amount) : this(item.Id, amount, item.Rarity)
    {
    }

    /// <summary>As a backpack can take it. Another player's game may claim any amount, and a rarity that does not exist.</summary>
    public readonly NetworkItemData MadePlausible(Item item) => this with
    {
        Amount = Math.Clamp(Amount, 1, item.Stackable ? LargestStack : MostSingly),
        Rarity = Enum.IsDefined(Rarity) ? Rarity : item.Rarity,
    };
}
