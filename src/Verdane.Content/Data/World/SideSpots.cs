namespace Verdane.Content.Data;

/// <summary>The spots of the side activities. Saves list them by id, so each kind has a range of its own that never moves.</summary>
internal static class SideSpots
{
    public const int FirstSwitchboard = 100;
    public const int FirstClimb = 150;

    /// <summary>The farm's nest, which belongs to the story.</summary>
    public const int StoryNest = 199;

    public const int FirstNest = 200;
    public const int FirstFind = 300;
    public const int FirstHoard = 350;

    public static SideActivitySpotData[] Make(SideActivityType type, int firstId, int count) =>
        [.. Enumerable.Range(firstId, count).Select(id => new SideActivitySpotData { id = id, type = type, AssetName = $"{type} spot {id}" })];
}
