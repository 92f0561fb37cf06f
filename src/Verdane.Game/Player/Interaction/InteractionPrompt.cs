namespace Verdane.Game.Player;

/// <summary>Names what its zone offers, for as long as the player stands in it.</summary>
public sealed class InteractionPrompt : Component
{
    private static InteractionPrompt? shown;

    [Wired] internal InteractController zone;
    [Wired] internal PointerTargetHighlighter highlighter;

    /// <summary>Whether the local player stands in any such zone.</summary>
    public static bool IsAnyShown => shown.Exists();

    protected override void OnEnable()
    {
        zone.OnInteracterEnter += Show;
        zone.OnIInteracterLeave += Hide;
    }

    protected override void OnDisable()
    {
        zone.OnInteracterEnter -= Show;
        zone.OnIInteracterLeave -= Hide;
        Hide();
    }

    private void Show(IInteracter player)
    {
        shown = this;
        highlighter.OnHoverEnter(canInteract: true);
    }

    private void Hide(IInteracter player) => Hide();

    private void Hide()
    {
        if (shown == this)
            shown = null;
        highlighter.OnHoverExit();
    }
}
