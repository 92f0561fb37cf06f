namespace Verdane.Game.Foundation;

/// <summary>Knows how to show and hide an object that a <see cref="Pooler"/> or <see cref="PoolWrapper"/> hands out.</summary>
public abstract class PoolObject : Component
{
    public abstract void Init();

    public abstract void Activate();

    public abstract void Deactivate(SceneObject? container);

    protected static void SetEnabled<T>(List<T> components, bool enabled) where T : Component
    {
        foreach (var component in components)
        {
            if (component.Exists())
                component.Enabled = enabled;
        }
    }
}
