namespace Verdane.Game.Items;

/// <summary>A set of items that other assets can name.</summary>
public sealed class ItemsList : DataAsset
{
    internal List<Item> items = [];

    public List<Item> Items => items;
}
