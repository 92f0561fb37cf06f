/*
 * Passes consent and events straight on to LocalAnalyticsService and holds no state itself; an
 * event without parameters is recorded with an empty dictionary, not null.
 */
namespace Verdane.Game.Social;

/// <summary>Sends to <see cref="LocalAnalyticsService"/>.</summary>
public sealed class ServiceAnalyticsSender : AnalyticsSenderProvider
{
    public override void Setup(bool consents) => LocalAnalyticsService.IsCollecting = consents;

    public override void SendEvent(string key) => SendEvent(key, []);

    public override void SendEvent(string key, Dictionary<string, object> parameters) => LocalAnalyticsService.Record(key, parameters);
}
