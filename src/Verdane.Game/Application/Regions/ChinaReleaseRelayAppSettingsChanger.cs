using Verdane.Protocol;

namespace Verdane.Game.Application;

/// <summary>The relay that each release connects to.</summary>
public sealed class ChinaReleaseRelayAppSettingsChanger : ChinaReleaseSwitcher
{
    [Wired] internal RelayAppSettingsToChange normalSettings;
    [Wired] internal RelayAppSettingsToChange chinaSettings;

    public override void Apply(bool isChineseRelease)
    {
        var settings = isChineseRelease ? chinaSettings : normalSettings;
        if (settings.FixedRegion.Length > 0)
            NetSettings.Region = settings.FixedRegion;
        if (settings.Server.Length > 0 && RelayAddress.TryParse(settings.Server, out var server))
            NetSettings.Relay = server;
    }

    /// <summary>What is left empty stays as the program was started with.</summary>
    public sealed record RelayAppSettingsToChange(string AppIdRelay, string FixedRegion, string Server);
}
