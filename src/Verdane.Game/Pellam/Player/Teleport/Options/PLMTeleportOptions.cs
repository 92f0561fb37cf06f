namespace Verdane.Game.Pellam;

/// <summary>What happens to a held thing when the player teleports.</summary>
public sealed class PLMTeleportOptions : Component
{
    public BeforeTeleportOptions BeforeTeleportOption { get; set; }

    public AfterTeleportOptions AfterTeleportOption { get; set; }

    /// <summary>Stands for the thing in place of its own colliders.</summary>
    public BoxCollider? CustomBoundingBox { get; set; }
}
