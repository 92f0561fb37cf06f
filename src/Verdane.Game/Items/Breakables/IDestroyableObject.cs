namespace Verdane.Game.Items;

/// <summary>A thing in the world that knows how to remove itself.</summary>
public interface IDestroyableObject
{
    event Action<IDestroyableObject>? OnItemDestroyEvent;

    void DestroyItem();
}
