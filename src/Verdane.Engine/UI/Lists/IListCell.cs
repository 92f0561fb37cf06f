namespace Verdane.Engine.UI;

/// <summary>A component on the root of a <see cref="RecyclingList"/>'s cell template.</summary>
public interface IListCell
{
    /// <summary>The item it shows. The list writes it before asking its source to fill the cell.</summary>
    int Index { get; set; }
}
