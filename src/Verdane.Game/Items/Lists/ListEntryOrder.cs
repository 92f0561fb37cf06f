namespace Verdane.Game.Items;

/// <summary>The order of list entries: by id, and the rarer first among equals.</summary>
public static class ListEntryOrder
{
    public static IComparer<IListItemDisplayable> Comparer { get; } = Comparer<IListItemDisplayable>.Create(IListItemDisplayable.Compare);
}
