/*
 * Switches a pooled object and its listed components together, and on return can move it under the
 * pool's container.
 */
namespace Verdane.Game.Foundation;

/// <summary>Idles by switching its object and some components off.</summary>
public class PoolGameObjectWithComponents : PoolObject
{
    internal bool disabledInPool = true;
    internal List<Component> additionalComponents = [];
    internal bool returnToContainer = true;

    public override void Init() => SetActive(false);

    public override void Activate() => SetActive(true);

    public override void Deactivate(SceneObject? container)
    {
        // A destroyed copy can still be returned, and there is nothing left to switch or move.
        if (IsDestroyed)
            return;
        SetActive(false);
        if (returnToContainer && container.Exists())
            Object.SetParent(container);
    }

    protected virtual void SetActive(bool isActive)
    {
        // When disabledInPool is false the object stays active and just the listed components
        // change.
        if (disabledInPool)
            Object.SetActive(isActive);
        SetEnabled(additionalComponents, isActive);
    }
}
