namespace Verdane.Game.Player;

/// <summary>Names what its zone offers, for as long as the player stands in it.</summary>
public sealed class InteractionPrompt : Component
{
    [Wired] internal InteractController zone;
    [Wired] internal PointerTargetHighlighter highlighter;

    protected override void OnEnable()
    {
        zone.OnInteracterEnter += Show;
        zone.OnIInteracterLeave += Hide;
    }

    protected override void OnDisable()
    {
        zone.OnInteracterEnter -= Show;
        zone.OnIInteracterLeave -= Hide;
        highlighter.OnHoverExit();
    }

    private void Show(IInteracter player) => highlighter.OnHoverEnter(canInteract: true);

    private void Hide(IInteracter player) => highlighter.OnHoverExit();
}
