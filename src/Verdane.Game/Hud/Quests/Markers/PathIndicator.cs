/*
 * Takes a route through RunEffect or UpdatePoints, picks a spot on it and leaves the marker
 * standing there until it is out of place. UpdatePoints is what makes the marker wanted, RunEffect
 * with an empty route ends that, and the interface settings have the last word in
 * CheckAndEnableMarker. Each late frame then writes the distance and decides whether an active
 * marker's icon is drawn. The marker as a whole, indicator, and its picture, icon, are thus
 * switched separately.
 */
namespace Verdane.Game.Hud;

/// <summary>A marker in the world that stands some way ahead on the route to the navigation target, and on the target when near.</summary>
public sealed class PathIndicator : Component, ILineEffect
{
    [Wired] internal AdditionalPathIndicatorDisplay additionalPathIndicatorDisplay;
    [Wired] internal Transform indicator;
    [Wired] internal Label distanceText;
    [Wired] internal Transform icon;
    [Wired] internal DestinationIndicatorController destinationIndicatorController;
    [Wired] internal WorldSpaceIndicatorPlacer worldSpaceIndicatorPlacer;
    internal float distanceFromTargetToAdjustPosition = 10;
    internal MinMax<float> indicatorDistance = (10, 40);
    internal float distanceAboveGround = 1.5f;
    internal float distinctAngle = 12;
    internal float nearestTarget = 4;

    private Transform? target;
    private Vector3[] pathPoints = [];
    private Vector3 indicatorPosition;
    private bool shouldBeVisible;
    /// <summary>
    /// Starts at -1, which no distance gives, so the first text is written even at 0.
    /// </summary>
    private int cachedDistance = -1;

    private static Vector3? Player => PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot.Position;

    /// <summary>
    /// A route with points moves the marker only when it is out of place, so it stands still while
    /// the player walks towards it. IsOutOfPlace reads the last point, and so is asked only when
    /// there is one.
    /// </summary>
    public void RunEffect(Vector3[] points, Transform? targetTrans)
    {
        (pathPoints, target) = (points, targetTrans);
        if (points.Length == 0)
        {
            shouldBeVisible = false;
            CheckAndEnableMarker();
        }
        else if (Player is { } player && IsOutOfPlace(player))
        {
            UpdateIndicatorPosition();
        }
    }

    public void UpdatePoints(Vector3[] points)
    {
        pathPoints = points;
        // An active marker only takes note of the points, for the next UpdateIndicatorPosition to
        // use.
        if (indicator.Object.IsActive)
            return;
        UpdateIndicatorPosition();
        shouldBeVisible = true;
        CheckAndEnableMarker();
    }

    public void ForceUpdateEffect() => UpdateIndicatorPosition();

    protected override void OnEnable()
    {
        UserGameSettings.OnUserSettingsSave += CheckAndEnableMarker;
        worldSpaceIndicatorPlacer.OnChangeVisibility += ShowIcon;
    }

    protected override void OnDisable()
    {
        UserGameSettings.OnUserSettingsSave -= CheckAndEnableMarker;
        worldSpaceIndicatorPlacer.OnChangeVisibility -= ShowIcon;
    }

    protected override void OnLateFrame()
    {
        if (!indicator.Object.IsActive || !target.Exists() || Player is not { } player)
            return;
        UpdateIndicatorDistance((int)Vector3.Distance(player, target.Position));

        // What is at hand needs no sign, and whoever is after the player should not be hidden by one.
        var isNeeded = Vector3.Distance(player, target.Position) > nearestTarget && !CloseQuarters.IsThreatened;

        // A pin says itself how far its target is, and needs no second sign where the way leads straight to it.
        var isPinned = destinationIndicatorController.GetActiveIcon(target) is { Object.IsActive: true };
        distanceText.Enabled = !isPinned;
        // A pinned target keeps this icon only where the route leads away from it by distinctAngle
        // or more.
        if (isNeeded && (!isPinned || !IsInLineWithTarget()))
            worldSpaceIndicatorPlacer.PlaceOnMap(indicator, icon, null);
        else
            icon.Object.SetActive(false);
    }

    private static bool CheckIndicatorSettings() =>
        UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.PathIndicator);

    private void UpdateIndicatorPosition()
    {
        if (!target.Exists() || Player is not { } player)
            return;
        var isFar = Vector3.Distance(player, target.Position) > indicatorDistance.Max;
        // On a straight route of 100 that starts at the player, the default Max of 40 puts the
        // point 40 ahead.
        var ahead = isFar ? MarkerPlaces.PointAhead(pathPoints, player, indicatorDistance.Max) : null;
        // With no point ahead, because the target is near or the route never gets that far, the
        // route's last point serves; a route of fewer than two points leaves the old position.
        indicatorPosition = ahead ?? (pathPoints.Length > 1 ? pathPoints[^1] : indicatorPosition);
        // With the default of 10, a route ending 6 short of the target still puts the marker on
        // the target itself.
        if (Vector3.Distance(indicatorPosition, target.Position) < distanceFromTargetToAdjustPosition)
            indicatorPosition = target.Position;
        indicator.Position = indicatorPosition + Vector3.Up * distanceAboveGround;
    }

    private void UpdateIndicatorDistance(int metres)
    {
        if (metres != cachedDistance)
            distanceText.Text = $"{metres}m";
        cachedDistance = metres;
    }

    private bool IsInLineWithTarget()
    {
        var eyes = CameraController.Instance.MainCamera.Transform.Position;
        // The flat directions from the camera are compared, so a difference in height alone does
        // not set the two apart.
        return Vector3.Angle((indicatorPosition - eyes).Flat, (target!.Position - eyes).Flat) < distinctAngle;
    }

    /// <summary>The player has come up to the marker, strayed far from it, or passed it.</summary>
    private bool IsOutOfPlace(Vector3 player)
    {
        var distance = Vector3.Distance(player, indicatorPosition);
        // With the defaults: under 10 or over 80 away, or the player nearer to the route's end
        // than the marker is.
        return distance < indicatorDistance.Min
            || distance > 2 * indicatorDistance.Max
            || Vector3.DistanceSquared(player, pathPoints[^1]) < Vector3.DistanceSquared(indicatorPosition, pathPoints[^1]);
    }

    private void ShowIcon(Transform placed, bool isVisible) => placed.Object.SetActive(isVisible);

    private void CheckAndEnableMarker() => SetMarkerVisibility(shouldBeVisible && CheckIndicatorSettings());

    private void SetMarkerVisibility(bool isVisible)
    {
        indicator.Object.SetActive(isVisible);
        // Called on hiding too, so that the display lets go of its agent.
        additionalPathIndicatorDisplay.OnPathIndicatorVisibilityChanged(target, isVisible);
    }
}
