/*
 * Holds the relay settings and the region codes of each release as plain data. Neither class
 * applies them, so whoever reads them has to choose between the normal and the China member.
 */
namespace Verdane.Game.Foundation;

public sealed class ChinaReleaseRelayAppSettingsChanger : ChinaReleaseSwitcher
{
    [Wired] internal RelayAppSettingsToChange normalSettings;
    [Wired] internal RelayAppSettingsToChange chinaSettings;

    public sealed record RelayAppSettingsToChange(string AppIdRelay, string FixedRegion, string Server);
}

/// <summary>The codes of the regions that each release offers.</summary>
public sealed class ChinaReleaseRegionListChanger : ChinaReleaseSwitcher
{
    [Wired] internal RegionsList regionsList;
    internal List<string> normalRegions = [];
    internal List<string> chinaRegions = [];
}
