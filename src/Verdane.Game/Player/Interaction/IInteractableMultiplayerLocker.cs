namespace Verdane.Game.Player;

/// <summary>Keeps a player out of something that another is using.</summary>
public interface IInteractableMultiplayerLocker
{
    bool CanBeInteracted();
}
