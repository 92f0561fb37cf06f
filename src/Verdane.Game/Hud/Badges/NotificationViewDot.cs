namespace Verdane.Game.Hud;

/// <summary>The dot that shows a badge's count, hidden at zero.</summary>
public sealed class NotificationViewDot : Component
{
    internal Label? nodeText;

    /// <summary>Shown in place of the count; such a dot hides at the first claim.</summary>
    internal string customNodeText = "";

    internal int notificationCount;

    private bool HasCustomText => !string.IsNullOrWhiteSpace(customNodeText);

    public void AddNotification(int amount)
    {
        notificationCount += amount;
        Show(notificationCount > 0, HasCustomText ? customNodeText : notificationCount.ToString());
    }

    public void RemoveNotification(int amount)
    {
        notificationCount = Math.Max(0, notificationCount - amount);
        Show(notificationCount > 0 && !HasCustomText, notificationCount.ToString());
    }

    protected override void OnCreate() => Object.SetActive(notificationCount > 0);

    private void Show(bool isShown, string text)
    {
        Object.SetActive(isShown);
        if (nodeText is null)
            Log.Error("nodeText is null", this);
        else
            nodeText.Text = text;
    }
}
