namespace Verdane.Content.Screens;

/// <summary>Marks of unseen things: a red count of what waits for the player to act, and a plain dot for news.</summary>
internal static class Badges
{
    /// <summary>The widget's place in the tree of badges, made with its dot on first asking.</summary>
    public static NotificationNode On(Component widget, NotificationNode? parent)
    {
        var node = widget.Get<NotificationNode>() ?? widget.Object.Add(new NotificationNode { notificationDot = Dot(widget) });
        node.SetParentNode(parent ?? node.parentNode);
        return node;
    }

    /// <summary>A dot without a number, which stands for news to look at, or for things too different to count together.</summary>
    public static NotificationNode Plain(Component widget, NotificationNode? parent = null, float margin = 0)
    {
        var node = On(widget, parent);
        var dot = node.notificationDot!.Sized(10).Docked(Dock.TopRight, margin);
        dot.Require<Image>().Color = Theme.Accent;
        dot.nodeText!.Hidden();
        return node;
    }

    /// <summary>Sets a tab's dot against its icon; the tab's own corner could as well be the next one's.</summary>
    public static NotificationNode AtIcon(this NotificationNode node)
    {
        node.notificationDot!.Docked(Dock.Top, 2).Shifted(18, 0);
        return node;
    }

    private static NotificationViewDot Dot(Component widget)
    {
        var dot = Ui.Badge().Hidden().Part(out Label count);
        widget.Holding(dot);
        return dot.Object.Add(new NotificationViewDot { nodeText = count });
    }
}
