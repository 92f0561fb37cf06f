using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>What the players of one address have of the relay. It outlives their connections, so that coming back clears nothing.</summary>
internal sealed class Home
{
    /// <summary>Far more than a home full of players needs who have all lost their line.</summary>
    public const int ArrivalsPerSecond = 32;

    private const int BytesPerSecond = 1024 * 1024;

    /// <summary>Pays for what is not a room's: its lists, joining, voice and chat.</summary>
    public Account Account { get; } = new(BytesPerSecond, burst: BytesPerSecond);

    public Allowance Arrivals { get; } = new(ArrivalsPerSecond, burst: 4 * ArrivalsPerSecond);

    public int Connections { get; set; }

    public bool IsForgotten => Connections == 0 && Arrivals.IsUntouched && Account.IsUntouched;
}
