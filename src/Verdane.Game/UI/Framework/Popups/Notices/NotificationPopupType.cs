namespace Verdane.Game.UI;

/// <summary>Whether a notice stays until it is hidden, or goes by itself.</summary>
public enum NotificationPopupType
{
    Infinit = 0,
    Temporal = 1,
}
