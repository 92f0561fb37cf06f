/*
 * Carries the relay settings of both releases side by side; nothing here chooses between them or
 * applies them.
 */
namespace Verdane.Game.Foundation;

/// <summary>The relay that each release connects to.</summary>
public sealed class ChinaReleaseRelayAppSettingsChanger : ChinaReleaseSwitcher
{
    [Wired] internal RelayAppSettingsToChange normalSettings;
    [Wired] internal RelayAppSettingsToChange chinaSettings;

    public sealed record RelayAppSettingsToChange(string AppIdRelay, string FixedRegion, string Server);
}
