namespace Verdane.Game.Pellam;

public enum BeforeTeleportOptions
{
    None = 0,

    /// <summary>Nobody who holds the thing can teleport.</summary>
    PreventsTeleport = 1,

    /// <summary>The thing is dropped and stays behind.</summary>
    DropsGrabbable = 2,
}
