namespace Verdane.Engine.Scenes;

/// <summary>Lets a system skip what stands still. See <see cref="Transform.Watch"/>.</summary>
public interface ITransformWatcher
{
    /// <summary>
    /// The world pose went stale. It is not reported again until someone has read it. Only take note here:
    /// the rest of the hierarchy is still being marked.
    /// </summary>
    void TransformMoved();
}
