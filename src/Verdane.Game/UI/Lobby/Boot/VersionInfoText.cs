/*
 * Writes App.Version into the label once, when the component is created.
 */
namespace Verdane.Game.UI;

/// <summary>Shows the game's version.</summary>
public sealed class VersionInfoText : Component
{
    [Wired] internal Label versionText;

    protected override void OnCreate() => versionText.Text = $"v. {App.Version}";
}
