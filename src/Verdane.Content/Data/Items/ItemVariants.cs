namespace Verdane.Content.Data;

internal static class ItemVariants
{
    /// <summary>Adds to what the item's kind has put on its template.</summary>
    public static Item With(this Item item, Action<SceneObject> addition)
    {
        item.itemPrefab = item.itemPrefab.Variant(item.AssetName, addition);
        return item;
    }

    /// <summary>Only for what a recipe makes one at a time: otherwise one piece would give back the ingredients of several.</summary>
    public static Item Dismantlable(this Item item)
    {
        item.attributes |= ItemAttribute.Dismantable;
        return item;
    }

    /// <summary>
    /// For what a quest gives anew whenever it is gone. It brings nothing, or whoever sells it, shares it out or hoards it would never run out.
    /// </summary>
    public static Item Replaceable(this Item item)
    {
        item.isSellable = false;
        return item;
    }
}
