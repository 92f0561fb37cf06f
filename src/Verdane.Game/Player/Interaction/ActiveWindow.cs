namespace Verdane.Game.Player;

/// <summary>How an interactable keeps track of the window that it has opened.</summary>
internal static class ActiveWindow
{
    /// <summary>Listens for the closing of the next window in place of the active one, and announces the change.</summary>
    public static void Change(
        ref ComponentLifecycleEvents? active,
        ComponentLifecycleEvents? next,
        Action<ComponentLifecycleEvents> onClosed,
        Action<ComponentLifecycleEvents?, ComponentLifecycleEvents?>? onChanged)
    {
        if (active == next)
            return;

        var previous = active;
        previous?.OnDisableEvent -= onClosed;
        active = next;
        next?.OnDisableEvent += onClosed;
        onChanged?.Invoke(previous, next);
    }
}
