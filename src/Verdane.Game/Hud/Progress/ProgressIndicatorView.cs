namespace Verdane.Game.Hud;

/// <summary>A bar by the local player's head that fades in while progress arrives, and out by itself once it stops.</summary>
public abstract class ProgressIndicatorView : Component
{
    private const float FadingStep = 0.01f;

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
        if (isVisable || !IsLive)
            return;
        panel.SetActive(true);
        if (PlayerIdentity.LocalPlayerInstance is { } player)
            positionController.Place(player.ModelData.Head);
        FadeTo(true);
    }

    protected override void OnFrame()
    {
        if (isVisable && Time.Now > lastShowTime + hideViewDelay)
            FadeTo(false);
    }

    private void FadeTo(bool visible)
    {
        isVisable = visible;
        StopRoutines();
        StartRoutine(RunFade(visible ? 1 : 0));
    }

    private IEnumerator<Wait> RunFade(float target)
    {
        var start = canvasGroup.Alpha;
        for (var elapsed = 0f; elapsed < fadeTime;)
        {
            elapsed += FadingStep;
            canvasGroup.Alpha = Scalar.Mix(start, target, Scalar.Clamp01(elapsed / fadeTime));
            yield return Wait.Seconds(FadingStep);
        }

        panel.SetActive(isVisable);
    }
}
