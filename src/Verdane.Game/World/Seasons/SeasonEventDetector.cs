namespace Verdane.Game.World;

/// <summary>Decides the season from the device's date. It wakes early, since the others read the season as they wake.</summary>
[RunOrder(RunOrderAttribute.Early)]
public sealed class SeasonEventDetector : Component
{
    internal List<SeasonalConditions> seasonalConditions = [];

    public static SeasonEventType CurrentSeasonType { get; set; }

    protected override void OnCreate()
    {
        var now = Time.UtcNow;
        foreach (var (season, start, end) in seasonalConditions)
        {
            if (start.GetDateTime() <= now && now <= end.GetDateTime())
                CurrentSeasonType = season;
        }

        Log.Info($"<color=green>Current season event: {CurrentSeasonType}</color>");
    }

    public sealed record SeasonalConditions(SeasonEventType SeasonType, DateTimeData StartDate, DateTimeData EndDate);
}
