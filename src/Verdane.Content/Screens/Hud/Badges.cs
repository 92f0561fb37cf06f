namespace Verdane.Content.Screens;

/// <summary>The red counters of unseen things.</summary>
internal static class Badges
{
    /// <summary>The widget's place in the tree of badges, made with its dot on first asking.</summary>
    public static NotificationNode On(Component widget, NotificationNode? parent)
    {
        var node = widget.Get<NotificationNode>() ?? widget.Object.Add(new NotificationNode { notificationDot = Dot(widget) });
        node.SetParentNode(parent ?? node.parentNode);
        return node;
    }

    /// <summary>A dot without a number, for a sum of things too different to count together.</summary>
    public static NotificationNode Plain(Component widget, float margin = 0)
    {
        var node = On(widget, null);
        node.notificationDot!.Sized(12).Docked(Dock.TopRight, margin).nodeText!.Hidden();
        return node;
    }

    private static NotificationViewDot Dot(Component widget)
    {
        var dot = Ui.Badge().Hidden().Part(out Label count);
        widget.Holding(dot);
        return dot.Object.Add(new NotificationViewDot { nodeText = count });
    }
}
