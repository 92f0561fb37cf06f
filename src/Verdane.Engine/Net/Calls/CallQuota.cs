using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>
/// Bounds how many calls of each player run here, far above what play takes. Some are answered to the whole room: without a bound, whoever
/// floods a player with them would have the relay throw out that player, as the one who floods the others.
/// </summary>
internal sealed class CallQuota
{
    private const double PerSecond = 500;

    /// <summary>As many may have come together while this game or its line was stuck.</summary>
    private const double AtOnce = 2500;

    private readonly Dictionary<PlayerId, (Allowance Calls, float Since)> callers = [];

    public bool TryTake(PlayerId caller)
    {
        var now = Time.UnscaledNow;
        if (!callers.TryGetValue(caller, out var known))
            known = (new Allowance(PerSecond, AtOnce), now);
        known.Calls.Refill(TimeSpan.FromSeconds(now - known.Since));
        callers[caller] = known with { Since = now };
        return known.Calls.TrySpend(1);
    }
}
