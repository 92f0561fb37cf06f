/*
 * Works out one world position and feeds it each frame to the screen indicators, which do their
 * own smoothing and hiding by distance. RunEffect takes a new route and target, UpdatePoints new
 * points for the same target, and both recompute the position. Whether the indicators may show
 * depends on three flags, for the route, the interface setting and somebody close by, and
 * ApplyVisibility combines them.
 */
namespace Verdane.Game.Hud;

/// <summary>Keeps a marker some way ahead on the route to the navigation target, or on the target once that is near.</summary>
public sealed class TopDownPathIndicator : Component, ILineEffect
{
    internal MinMax<float> distanceToIndicator = (10, 15);
    internal float distanceToFocusTargetPosition = 15;
    internal List<PathIndicatorUIController> indicators = [];

    private Vector3[] pathPoints = [];
    private Transform? target;
    private AdditionalPathIndicatorAgent? additionalAgent;
    private bool shouldBeVisible;
    private bool isMarkerDisplaySettingEnabled;
    private bool isBesideSomebody;

    public Vector3 IndicatorWorldPosition { get; private set; }

    /// <summary>The target has a pin in view, which says how far it is.</summary>
    public bool IsTargetPinned => DestinationIndicatorController.Current?.GetActiveIcon(target) is { Object.IsActive: true };

    private static Transform? Player => PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot;

    public void RunEffect(Vector3[] points, Transform? newTarget)
    {
        (pathPoints, target) = (points, newTarget);
        ForceUpdateEffect();
        // Done before the field is replaced, or the old agent's countdown would go on redrawing
        // for a target already left.
        additionalAgent?.OnDataChanged -= ShowAdditionalData;
        additionalAgent = newTarget?.Object.Get<AdditionalPathIndicatorAgent>();
        additionalAgent?.OnDataChanged += ShowAdditionalData;
        // Drawn at once, because the new agent raises its event only when its time is next set;
        // without an agent this hides the old countdown.
        ShowAdditionalData();
        SetShouldBeVisable(newTarget is not null && points.Length > 0);
    }

    public void UpdatePoints(Vector3[] points)
    {
        pathPoints = points;
        ForceUpdateEffect();
        SetShouldBeVisable(true);
    }

    public void ForceUpdateEffect()
    {
        if (!target.Exists() || Player?.Position is not { } player)
            return;
        // With the defaults the point ahead lies 12.5 from the player, the middle of 10 to 15.
        // Within 15 of the target, or with fewer than two points, the target itself is used; a
        // route that never gets 12.5 away keeps the former position.
        IndicatorWorldPosition = pathPoints.Length >= 2 && Vector3.Distance(target.Position, player) > distanceToFocusTargetPosition
            ? MarkerPlaces.PointAhead(pathPoints, player, (distanceToIndicator.Min + distanceToIndicator.Max) / 2) ?? IndicatorWorldPosition
            : target.Position;
    }

    public void SetShouldBeVisable(bool value)
    {
        shouldBeVisible = value;
        ApplyVisibility();
    }

    protected override void OnStart()
    {
        UserGameSettings.OnUserSettingsSave += FollowSettings;
        FollowSettings();
    }

    protected override void OnFrame()
    {
        // The is test binds before !=, so this holds only in a frame where the state has flipped.
        if (isBesideSomebody != HUDManager.Current is { NpcBadgeController.IsOverSomebody: true })
        {
            isBesideSomebody = !isBesideSomebody;
            ApplyVisibility();
        }

        if (!target.Exists() || Player?.Position is not { } player)
            return;
        var distance = Vector3.Distance(player, IndicatorWorldPosition);
        // With the defaults the point stays put while it is 10 to 15 away, so it moves in steps
        // and not with every stride.
        if (distance < distanceToIndicator.Min || distance > distanceToIndicator.Max)
            ForceUpdateEffect();
        // The distance handed on is to the target, not to the point ahead.
        foreach (var indicator in indicators)
            indicator.UpdateValues(IndicatorWorldPosition, Vector3.Distance(player, target.Position));
    }

    protected override void OnDestroy()
    {
        UserGameSettings.OnUserSettingsSave -= FollowSettings;
        additionalAgent?.OnDataChanged -= ShowAdditionalData;
    }

    private void FollowSettings()
    {
        CacheIndicatorSettings();
        ApplyVisibility();
    }

    private void CacheIndicatorSettings() =>
        isMarkerDisplaySettingEnabled = UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.PathIndicator);

    private void ApplyVisibility()
    {
        // Beside somebody, their name and what can be done there need the room. The line on the ground still shows the way.
        foreach (var indicator in indicators)
            indicator.SetShouldBeVisible(shouldBeVisible && isMarkerDisplaySettingEnabled && !isBesideSomebody);
    }

    private void ShowAdditionalData()
    {
        foreach (var indicator in indicators)
        {
            if (additionalAgent is null)
                indicator.HideAdditionalData();
            else
                indicator.DisplayAdditionalData(additionalAgent);
        }
    }
}
