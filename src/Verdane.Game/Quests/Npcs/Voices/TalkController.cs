/*
 * Runs the radio effect around a voice clip that a subclass plays. The subclass calls Prepare to
 * set listener and bus, starts talkSource and then calls StartTalking; from there OnFrame fits the
 * filter to the listener's distance until the clip stops, and then calls FinishTalking. The base
 * FinishTalking notifies nobody, so a subclass has to call RaiseTalkEnded itself to reach
 * TalkManager and the listeners of OnTalkInstanceEnded.
 */
namespace Verdane.Game.Quests;

/// <summary>A voice that sounds more like a walkie-talkie the farther its listener is.</summary>
public abstract class TalkController : Component
{
    [Wired] internal SoundSource talkSource;
    [Wired] internal SoundSource additionalEffectsSource;
    internal RadioBus? walkieTalkieAudioMixer;
    internal MixerBus? noWalkieTalkieAudioMixer;
    internal SoundClip? radioIdleSound;
    internal SoundClip? radioIntroSound;
    internal SoundClip? radioOutroSound;
    internal float maxTalkDistance = 30;
    internal MinMax<float> highpassLerpRange = (10, 3281);
    internal MinMax<float> eqGainHighLerpRange = (1, 2.1f);
    internal MinMax<float> eqGainLowLerpRange = (1, 0.05f);
    internal Curve spatialBlendCurve = Curve.Linear((0, 1), (1, 0));
    internal Curve additionalEffectsVolumeCurve = Curve.Linear((0, 0), (1, 1));

    private Transform? currentListener;
    private bool usingWalkieTalkie = true;

    public event Action? OnTalkInstanceEnded;

    public virtual bool IsTalking => talkSource.IsPlaying;

    /// <summary>From the start of the clip until the talk is finished.</summary>
    protected bool IsInLine { get; private set; }

    public SoundClip? GetWalkieTalkieSFX(WalkieTalkieSFXType type) => type switch
    {
        WalkieTalkieSFXType.Intro => radioIntroSound,
        WalkieTalkieSFXType.Idle => radioIdleSound,
        WalkieTalkieSFXType.Outro => radioOutroSound,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>
    /// A change of session state is reported as an end of talk even if this voice is silent; the
    /// clip itself is not stopped here.
    /// </summary>
    protected override void OnCreate() => LobbyManager.Current?.SessionStateChanged += RaiseTalkEnded;

    protected override void OnDestroy() => LobbyManager.Current?.SessionStateChanged -= RaiseTalkEnded;

    protected override void OnFrame()
    {
        if (!IsInLine)
            return;

        if (IsTalking)
            UpdateRadioFilter();
        else
            FinishTalking();
    }

    protected void Prepare(Transform? listener, bool canUseWalkieTalkie)
    {
        currentListener = listener;
        usingWalkieTalkie = canUseWalkieTalkie;
        talkSource.Bus = canUseWalkieTalkie ? walkieTalkieAudioMixer?.Bus : noWalkieTalkieAudioMixer;
    }

    /// <summary>
    /// talkSource must already be playing, or the next OnFrame takes the line for finished. The
    /// filter is set before the idle loop starts, so that the loop begins at the volume that fits
    /// the distance.
    /// </summary>
    protected void StartTalking()
    {
        IsInLine = true;
        UpdateRadioFilter();
        additionalEffectsSource.Stop();
        additionalEffectsSource.Loop = true;
        additionalEffectsSource.Clip = radioIdleSound;
        additionalEffectsSource.Play();
    }

    /// <summary>
    /// Overrides have to call this base method: while IsInLine stays true, OnFrame would finish the
    /// talk again on each frame.
    /// </summary>
    protected virtual void FinishTalking()
    {
        additionalEffectsSource.Stop();
        additionalEffectsSource.PlayOnce(radioOutroSound);
        currentListener = null;
        IsInLine = false;
    }

    protected void RaiseTalkEnded()
    {
        TalkManager.Current?.CallOnTalkEnded();
        OnTalkInstanceEnded?.Invoke();
    }

    private void UpdateRadioFilter()
    {
        if (!currentListener.Exists())
            return;

        var distance = Vector3.Distance(Transform.Position, currentListener.Position);
        // With the default ranges and curves, a listener at 15 of 30 gives a share of 0.5: the
        // voice is half positional, the radio noise at half volume and the highpass at 1645.5.
        // Beyond 30 the share stays 1. A maximum of 0 is handled apart to avoid dividing by zero.
        var share = maxTalkDistance == 0 ? 0 : Scalar.Clamp01(distance / maxTalkDistance);
        talkSource.Positional = spatialBlendCurve.Evaluate(maxTalkDistance == 0 ? 1 : share);
        additionalEffectsSource.Volume = usingWalkieTalkie ? additionalEffectsVolumeCurve.Evaluate(share) : 0;
        SetFilter(walkieTalkieAudioMixer?.Highpass, highpassLerpRange, share);
        SetFilter(walkieTalkieAudioMixer?.FrequencyGainHigh, eqGainHighLerpRange, share);
        SetFilter(walkieTalkieAudioMixer?.FrequencyGainLow, eqGainLowLerpRange, share);
    }

    /// <summary>A distance of exactly nothing means a voice without a place, which is heard over the radio.</summary>
    private static void SetFilter(MixerParameter? parameter, MinMax<float> range, float share) =>
        parameter?.Set(Scalar.Mix(range.Min, range.Max, Scalar.Clamp01(share == 0 ? range.Max : share)));
}
