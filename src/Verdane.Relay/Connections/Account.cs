using System.Diagnostics;

namespace Verdane.Relay;

/// <summary>Pays for what one home has the relay do. There is one for each room that the home is in, and one for all else.</summary>
/// <param name="shared">What all the homes of a neighbourhood have together, if one customer may have them all.</param>
internal sealed class Account(double perSecond, double burst, Account? shared = null)
{
    /// <summary>What had been spent at <see cref="countedAt"/>. The last message may have cost more than there was.</summary>
    private double spent;
    private long countedAt;

    public Account? Shared { get; } = shared;

    public bool CanPay => Left > 0 && Shared is not { CanPay: false };

    /// <summary>Whether the home will soon have to wait.</summary>
    public bool IsStrained => Left < burst / 4 || Shared is { IsStrained: true };

    public bool IsUntouched => Left >= burst;

    private double Left => burst - Math.Max(0, spent - perSecond * Stopwatch.GetElapsedTime(countedAt).TotalSeconds);

    public void Charge(double cost)
    {
        spent = burst - Left + cost;
        countedAt = Stopwatch.GetTimestamp();
        Shared?.Charge(cost);
    }
}
