namespace Verdane.Protocol;

/// <summary>What becomes of a spawned object when the player with authority over it leaves the room.</summary>
public enum Succession : byte
{
    Despawn,

    /// <summary>The object stays, with no authority until someone requests it.</summary>
    Nobody,

    /// <summary>The object stays, and the master gets authority.</summary>
    Master,

    /// <summary>The object despawns, and nobody can take it from its player before that either.</summary>
    Never,
}
