namespace Verdane.Game.UI;

/// <summary>A tab of a list. Categories are told apart by identity, never by name.</summary>
public class CategoryData(string categoryName = "")
{
    internal string categoryName = categoryName;
    internal NotificationNode? notificationNode;

    /// <summary>The text key of the tab's caption.</summary>
    public string CategoryName => categoryName;

    public NotificationNode? NotificationNode => notificationNode;
}
