/*
 * Follows the agent of the target whose marker is visible, redrawing on each OnDataChanged, and
 * hides its container when there is no marker or no agent.
 */
namespace Verdane.Game.Hud;

/// <summary>The countdown under the path's marker in the world.</summary>
public sealed class AdditionalPathIndicatorDisplay : Component
{
    [Wired] internal Label distanceText;
    [Wired] internal SceneObject mainContainer;
    [Wired] internal SceneObject timerContainer;

    private AdditionalPathIndicatorAgent? agent;

    public void OnPathIndicatorVisibilityChanged(Transform? target, bool isVisible)
    {
        // Taken off the old agent before the field changes; otherwise that agent would go on
        // calling DisplayData.
        agent?.OnDataChanged -= DisplayData;
        agent = isVisible ? target?.Object.Get<AdditionalPathIndicatorAgent>() : null;
        agent?.OnDataChanged += DisplayData;
        mainContainer.SetActive(agent is not null);
        DisplayData();
    }

    public void DisplayData()
    {
        if (agent is null)
            return;
        timerContainer.SetActive(agent.TimeRemaining > 0);
        distanceText.Text = TimeConverter.SecondsToDateString(agent.TimeRemaining);
    }
}
