namespace Verdane.Relay.Tests;

/// <summary>How much a hostile connection says.</summary>
internal enum Pace
{
    /// <summary>It neither says nor reads anything more once it has come.</summary>
    Dead,

    /// <summary>It says nothing, and reads so rarely that it is only just not thrown out. The first of its home is greedy.</summary>
    Slow,

    /// <summary>It says nothing and acknowledges nothing, but keeps its connection. The first of its home is greedy.</summary>
    Deaf,

    /// <summary>What it has to say, forty times a second.</summary>
    Calm,

    /// <summary>All that the relay allows.</summary>
    Greedy,

    /// <summary>More than that, until it is thrown out.</summary>
    Unbound,
}
