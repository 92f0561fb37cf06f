using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>
/// Bounds how many calls of each player run here, and for how long, far above what play takes. Without a bound, whoever floods a player
/// would freeze their game. Some calls are also answered to the whole room, and the relay would throw out the one who answers.
/// </summary>
internal sealed class CallQuota
{
    private const double PerSecond = 500;

    /// <summary>As many may have come together while this game or its line was stuck.</summary>
    private const double AtOnce = 2500;

    /// <summary>The machine may have stalled in the middle of a call, and those that came with it have to run all the same.</summary>
    private const double MostForOne = AtOnce / 10;

    /// <summary>What takes longer counts for several calls.</summary>
    private static readonly TimeSpan UsualTime = TimeSpan.FromMilliseconds(0.2);

    private readonly Dictionary<PlayerId, (Allowance Calls, float Since)> callers = [];

    public bool MayCall(PlayerId caller)
    {
        var now = Time.UnscaledNow;
        if (!callers.TryGetValue(caller, out var known))
            known = (new Allowance(PerSecond, AtOnce), now);
        known.Calls.Refill(TimeSpan.FromSeconds(now - known.Since));
        callers[caller] = known with { Since = now };
        return known.Calls.CanSpend(1);
    }

    public void Charge(PlayerId caller, TimeSpan taken) =>
        callers[caller].Calls.Charge(Math.Clamp(taken / UsualTime, 1, MostForOne));
}
