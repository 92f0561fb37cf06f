namespace Verdane.Game.Application;

/// <summary>The maps on offer, and the level that PVP takes.</summary>
public sealed class MapList : DataAsset
{
    public List<MapData> Maps { get; init; } = [];

    public int MinLvlForPVP { get; init; }
}
