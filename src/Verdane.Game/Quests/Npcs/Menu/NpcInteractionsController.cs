/*
 * Links one NPC's use zone, voice and shop window to the quest system and reports each stage
 * through events. Entering and leaving the zone sets IsPlayerNearby; using it raises
 * OnPlayerInteractEvent once, until the talk ends, the player leaves or ResetInteraction is
 * called. The click methods advance TalkStep, activate a quest, claim a milestone or open the
 * shop. Lines go through PlayNpcVoiceLine, which keeps the current one in CurrentDialogues until
 * the speaker reports the end. Closing the shop sets WasUsingUi, which NpcSmallTalksController
 * reads and clears.
 */
namespace Verdane.Game.Quests;

/// <summary>Watches for the local player at an NPC, and carries out the entries of the NPC's menu.</summary>
public sealed class NpcInteractionsController : Component
{
    [Wired] internal InteractController interactTrigger;
    [Wired] internal NpcDescription npcDescription;

    /// <summary>Holds the step that talking to this NPC advances, with which the NPC's quests and errands begin.</summary>
    [Wired] internal QuestStepController stepController;
    [Wired] internal NPCTalkController speaker;
    internal List<VoiceLineDialogues> noTasksVoiceLineDialogues = [];
    internal WorldUIWindowDisplayer? uiWindowDisplayer;

    private VoiceLineDialogues? lastNoTasksVoiceLineDialogue;

    public event Action? OnInteractionStarted;
    public event Action? OnInteractionEnded;
    public event Action? OnPlayerNearbyEvent;
    public event Action? OnPlayerWalkAwayEvent;
    public event Action? OnPlayerInteractEvent;
    public event Action? OnDisableShopView;

    public InteractController InteractTrigger => interactTrigger;
    public NpcDescription NpcDescription => npcDescription;
    public StoryQuestStep TalkStep => stepController.StoryQuestStep;
    public VoiceLineDialogues? CurrentDialogues { get; private set; }
    public bool IsPlayerNearby { get; private set; }
    public bool HasInteracted { get; private set; }

    /// <summary>The player has closed or left one of this NPC's windows, and is owed a farewell.</summary>
    public bool WasUsingUi { get; set; }

    public void UpdateQuestStep() => stepController.UpdateQuestStep();

    public void OnStoryQuestClick() => UpdateQuestStep();

    /// <summary>
    /// If TalkStep is not in progress and a finished quest starts with it, the click only tries to
    /// activate that quest again. In all other cases it advances the step.
    /// </summary>
    public void OnErrandClick()
    {
        if (!QuestsManager.Instance.IsQuestStepInProgress(TalkStep)
            && GenericQuestsController.Instance.GetFinishedQuestStartingWith(TalkStep) is { } finished)
        {
            QuestsManager.Instance.TryToActivateQuest(finished);
        }
        else
        {
            UpdateQuestStep();
        }
    }

    public void OnNewStoryQuestClick()
    {
        if (!QuestsManager.Instance.IsQuestStepInProgress(TalkStep))
            ActivateNewQuest(QuestsManager.Instance.GetAvailableQuestStartingWith(TalkStep));
    }

    public void OnNewErrandClick()
    {
        if (!QuestsManager.Instance.IsQuestStepInProgress(TalkStep))
            ActivateNewQuest(GenericQuestsController.Instance.GetAvailableQuestStartingWith(TalkStep));
    }

    /// <summary>
    /// Advances the talk step right after activation, so the click that accepts a quest also counts
    /// as its opening talk. A null quest or a refused activation leaves the step as it was.
    /// </summary>
    public void ActivateNewQuest(StoryQuest? quest)
    {
        if (quest is not null && QuestsManager.Instance.TryToActivateQuest(quest))
            UpdateQuestStep();
    }

    public bool CanClaimMilestone() =>
        SideActivitiesController.Instance.CanClaimSideActivityMilestone(npcDescription.SideActivity)
        && SideActivitiesController.Instance.GetTrackedMilestone(npcDescription.SideActivity)?.Npc == npcDescription.name;

    public void OnSideActivityClick()
    {
        if (!CanClaimMilestone())
            return;

        // The line is looked up while this milestone is still the tracked one; after
        // CompleteMilestone the lookup could give another or none.
        PlayNpcVoiceLine(SideActivitiesController.Instance.GetTrackedMilestone(npcDescription.SideActivity)?.CompletionVoiceline);
        SideActivitiesController.Instance.CompleteMilestone(npcDescription.SideActivity);
    }

    public void OnShopClick()
    {
        if (uiWindowDisplayer?.ShowWindow() is not { } window)
            return;

        // Removing the handler first keeps a second click on an open shop from subscribing twice,
        // which would take leave twice on closing.
        window.OnDisableEvent -= OnShopClosed;
        window.OnDisableEvent += OnShopClosed;
        OnInteractionStarted?.Invoke();
    }

    public void DisableShopView()
    {
        if (uiWindowDisplayer is null)
            return;

        // Closing the shop takes leave already.
        uiWindowDisplayer.HideWindow();
        if (!UiWindow.IsUIClosed())
            LeaveWindow();
    }

    /// <summary>Never says the same line twice in a row.</summary>
    public void OnInteractionWhenNoTasks()
    {
        var lines = noTasksVoiceLineDialogues;
        if (!IsPlayerNearby || lines.Count == 0)
            return;

        var index = Rng.Range(0, lines.Count - 1);
        // A repeat moves on to the next line: with three lines, drawing index 1 again gives (1 +
        // 1) % 3 = 2. A single line has no alternative, as (0 + 1) % 1 = 0, and is repeated.
        if (lines[index] == lastNoTasksVoiceLineDialogue)
            index = (index + 1) % lines.Count;

        lastNoTasksVoiceLineDialogue = lines[index];
        PlayNpcVoiceLine(lines[index]);
    }

    /// <summary>
    /// A null line, or one without a clip, still replaces CurrentDialogues and raises
    /// OnInteractionStarted; only the sound is left out.
    /// </summary>
    public void PlayNpcVoiceLine(VoiceLineDialogues? line)
    {
        CurrentDialogues = line;
        if (line?.Clip is not null)
            speaker.PlayToLocalPlayer(line);

        OnInteractionStarted?.Invoke();
    }

    public void ResetInteraction() => (CurrentDialogues, HasInteracted) = (null, false);

    public void SetIsPlayerNearby(bool isNearby)
    {
        IsPlayerNearby = isNearby;
        // Leaving clears the mark, so that the next visit can interact again; arriving does not
        // change it.
        HasInteracted &= isNearby;
        (isNearby ? OnPlayerNearbyEvent : OnPlayerWalkAwayEvent)?.Invoke();
    }

    protected override void OnEnable()
    {
        speaker.OnTalkInstanceEnded += OnTalkFinished;
        interactTrigger.LocalTriggerEvents.onTriggerEnter += OnZoneEntered;
        interactTrigger.LocalTriggerEvents.onTriggerExit += OnZoneLeft;
        interactTrigger.OnInteract += OnZoneUsed;
    }

    protected override void OnDisable()
    {
        speaker.OnTalkInstanceEnded -= OnTalkFinished;
        interactTrigger.LocalTriggerEvents.onTriggerEnter -= OnZoneEntered;
        interactTrigger.LocalTriggerEvents.onTriggerExit -= OnZoneLeft;
        interactTrigger.OnInteract -= OnZoneUsed;
    }

    private void OnZoneEntered(Collider other)
    {
        if (other.IsLocalInteracter())
            SetIsPlayerNearby(true);
    }

    private void OnZoneLeft(Collider other)
    {
        if (other.IsLocalInteracter())
            SetIsPlayerNearby(false);
    }

    private void OnZoneUsed()
    {
        if (HasInteracted)
            return;

        // A press during a line that matters does nothing, so it must not use up this visit.
        NPCTalkController.CutSmallTalk();
        if (NPCTalkController.IsAnyNPCTalking)
            return;

        // Has to come after CutSmallTalk: if this NPC's own small talk is cut, OnTalkFinished runs
        // within that call and sets HasInteracted back to false.
        HasInteracted = true;
        OnPlayerInteractEvent?.Invoke();
    }

    private void OnTalkFinished()
    {
        // Handlers run before the reset, so they can still read CurrentDialogues.
        OnInteractionEnded?.Invoke();
        ResetInteraction();
    }

    private void OnShopClosed(ComponentLifecycleEvents window)
    {
        window.OnDisableEvent -= OnShopClosed;
        LeaveWindow();
    }

    private void LeaveWindow()
    {
        // Set before the event, because the farewell handler says nothing unless the flag is
        // already true.
        WasUsingUi = true;
        OnDisableShopView?.Invoke();
    }
}
