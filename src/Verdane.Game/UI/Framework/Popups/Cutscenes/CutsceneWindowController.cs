namespace Verdane.Game.UI;

/// <summary>Plays a film. Holding the skip input jumps to its next scene, and after the last one ends it.</summary>
public sealed class CutsceneWindowController : PopupWindow<CutsceneWindowData>
{
    internal float timeToShowSkip = 1;
    internal float buttonFadeInTime = 0.5f;
    internal float timeToReadHint = 2.5f;
    internal float timeToSkip = 1;
    [Wired] internal BoundAction skipAction;
    [Wired] internal FilmPlayer videoPlayer;
    [Wired] internal Gauge skipBar;
    [Wired] internal UiGroup skipHint;

    private Queue<float> skipPoints = [];
    private float skipTimer;
    private bool isHoldingSkip;

    public override PopupType PopupType => PopupType.Cutscene;

    public override void HidePopupWindow()
    {
        if (!Object.IsActive)
            return;

        videoPlayer.Stop();
        base.HidePopupWindow();
        videoPlayer.Film = null;
    }

    protected override void Show(CutsceneWindowData data)
    {
        skipPoints = new Queue<float>(data.SkipPoints);
        videoPlayer.Film = data.VideoClip;
        MixerController.Instance.SetSnapshot(MixerController.AudioSnapshot.Cutscene);
        skipHint.Alpha = 0;
        StopRoutines();
        StartRoutine(OfferSkip());
        videoPlayer.Play();
    }

    protected override void OnCreate()
    {
        videoPlayer.Ended += () => HideAndAnswer(PopupResult.Ok);
        skipAction.Performed += _ => SetHolding(true);
        skipAction.Cancelled += _ => SetHolding(false);
    }

    /// <summary>Escape is one of the keys that skip, and must not open the menu behind the film.</summary>
    protected override void OnEnable() => BackStack.Push(this);

    protected override void OnFrame()
    {
        if (isHoldingSkip)
            skipTimer += Time.Delta;

        if (skipTimer >= timeToSkip)
        {
            skipTimer = 0;
            Skip();
        }

        skipBar.Value = skipTimer / timeToSkip;
    }

    protected override void OnDisable()
    {
        BackStack.Remove(this);
        skipAction.Disable();
        SetHolding(false);

        // A room that is lost takes the film along, but not the silence round it.
        MixerController.Current?.SetSnapshot(MixerController.AudioSnapshot.Default);
    }

    private void SetHolding(bool isHolding)
    {
        (isHoldingSkip, skipTimer) = (isHolding, 0);
        if (isHolding)
            skipHint.Alpha = 1;
    }

    /// <summary>Once read, the hint leaves the film alone until a key is held.</summary>
    private IEnumerator<Wait> OfferSkip()
    {
        yield return Wait.Seconds(timeToShowSkip);
        skipAction.Enable();
        for (float elapsed = 0; elapsed < buttonFadeInTime; elapsed += Time.Delta)
        {
            skipHint.Alpha = elapsed / buttonFadeInTime;
            yield return Wait.Frame;
        }

        skipHint.Alpha = 1;
        yield return Wait.Seconds(timeToReadHint);
        for (; skipHint.Alpha > 0; skipHint.Alpha -= isHoldingSkip ? 0 : Time.Delta / buttonFadeInTime)
            yield return Wait.Frame;
    }

    private void Skip()
    {
        skipHint.Alpha = 0;
        while (skipPoints.TryDequeue(out var point))
        {
            if (point > videoPlayer.Position)
            {
                videoPlayer.Position = point;
                return;
            }
        }

        HideAndAnswer(PopupResult.Skip);
    }
}
