namespace Verdane.Game.Items;

/// <summary>The order of list entries: by id, and the rarer first among equals.</summary>
public static class ListEntryOrder
{
    public static IComparer<IListItemDisplayable> Comparer { get; } = Comparer<IListItemDisplayable>.Create(Compare);

    public static int Compare(IListItemDisplayable entry, IListItemDisplayable? other)
    {
        if (other is null)
            return 1;

        return entry.Id == other.Id ? ((int)other.Rarity).CompareTo((int)entry.Rarity) : entry.Id.CompareTo(other.Id);
    }
}
