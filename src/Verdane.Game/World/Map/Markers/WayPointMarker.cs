/*
 * One colour serves both the icon, tinted in Setup if it has an image, and the arrow at the
 * mini-map's edge.
 */
namespace Verdane.Game.World;

/// <summary>The icon of a waypoint.</summary>
public sealed class WayPointMarker : MapMarker, IMiniMapBorderArrow
{
    internal Image? iconImage;
    internal Color arrowColor = Color.White;
    internal Sprite? borderArrowIcon;

    public override void Setup(Transform obj) => iconImage?.Color = arrowColor;

    public void SetArrow(MapBorderArrow arrow) => arrow.Set(borderArrowIcon, arrowColor);
}
