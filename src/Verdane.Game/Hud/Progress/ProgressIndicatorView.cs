/*
 * Shows a progress bar for as long as Show keeps being called, with no call needed to close it.
 * Show stores the model and runs OnShow, which sets the bar and restarts the hide timer; OnFrame
 * compares that time with the clock and fades the group. Subclasses name the model type they
 * serve, and one that overrides OnShow must call the base for the bar to appear.
 */
namespace Verdane.Game.Hud;

/// <summary>A bar by the local player's head that fades in while progress arrives, and out by itself once it stops.</summary>
public abstract class ProgressIndicatorView : Component
{
    [Wired] internal Gauge slider;
    [Wired] internal SceneObject panel;
    [Wired] internal UiGroup canvasGroup;
    [Wired] internal IGUIPositionController positionController;
    internal float hideViewDelay = 0.5f;
    internal float fadeTime = 0.3f;

    private bool isVisable;
    private float lastShowTime;

    public abstract Type IndicatorDataType { get; }

    public ProgressIndicatorDataModel DataModel { get; set; } = null!;

    public void Show(ProgressIndicatorDataModel dataModel)
    {
        DataModel = dataModel;
        OnShow();
    }

    protected virtual void OnShow()
    {
        slider.Value = DataModel.Progress;
        lastShowTime = Time.Now;
        // While the bar is up, later calls refresh only its value and timer, so it is placed once
        // per appearance.
        if (isVisable || !IsLive)
            return;
        isVisable = true;
        panel.SetActive(true);
        if (PlayerIdentity.LocalPlayerInstance is { } player)
            positionController.Place(player.ModelData.Head);
    }

    protected override void OnFrame()
    {
        if (!panel.IsActive)
            return;

        // Once the delay has run out this stays false until OnShow sets it again.
        isVisable = isVisable && Time.Now <= lastShowTime + hideViewDelay;
        // The step is a share of the full fade: with fadeTime 0.3, a frame of 0.03 seconds moves
        // alpha by 0.1.
        canvasGroup.Alpha = Scalar.Approach(canvasGroup.Alpha, isVisable ? 1 : 0, Time.Delta / fadeTime);
        // The panel outlives isVisable until alpha reaches 0, otherwise the fade-out would be cut
        // off.
        panel.SetActive(isVisable || canvasGroup.Alpha > 0);
    }
}
