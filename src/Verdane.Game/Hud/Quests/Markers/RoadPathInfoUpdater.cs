/*
 * Asks the navigation controller for the route and shows its answer: the mark changes through the
 * controller's status event, not in ToggleTracking, and OnStart reads the state once for what
 * happened before it subscribed.
 */
namespace Verdane.Game.Hud;

/// <summary>Ticks the map's tracking button while a route is being shown.</summary>
public sealed class RoadPathInfoUpdater : Component
{
    [Wired] internal Label buttonText;
    [Wired] internal SceneObject trackMark;
    internal string trackTitleLocalizedKey = "Track";

    private RoadPathNavigationController? navigation;

    public void UpdateText(bool value) => trackMark.SetActive(value);

    /// <summary>Keeps the route on the ground, or lets it go.</summary>
    public void ToggleTracking()
    {
        // True when the route is already kept, and also with no controller, where StopPath is then
        // skipped.
        if (navigation is not { StayShown: false })
        {
            navigation?.StopPath();
            return;
        }

        navigation.StayShown = true;
        navigation.ShowPath();
    }

    protected override void OnStart()
    {
        navigation = MapIndicationManager.Instance.RoadPathNavigationController;
        navigation?.onRoadPathNavigationStatusChanged += UpdateText;
        UpdateText(navigation?.StayShown == true);
    }

    protected override void OnEnable() => buttonText.ShowKey(trackTitleLocalizedKey);

    protected override void OnDestroy() => navigation?.onRoadPathNavigationStatusChanged -= UpdateText;
}
