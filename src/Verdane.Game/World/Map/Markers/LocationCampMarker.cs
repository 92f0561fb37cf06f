/*
 * Setup and Adjust do the same refresh, so a location that opens while its icon is shown changes
 * colour at the next Adjust. The name label and the travel selector are optional.
 */
namespace Verdane.Game.World;

/// <summary>The icon of a fast-travel location, dimmed until it is unlocked.</summary>
public sealed class LocationCampMarker : MapMarker
{
    [Wired] internal Image iconImage;
    [Wired] internal ColorPalette colorPalette;
    internal Label? locationNameText;
    internal FastTravelInMapSelector? fastTravelMapSelector;

    private Color UnlockedColor => colorPalette.MapOther;

    private Color LockedColor => colorPalette.MapLocked;

    public override void Setup(Transform obj) => TryChangeInfo(obj);

    public override void Adjust(Transform target) => TryChangeInfo(target);

    private void TryChangeInfo(Transform target)
    {
        // A target without a Location leaves the icon as it was.
        if (target.Object.Get<Location>() is not { } location)
            return;

        fastTravelMapSelector?.InitLocation(location);
        iconImage.Color = location.IsOpenOnMap ? UnlockedColor : LockedColor;
        locationNameText?.Text = location.LocationData.Name;
        // Taken from the icon so that both dim together.
        locationNameText?.Color = iconImage.Color;
    }
}
