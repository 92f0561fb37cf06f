namespace Verdane.Game.Foundation;

/// <summary>The codes of the regions that each release offers.</summary>
public sealed class ChinaReleaseRegionListChanger : ChinaReleaseSwitcher
{
    [Wired] internal RegionsList regionsList;
    internal List<string> normalRegions = [];
    internal List<string> chinaRegions = [];
}
