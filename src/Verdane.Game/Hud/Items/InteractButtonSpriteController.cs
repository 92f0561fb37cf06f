namespace Verdane.Game.Hud;

/// <summary>Gives the on-screen interact button the picture of what it would do.</summary>
public sealed class InteractButtonSpriteController : Component
{
    [Wired] internal Image interactButton;
    internal List<InteractionIconByType> iconsList = [];

    private Sprite? offered;
    private Sprite? targeted;

    public void SetButtonSprite(InteractionType interactionType)
    {
        if (iconsList.Find(entry => entry.Type == interactionType) is not { } found)
            return;
        offered = found.Image;
        Refresh();
    }

    /// <summary>A target takes the button from what the places nearby offer, until it is gone.</summary>
    public void SetTargetSprite(Sprite? icon)
    {
        targeted = icon;
        Refresh();
    }

    private void Refresh()
    {
        if ((targeted ?? offered) is { } icon)
            interactButton.Sprite = icon;
    }

    public sealed record InteractionIconByType(Sprite Image, InteractionType Type);
}
