/*
 * Sets the world clock in OnCreate from the first entry for the current season, and leaves it
 * alone if there is none. SeasonEventDetector must have decided the season by then.
 */
namespace Verdane.Game.World;

/// <summary>Starts a scene's clock at the season's hour.</summary>
public sealed class SeasonEventCycleTimeChanger : Component
{
    [Wired] internal WorldCycle worldCycle;
    internal List<EventCycleTimeInfo> eventCycleTimeInfos = [];

    protected override void OnCreate()
    {
        if (eventCycleTimeInfos.Find(info => info.SeasonEventType == SeasonEventDetector.CurrentSeasonType) is { } info)
            worldCycle.CurrentTime = info.Time;
    }

    public sealed record EventCycleTimeInfo(SeasonEventType SeasonEventType, float Time);
}
