namespace Verdane.Game.Items;

/// <summary>Reaches the item cells that a list has in view.</summary>
public static class ItemCellLists
{
    public static ItemCell? CellAt(this RecyclingList list, int index) =>
        list.Cells.OfType<ItemCell>().FirstOrDefault(cell => cell.Index == index);

    /// <summary>Gives the selection mark to one cell and takes it from the rest.</summary>
    public static void MarkOnly(this RecyclingList list, int index)
    {
        foreach (var cell in list.Cells.OfType<ItemCell>())
            cell.ManualSelect(cell.Index == index);
    }

    /// <summary>Cells are bound again and again, and must still call their listener only once.</summary>
    public static void ListenToClick(this ItemCell cell, Action<int> listener)
    {
        cell.OnClick -= listener;
        cell.OnClick += listener;
    }

    /// <inheritdoc cref="ListenToClick"/>
    public static void ListenToHover(this ItemCell cell, Action<int> listener)
    {
        cell.OnHover -= listener;
        cell.OnHover += listener;
    }
}
