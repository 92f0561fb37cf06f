/*
 * Passes a localization key to the label, so callers give a key and not the finished name.
 */
namespace Verdane.Game.Hud;

/// <summary>The name of a place.</summary>
public sealed class LocationInfo : Component
{
    [Wired] internal Label location;

    public void SetLocationName(string locationNameLocalizationKey) => location.ShowKey(locationNameLocalizationKey);
}
