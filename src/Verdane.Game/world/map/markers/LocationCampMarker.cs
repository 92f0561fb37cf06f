/*
 * Copies a location's name and open state into the icon and the optional label, at setup and again
 * at each adjustment.
 */
namespace Verdane.Game.World;

/// <summary>The icon of a fast-travel location, dimmed until it is unlocked.</summary>
public sealed class LocationCampMarker : MapMarker
{
    [Wired] internal Image iconImage;
    [Wired] internal ColorPalette colorPalette;
    internal Label? locationNameText;
    internal FastTravelInMapSelector? fastTravelMapSelector;

    public override void Setup(Transform obj) => Adjust(obj);

    public override void Adjust(Transform target)
    {
        // A target without a Location leaves the marker as it was.
        if (target.Object.Get<Location>() is not { } location)
            return;

        fastTravelMapSelector?.InitLocation(location);
        iconImage.Color = location.IsOpenOnMap ? colorPalette.MapOther : colorPalette.MapLocked;
        locationNameText?.Text = location.LocationData.Name;
        // Takes the icon's colour, so the label dims together with it.
        locationNameText?.Color = iconImage.Color;
    }
}
