namespace Verdane.Game.World;

/// <summary>The look of one cycle variant. Of two timelines that drive the same thing, the later wins.</summary>
public sealed class CycleTimelinesList : DataAsset
{
    public List<CycleTimeline> Timelines { get; init; } = [];

    public TimelineData Sample(float progress, float hour)
    {
        var data = new TimelineData { Time = Timelines.Count > 0 ? hour : 0 };
        foreach (var timeline in Timelines)
            timeline.WriteTo(ref data, progress);

        return data;
    }
}
