namespace Verdane.Game.VrPlayer;

/// <summary>Ground, or whatever else its collider is, that a <see cref="TeleportRay"/> can choose.</summary>
public sealed class TeleportationArea : Component
{
    /// <summary>Whoever may teleport here.</summary>
    public TeleportationProvider? TeleportationProvider { get; set; }
}
