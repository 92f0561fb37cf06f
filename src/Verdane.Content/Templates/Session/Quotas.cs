using Verdane.Protocol;

namespace Verdane.Content.Templates;

/// <summary>How many of each networked kind of thing play makes.</summary>
internal static class Quotas
{
    public static readonly ObjectQuota Players = new(Kind: 1, Each: 1);

    /// <summary>A mark stays in the room for as long as it takes the relay to hear that it is gone, and the next one may be there by then.</summary>
    public static readonly ObjectQuota Marks = new(Kind: 2, Each: 2);
    public static readonly ObjectQuota DroppedItems = new(Kind: 3, Each: 48, Left: 480);
    public static readonly ObjectQuota Enemies = new(Kind: 4, Each: 80, EachPerPlayer: 12, Left: 400);
    public static readonly ObjectQuota Chests = new(Kind: 5, Each: 100, Left: 200);
    public static readonly ObjectQuota HordeTargets = new(Kind: 6, Each: 8);
}
