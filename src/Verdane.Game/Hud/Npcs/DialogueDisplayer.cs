/*
 * Runs an NPC's subtitles in a routine that changes the text when the voice reaches the next line.
 * DisplayDialogues ends whatever was showing, fills the panel and starts the routine, which closes
 * the panel once the talker stops. The speaker steers it from outside through
 * ShouldSkipCurrentLine and SkipEntireDialogue, and can follow it through CurrentDialogue and
 * IsDisplayingLastDialogue.
 */
namespace Verdane.Game.Hud;

/// <summary>Shows an NPC's subtitles, one line at a time, in step with the voice.</summary>
public sealed class DialogueDisplayer : Component
{
    [Wired] internal Gauge skipSlider;
    [Wired] internal Label description;
    [Wired] internal Label questNPCName;
    [Wired] internal Image avatar;
    [Wired] internal SceneObject dialoguePanel;

    /// <summary>Set by the speaker to end the wait for the next line.</summary>
    public bool ShouldSkipCurrentLine { get; set; }

    public PhraseTiming? CurrentDialogue { get; private set; }
    public bool IsDisplayingLastDialogue { get; private set; }

    public void DisplayDialogues(VoiceLineDialogues dialogues)
    {
        if (!dialogues.DisplaysVoiceLineWindow || !IsLive || NPCList.Instance.GetNpcData(dialogues.NPCName) is not { } npc)
            return;
        // Without this, an earlier routine would go on writing to the same label.
        SkipEntireDialogue();
        skipSlider.Value = 0;
        SetQuestGiverData(npc);
        SetDialoguePanelState(true);
        StartRoutine(DialogueStepControl(dialogues.Dialogues, npc.Talker));
    }

    public void UpdateSkipProgress(float progress) => skipSlider.Value = progress;

    public void SetDialoguePanelState(bool state) => dialoguePanel.SetActive(state);

    public void SkipEntireDialogue()
    {
        // The routine is stopped before Close clears the state that it writes.
        StopRoutines();
        Close();
    }

    protected override void OnDisable() => Close();

    private void SetQuestGiverData(NPCInfo npc)
    {
        avatar.Sprite = npc.Icon;
        questNPCName.Text = npc.GetName();
    }

    private void Close()
    {
        SetDialoguePanelState(false);
        description.Text = "";
        CurrentDialogue = null;
        IsDisplayingLastDialogue = false;
        ShouldSkipCurrentLine = false;
    }

    private IEnumerator<Wait> DialogueStepControl(IReadOnlyList<PhraseTiming> lines, NPCTalkController talker)
    {
        for (var i = 0; i < lines.Count; i++)
        {
            CurrentDialogue = lines[i];
            description.Text = LocalizationController.Text(lines[i].TextKey);
            IsDisplayingLastDialogue = i == lines.Count - 1;
            // Measured from the voice for each line, so small delays do not add up: if the next
            // line starts at 5.0 and playback is at 3.2, this one stays for 1.8 seconds. A result
            // of zero or less moves on at once. The last line has no successor and is held by the
            // wait after the loop.
            var secondsLeft = IsDisplayingLastDialogue ? 0 : lines[i + 1].StartPosition - talker.GetPlaybackTime();
            for (; secondsLeft > 0 && !ShouldSkipCurrentLine; secondsLeft -= Time.UnscaledDelta)
                yield return Wait.Frame;
            // Cleared after each line, so that one request skips one line.
            ShouldSkipCurrentLine = false;
        }

        yield return talker.WaitUntilStopTalking;
        Close();
    }
}
