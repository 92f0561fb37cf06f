namespace Verdane.Game.Hud;

/// <summary>For badges whose count is worked out afresh instead of being kept by adding and claiming.</summary>
public static class BadgeCounts
{
    public static void ChangeCount(this NotificationNode node, ref int shown, int count)
    {
        if (count > shown)
            node.SetNotification(count - shown);
        else if (count < shown)
            node.ClaimNotification(shown - count);

        shown = count;
    }
}
