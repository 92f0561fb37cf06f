/*
 * The radius is held in world units and turned into a size on the image through the placer. Setup
 * chooses the radius and the look, and Adjust sizes the circle again when the image's width has
 * changed, as after a zoom.
 */
namespace Verdane.Game.World;

/// <summary>A circle over a quest's area.</summary>
public sealed class QuestMarker : MapMarker, IMiniMapBorderArrow
{
    private const float QuestMarkerDeadzone = 2;

    [Wired] internal UiRect marker;
    [Wired] internal MotionPlayer animator;
    [Wired] internal Image imageCircleOutline;
    [Wired] internal Image imageCircleFill;
    [Wired] internal ColorPalette colorPalette;
    internal Sprite? borderArrowIcon;
    internal float defaultSize = 20;
    internal float defaultCircleOutlineOpacity = 1;
    internal float defaultCircleFillOpacity = 65 / 255f;
    internal Vector3 offset;

    private MapMarkersPlacer? markerPlacer;
    private float currentRadius;
    private float previousMapSize;

    public override void Setup(Transform obj)
    {
        markerPlacer ??= GetInParents<MapMarkersPlacer>(includeInactive: true);
        if (obj.Object.Get<QuestMarkerSetter>() is not { } setter)
        {
            // Here defaultSize is used as a radius, without the deadzone, and the steps below are
            // skipped.
            SetRadius(defaultSize);
            return;
        }

        // An override of 8 gives a radius of 10 and a diameter of 20. On an image 1000 wide that
        // covers 2000 of the world, the circle is 10 wide.
        SetRadius(setter.MarkerRadiusOverride + QuestMarkerDeadzone);
        marker.Transform.Position = Transform.Position + offset;
        ResetMarkerOpacity();
        animator.Enabled = setter.IsMarkerAnimated;
    }

    public override void Adjust(Transform target)
    {
        if (markerPlacer?.RectTransform.Width != previousMapSize)
            SetRadius(currentRadius);
    }

    public void SetArrow(MapBorderArrow arrow) => arrow.Set(borderArrowIcon, colorPalette.Gold);

    private void SetRadius(float metres)
    {
        // Without a placer there is no scale to convert with, so the size stays as it is.
        if (markerPlacer is null)
            return;

        currentRadius = metres;
        // Remembering the width lets Adjust skip the work while the zoom stays the same.
        previousMapSize = markerPlacer.RectTransform.Width;
        marker.Size = new Vector2(markerPlacer.WorldDistanceToMapDistance(2 * metres));
    }

    private void ResetMarkerOpacity()
    {
        imageCircleFill.Alpha = defaultCircleFillOpacity;
        imageCircleOutline.Alpha = defaultCircleOutlineOpacity;
    }
}
