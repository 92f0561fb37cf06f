namespace Verdane.Protocol;

/// <summary>When something that was written for the relay has left.</summary>
public sealed class Departure
{
    /// <summary>A time stamp of the stopwatch, or null while it waits.</summary>
    public long? At { get; internal set; }
}
