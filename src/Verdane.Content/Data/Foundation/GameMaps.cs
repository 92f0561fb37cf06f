/*
 * Describes the one playable map, taking its bounds from the island itself and its top zombie
 * level from GameBalance.
 */
namespace Verdane.Content.Data;

/// <summary>The maps that a room can be opened on.</summary>
internal static class GameMaps
{
    /// <summary>
    /// Declared before the map that uses it. The function puts off fetching the picture until the
    /// sprite needs it.
    /// </summary>
    private static readonly Sprite Picture = new("Verdane", () => IslandMap.Picture);

    public static MapData Verdane { get; } = new()
    {
        SceneName = SceneName.Verdane,
        Name = "Verdane",
        NameLocalizationKey = "Map_Verdane",
        Sprite = Picture,
        MinLevel = 1,
        MaxZombieLevel = GameBalance.MaxLevel,
        mapImage = Picture,
        mapOffsetFromZero = Island.Area.Min,
        mapSize = Island.Area.Size,
    };

    public static MapList All { get; } = new() { Maps = [Verdane], MinLvlForPVP = 5 };
}
