namespace Verdane.Game.Foundation;

/// <summary>Something for an event to call when its object is done with.</summary>
public sealed class GameObjectUtils : Component
{
    public void Destroy() => Object.Destroy();
}
