namespace Verdane.Game.Quests;

/// <summary>One spot of a side activity. A character's save lists the ids of those it has completed.</summary>
public sealed class SideActivitySpotData : AutoIdAsset<SideActivitySpotData>
{
    internal SideActivityType type;
}
