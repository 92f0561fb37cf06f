namespace Verdane.Relay.Tests;

/// <summary>What honest players felt of a siege.</summary>
/// <param name="Lateness">By how many seconds somebody was heard later than on a relay that nobody attacks.</param>
/// <param name="Megabytes">How much the relay's memory has grown at the most.</param>
/// <param name="MegabytesSent">How much it has sent to a hostile home in a second, on average.</param>
/// <param name="Faults">Who was thrown out or has lost something, and the relay's own exceptions.</param>
internal sealed record SiegeReport(double Lateness, double Megabytes, double MegabytesSent, IReadOnlyList<string> Faults);
