namespace Verdane.Game.Items;

/// <summary>A set of item types that other assets can name.</summary>
public sealed class ItemTypesCollection : DataAsset
{
    internal List<ItemType> itemTypes = [];

    public List<ItemType> ItemTypes => itemTypes;
}
