namespace Verdane.Engine.Scenes;

/// <summary>Something that can be destroyed while references to it remain. Test it with <see cref="Existence.Exists"/>.</summary>
public interface IDestructible
{
    bool IsDestroyed { get; }
}
