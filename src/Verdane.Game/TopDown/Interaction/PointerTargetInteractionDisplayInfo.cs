namespace Verdane.Game.TopDown;

/// <summary>A fixed picture for the interact button.</summary>
public sealed class PointerTargetInteractionDisplayInfo : Component, IInteractionDisplayable
{
    internal Sprite? interactionIcon;

    public Sprite? GetInteractionIcon() => interactionIcon;
}
