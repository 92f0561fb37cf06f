/*
 * Replaces the offered regions with one whole list; the two are not merged, so shared regions must
 * stand in both.
 */
namespace Verdane.Game.Application;

/// <summary>The regions that each release offers.</summary>
public sealed class ChinaReleaseRegionListChanger : ChinaReleaseSwitcher
{
    [Wired] internal RegionsList regionsList;
    internal List<RegionsList.RegionData> normalRegions = [];
    internal List<RegionsList.RegionData> chinaRegions = [];

    public override void Apply(bool isChineseRelease) => regionsList.regions = isChineseRelease ? chinaRegions : normalRegions;
}
