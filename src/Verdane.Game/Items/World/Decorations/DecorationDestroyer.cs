namespace Verdane.Game.Items;

/// <summary>Returns a decoration to its pool, at once or after a delay.</summary>
public sealed class DecorationDestroyer : Component, IDestroyableObject
{
    internal float timeToDestroy = 5;

    public event Action<IDestroyableObject>? OnItemDestroyEvent;

    public void StartDestroyDelayed() => CallAfter(timeToDestroy, DestroyItem);

    public void DestroyItem()
    {
        CancelCalls();
        OnItemDestroyEvent?.Invoke(this);
        PrefabPoolController.Current?.DestroyPoolElement(Object);
    }
}
