namespace Verdane.Game.Player;

/// <summary>A player that knows whether it is this peer's own.</summary>
public interface ILocalPlayer
{
    bool IsLocalPlayer { get; }
}
