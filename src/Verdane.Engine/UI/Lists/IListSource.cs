namespace Verdane.Engine.UI;

/// <summary>The rows behind a <see cref="RecyclingList"/>.</summary>
public interface IListSource
{
    int GetItemCount();

    /// <summary>Makes a cell, which may have shown another item, show this one.</summary>
    void SetCell(IListCell cell, int index);
}
