namespace Verdane.Game.Social;

/// <summary>Takes analytics events to one service.</summary>
public abstract class AnalyticsSenderProvider
{
    /// <summary>Called at start-up with whether the user consents to data collection.</summary>
    public abstract void Setup(bool consents);

    public abstract void SendEvent(string key);

    public abstract void SendEvent(string key, Dictionary<string, object> parameters);
}
