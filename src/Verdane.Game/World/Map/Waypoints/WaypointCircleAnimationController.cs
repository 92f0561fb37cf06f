/*
 * Hides the rings whenever it is enabled, then switches them on by the time elapsed since, so
 * enabling it again replays the sequence.
 */
namespace Verdane.Game.World;

/// <summary>Shows a waypoint's rings one after another.</summary>
public sealed class WaypointCircleAnimationController : Component
{
    internal float intervalBetweenWaypointCircles = 0.1f;
    internal List<SceneObject> waypointCircles = [];

    private float enableTime;
    private int shownCircles;

    protected override void OnEnable()
    {
        waypointCircles.ForEach(circle => circle.SetActive(false));
        enableTime = Time.Now;
        shownCircles = 0;
        ShowDueCircles();
    }

    protected override void OnFrame() => ShowDueCircles();

    private void ShowDueCircles()
    {
        // At 0.1 per ring, the first shows at once and the third after 0.2. A long frame shows all
        // the rings that fell due.
        while (shownCircles < waypointCircles.Count && Time.Now - enableTime >= shownCircles * intervalBetweenWaypointCircles)
            waypointCircles[shownCircles++].SetActive(true);
    }
}
