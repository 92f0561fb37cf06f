namespace Verdane.Game.Network;

/// <summary>The regions that a player can look for rooms in.</summary>
public sealed class RegionsList : DataAsset
{
    internal List<RegionData> regions = [];

    public IReadOnlyList<RegionData> AvailableRegions => regions;

    /// <summary>A region's code, and the key of its name.</summary>
    public sealed record RegionData(string Region, string Name);
}
