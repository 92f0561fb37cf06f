namespace Verdane.Protocol;

/// <summary>Some messages that go to the relay together, and what has become of them.</summary>
public sealed class Parcel
{
    /// <summary>Whether the relay has said that it has them, and all that was sent before.</summary>
    internal bool HasArrived { get; set; }

    /// <summary>By the clock of the line, or null while they wait.</summary>
    internal TimeSpan? SentAt { get; set; }

    /// <summary>What it took when they were sent. A silent line seems to take longer and longer.</summary>
    internal TimeSpan RoundTrip { get; set; }

    /// <summary>How many of its packets the relay has yet to say that it has.</summary>
    internal int Unacknowledged { get; set; }
}
