namespace Verdane.Game.Items;

/// <summary>What a cell of a list shows of its entry.</summary>
public interface IListItemDisplayable : IComparable<IListItemDisplayable>
{
    int Id { get; }

    RarityType Rarity { get; }

    string GetName();

    string GetDescription();

    Sprite? GetImage();

    Sprite? GetIcon();

    int IComparable<IListItemDisplayable>.CompareTo(IListItemDisplayable? other) => Compare(this, other);

    /// <summary>The order of lists: by id, and the rarer first among equal ids.</summary>
    static int Compare(IListItemDisplayable entry, IListItemDisplayable? other)
    {
        if (other is null)
            return 1;
        return entry.Id == other.Id ? ((int)other.Rarity).CompareTo((int)entry.Rarity) : entry.Id.CompareTo(other.Id);
    }
}
