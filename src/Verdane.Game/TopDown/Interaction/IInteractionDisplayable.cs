namespace Verdane.Game.TopDown;

/// <summary>Gives a target its picture on the interact button.</summary>
public interface IInteractionDisplayable
{
    Sprite? GetInteractionIcon();
}
