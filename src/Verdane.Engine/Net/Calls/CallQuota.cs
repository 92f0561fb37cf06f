namespace Verdane.Engine.Net;

/// <summary>
/// Bounds how many calls of each player run here, far above what play takes. Some are answered to the whole room: without a bound, whoever
/// floods a player with them would have the relay throw out that player, as the one who floods the others.
/// </summary>
internal sealed class CallQuota
{
    private const float PerSecond = 500;

    /// <summary>As many may have come together while this game or its line was stuck.</summary>
    private const float AtOnce = 2500;

    private readonly Dictionary<PlayerId, (float Left, float Since)> callers = [];

    public bool TryTake(PlayerId caller)
    {
        var now = Time.UnscaledNow;
        var (left, since) = callers.GetValueOrDefault(caller, (AtOnce, now));
        left = MathF.Min(AtOnce, left + (now - since) * PerSecond);
        var isWithin = left >= 1;
        callers[caller] = (isWithin ? left - 1 : left, now);
        return isWithin;
    }
}
