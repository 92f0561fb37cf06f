/*
 * UpdateValues moves the marker smoothly and checks the distance, while SetShouldBeVisible carries
 * the caller's wish; the container shows only when the wish and the distance band agree.
 */
namespace Verdane.Game.Hud;

/// <summary>A marker on the screen that shows the way, and the distance left, while that distance is within its band.</summary>
public sealed class PathIndicatorUIController : Component
{
    [Wired] internal IGUIPositionController positioner;
    [Wired] internal SceneObject container;
    [Wired] internal SceneObject secondObject;
    [Wired] internal Label distanceLabel;
    [Wired] internal Label secondLabel;
    internal float lerpSpeed = 1;
    internal MinMax<float> distanceToTarget = (3, 15);

    private Vector3 lastWorldPosition;
    private bool isInAlowedDistance;
    private bool shouldBeVisable;
    private int shownMetres = -1;

    public void UpdateValues(Vector3 worldPosition, float currentDistanceToTarget)
    {
        // Both ends are excluded: with the defaults, 3 and 15 hide the marker and 3.1 shows it.
        isInAlowedDistance = currentDistanceToTarget > distanceToTarget.Min && currentDistanceToTarget < distanceToTarget.Max;
        var isAppearing = isInAlowedDistance && !container.IsActive;
        // On appearing, the marker jumps to its place instead of sliding in from where it was
        // last. Otherwise a lerpSpeed of 1 at 0.02 seconds a frame covers a fiftieth of the gap.
        lastWorldPosition = isAppearing
            ? worldPosition
            : Vector3.Mix(lastWorldPosition, worldPosition, Scalar.Clamp01(lerpSpeed * Time.Delta));
        positioner.Place(lastWorldPosition, null);

        var metres = (int)currentDistanceToTarget;
        if (metres != shownMetres)
            distanceLabel.Text = $"{metres}m";
        shownMetres = metres;
        SetVisibility();
    }

    public void SetShouldBeVisible(bool isActive)
    {
        shouldBeVisable = isActive;
        SetVisibility();
    }

    public void SetVisibility() => container.SetActive(isInAlowedDistance && shouldBeVisable);

    public void DisplayAdditionalData(AdditionalPathIndicatorAgent agent)
    {
        secondObject.SetActive(agent.TimeRemaining > 0);
        secondLabel.Text = TimeConverter.SecondsToDateString(agent.TimeRemaining);
    }

    public void HideAdditionalData() => secondObject.SetActive(false);
}
