/*
 * Opens a panel on campfire input and counts currentDuration down while the local player rests.
 * OnFrame closes the panel when the time is up or the rest ends, and closing refills the time for
 * the next rest. Campfire input during a countdown leaves the remaining time as it is.
 */
namespace Verdane.Game.Hud;

/// <summary>Counts down a rest at a campfire.</summary>
public sealed class RestTimerController : Component
{
    [Wired] internal SceneObject timePanel;
    [Wired] internal Gauge slider;
    [Wired] internal Label time;
    internal float duration = 10;

    private float currentDuration;
    private int shownSeconds = -1;

    public void SetTimerActive() => SetPanelActive(currentDuration >= 0);

    public void SetPanelActive(bool active)
    {
        timePanel.SetActive(active);
        if (!active)
            currentDuration = duration;
    }

    protected override void OnEnable()
    {
        currentDuration = duration;
        InputController.Instance.onCampfireInput += SetTimerActive;
    }

    protected override void OnDisable()
    {
        InputController.Current?.onCampfireInput -= SetTimerActive;
        SetPanelActive(false);
    }

    protected override void OnFrame()
    {
        if (!timePanel.IsActive)
            return;
        // A missing player gives null, which is not true either, and so closes the panel as well.
        if (currentDuration < 0 || PlayerIdentity.LocalPlayerInstance?.buffsEffectCollector.IsCampfireResting != true)
        {
            SetPanelActive(false);
            return;
        }

        currentDuration -= Time.Delta;
        slider.Value = currentDuration / duration;
        // The text is made anew only when the whole second changes: 7.9 and 7.1 both count as 7.
        if ((int)currentDuration != shownSeconds)
            time.Text = TimeConverter.SecondsToDateString(currentDuration);
        shownSeconds = (int)currentDuration;
    }
}
