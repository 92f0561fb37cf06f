namespace Verdane.Game.Foundation;

/// <summary>Says what an object is made of.</summary>
public sealed class ObjectSurface : Component
{
    public SurfaceType SurfaceType { get; init; }
}
