namespace Verdane.Engine.Net;

/// <summary>What has come to nothing in a room because it was too much. There can be thousands, so only the first of each kind is logged.</summary>
internal sealed class Excess
{
    private readonly HashSet<object> kinds = [];

    public int Count { get; private set; }

    /// <summary>Counts one more, and tells whether it is the first of its kind.</summary>
    public bool IsFirst(object kind)
    {
        Count++;
        return kinds.Add(kind);
    }
}
