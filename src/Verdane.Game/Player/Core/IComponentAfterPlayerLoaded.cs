namespace Verdane.Game.Player;

/// <summary>A part of the local player that waits for its equipped items.</summary>
public interface IComponentAfterPlayerLoaded
{
    void AfterPlayerLoaded();
}
