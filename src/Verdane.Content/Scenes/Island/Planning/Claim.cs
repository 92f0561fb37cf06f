namespace Verdane.Content.Scenes;

/// <summary>What a patch of ground has been taken for.</summary>
[Flags]
internal enum Claim : byte
{
    None = 0,

    /// <summary>No further scenery is strewn here.</summary>
    Used = 1,

    /// <summary>Something blocks the way.</summary>
    Solid = 2,

    /// <summary>An anchor, a room or a paved road: not offered as a clear spot.</summary>
    Kept = 4,

    /// <summary>Low plants may grow here, but no trees or rocks.</summary>
    Open = 8,

    /// <summary>Paved or trodden: things may be dropped here, but nothing grows.</summary>
    Barren = 16,

    /// <summary>Something that can be walked through, but hides the ground: a bush, or what the game has put here.</summary>
    Covered = 32,
}
