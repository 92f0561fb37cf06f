namespace Verdane.Game.Quests;

/// <summary>Speaks an NPC's lines, with subtitles. Lines are local: other players do not hear them.</summary>
public sealed class NPCTalkController : TalkController
{
    private static int talkingNPCsCount;
    private static NPCTalkController? smallTalker;

    private Routine? startDelay;
    private bool isCounted;

    public NPCTalkController() => WaitUntilStopTalking = Wait.While(() => IsTalking);

    public static bool IsAnyNPCTalking => talkingNPCsCount > 0;

    /// <summary>From when a line is chosen until it has been said.</summary>
    public bool IsEngaged => isCounted;

    public Wait WaitUntilStopTalking { get; }

    private static DialogueDisplayer? Subtitles => HUDManager.Current?.DialogueDisplayer;

    public static void ResetNPCTalkingCount() => talkingNPCsCount = 0;

    /// <summary>Breaks off a word in passing, for a player who has something to say. A line that matters goes on.</summary>
    public static void CutSmallTalk() => smallTalker?.BreakOff();

    public void PlayToLocalPlayer(VoiceLineDialogues line) => PlayDialogue(PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot, line);

    /// <summary>Refused while a line is playing. A line that has yet to start is replaced.</summary>
    public void PlayDialogue(Transform? listener, VoiceLineDialogues line)
    {
        if (IsInLine || !IsLive)
            return;

        if (line is SmallTalkVoiceLineDialogues)
            smallTalker = this;
        Prepare(listener, line.CanUseWalkieTalkie);
        talkSource.Clip = line.Clip;
        SetCounted(true);
        TalkManager.Instance.CallOnTalkStarted();
        startDelay?.Stop();
        startDelay = StartRoutine(StartAfterDelay(line));
    }

    public float GetPlaybackTime() => IsTalking ? talkSource.Playhead : 0;

    public void SkipCurrentLine()
    {
        if (!IsTalking || Subtitles is not { CurrentDialogue: { } shown } subtitles)
            return;

        if (subtitles.IsDisplayingLastDialogue)
        {
            talkSource.Stop();
            return;
        }

        subtitles.ShouldSkipCurrentLine = true;
        talkSource.Playhead = MathF.Max(talkSource.Playhead, shown.EndPosition);
    }

    public void SkipEntireDialogue()
    {
        if (!IsTalking || Subtitles is not { CurrentDialogue: not null } subtitles)
            return;

        subtitles.SkipEntireDialogue();
        talkSource.Stop();
    }

    protected override void OnEnable() => DialoguesSkipController.OnSkipDialogueLine += SkipCurrentLine;

    protected override void OnDisable()
    {
        DialoguesSkipController.OnSkipDialogueLine -= SkipCurrentLine;
        if (!isCounted)
            return;

        // A speaker who vanishes in mid-line must not keep everything else waiting for silence.
        SetCounted(false);
        TalkManager.Current?.CallOnTalkEnded();
    }

    protected override void FinishTalking()
    {
        base.FinishTalking();
        SetCounted(false);
        talkSource.Clip?.Unload();
        RaiseTalkEnded();
    }

    private void BreakOff()
    {
        startDelay?.Stop();
        talkSource.Stop();
        FinishTalking();
    }

    private void SetCounted(bool isTalker)
    {
        if (!isTalker && smallTalker == this)
            smallTalker = null;
        if (isCounted != isTalker)
            talkingNPCsCount = Math.Max(0, talkingNPCsCount + (isTalker ? 1 : -1));

        isCounted = isTalker;
    }

    private IEnumerator<Wait> StartAfterDelay(VoiceLineDialogues line)
    {
        yield return Wait.Seconds(line.DelaySeconds);
        talkSource.Playhead = 0;
        talkSource.Play();
        StartTalking();
        Subtitles?.DisplayDialogues(line);
    }
}
