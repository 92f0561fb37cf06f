/*
 * Compares, on every frame, what the visitor's input would do with what the zone offers, and turns
 * the highlighter on or off when the answer changes. The zone's enter and leave events supply the
 * visitor, while the static shown field lets IsAnyShown answer for all prompts at once.
 */
namespace Verdane.Game.Player;

/// <summary>Names what its zone offers, for as long as the interact input would do it.</summary>
public sealed class InteractionPrompt : Component
{
    private static InteractionPrompt? shown;

    [Wired] internal InteractController zone;
    [Wired] internal PointerTargetHighlighter highlighter;

    private PlayerInteracter? visitor;
    private bool isShown;

    /// <summary>Whether the local player is offered what any such zone does.</summary>
    public static bool IsAnyShown => shown.Exists();

    protected override void OnEnable()
    {
        zone.OnInteracterEnter += Enter;
        zone.OnIInteracterLeave += Leave;
    }

    protected override void OnFrame()
    {
        // The zone offers one of its own instance methods, so the delegate's Target is the zone
        // itself.
        var isOffered = visitor is { IsOutbid: false } player && player.Offer?.Target == zone;
        if (isOffered == isShown)
            return;
        if (isOffered)
            Show();
        else
            Hide();
    }

    protected override void OnDisable()
    {
        zone.OnInteracterEnter -= Enter;
        zone.OnIInteracterLeave -= Leave;
        visitor = null;
        Hide();
    }

    private void Enter(IInteracter player) => visitor = player as PlayerInteracter;

    private void Leave(IInteracter player) => visitor = null;

    private void Show()
    {
        isShown = true;
        shown = this;
        highlighter.OnHoverEnter(canInteract: true);
    }

    private void Hide()
    {
        isShown = false;
        // Another prompt may have been shown since, and its claim must outlast this one's hiding.
        if (shown == this)
            shown = null;
        highlighter.OnHoverExit();
    }
}
