namespace Verdane.Game.UI;

/// <summary>The player's answer to a popup.</summary>
public enum PopupResult
{
    Ok = 0,
    Accept = 1,
    Cancel = 2,
    Skip = 3,
}
