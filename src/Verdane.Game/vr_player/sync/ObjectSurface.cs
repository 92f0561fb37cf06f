namespace Verdane.Game.VrPlayer;

/// <summary>Says what something is made of, for whoever hears a hand close on it.</summary>
public sealed class ObjectSurface : Component
{
    public SurfaceType SurfaceType { get; init; }
}
