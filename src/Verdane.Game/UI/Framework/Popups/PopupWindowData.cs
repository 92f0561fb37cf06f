namespace Verdane.Game.UI;

/// <summary>A request for a popup. A window that needs to be told more has a subclass of its own.</summary>
public class PopupWindowData(PopupType type = default)
{
    public virtual PopupType Type { get; set; } = type;
}
