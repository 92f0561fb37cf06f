namespace Verdane.Content.Data;

/// <summary>The regions by which a relay keeps its rooms apart.</summary>
internal static class NetworkRegions
{
    public static readonly List<RegionsList.RegionData> Worldwide =
    [
        new("eu", "Region_Europe"),
        new("us", "Region_NorthAmerica"),
        new("sa", "Region_SouthAmerica"),
        new("asia", "Region_Asia"),
        new("au", "Region_Oceania"),
    ];

    public static readonly RegionsList.RegionData China = new("cn", "Region_China");

    /// <summary>The regions that this release offers.</summary>
    public static readonly RegionsList All = new() { regions = Worldwide };
}
