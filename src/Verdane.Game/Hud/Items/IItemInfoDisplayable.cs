namespace Verdane.Game.Hud;

/// <summary>A world object that can describe itself on an info panel.</summary>
public interface IItemInfoDisplayable
{
    IInGameItemDisplayable? GetInfo();
}
