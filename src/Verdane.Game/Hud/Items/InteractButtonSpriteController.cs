namespace Verdane.Game.Hud;

/// <summary>Gives the on-screen interact button the picture of what it would do.</summary>
public sealed class InteractButtonSpriteController : Component
{
    [Wired] internal Image interactButton;
    internal List<InteractionIconByType> iconsList = [];

    public void SetButtonSprite(InteractionType interactionType)
    {
        if (iconsList.Find(entry => entry.Type == interactionType) is { } found)
            interactButton.Sprite = found.Image;
    }

    public sealed record InteractionIconByType(Sprite Image, InteractionType Type);
}
