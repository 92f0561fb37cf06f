namespace Verdane.Game.Hud;

/// <summary>A place in the menus that counts unseen things. What is added to a node is added to every node above it.</summary>
public class NotificationNode : Component
{
    internal NotificationViewDot? notificationDot;
    internal NotificationNode? parentNode;

    /// <summary>What was added here and below, and is not yet claimed.</summary>
    public int Count { get; private set; }

    /// <summary>True while the node has amounts of its own.</summary>
    public bool IsLeafNotification { get; set; }

    public void SetParentNode(NotificationNode? parent) => parentNode = parent;

    public void SetNotification(int amount)
    {
        IsLeafNotification = true;
        SignalChildNotification(amount);
    }

    public void ClaimNotification(int amount)
    {
        if (!IsLeafNotification)
            return;
        ClaimChildNotification(amount);
        IsLeafNotification = Count > 0;
    }

    public void ClaimAll() => ClaimChildNotification(Count);

    public void ClaimIfLeaf() => ClaimNotification(1);

    public void SignalChildNotification(int amount)
    {
        if (amount <= 0)
            return;
        Count += amount;
        notificationDot?.AddNotification(amount);
        parentNode?.SignalChildNotification(amount);
    }

    /// <summary>Never takes more than the node holds, so a claim too many cannot eat a sibling's count.</summary>
    public void ClaimChildNotification(int amount)
    {
        var taken = Math.Min(amount, Count);
        if (taken <= 0)
            return;
        Count -= taken;
        notificationDot?.RemoveNotification(taken);
        parentNode?.ClaimChildNotification(taken);
    }
}
