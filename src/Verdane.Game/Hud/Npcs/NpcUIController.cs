/*
 * Decides from the quest state what one NPC offers and puts it on the shared badge. Walking up
 * takes the badge and shows a prompt; interacting either starts the single thing on offer or opens
 * the buttons; the end of a talk, a quest change or a closed window leads to ResetInteractions,
 * which works the offer out again. Since several NPCs may stand close together, code that redraws
 * the badge outside TakeBadge first needs to own it. Handlers that matter only while the player is
 * near are added in OnWalkNearby and removed in ReleaseBadge.
 */
namespace Verdane.Game.Hud;

/// <summary>Works out what the player can do with one NPC, and offers it on the HUD's badge.</summary>
public sealed class NpcUIController : Component
{
    [Wired] internal NpcInteractionsController npcInteractionsController;
    [Wired] internal Transform nameBadgeTransform;
    /// <summary>
    /// Without it there is no TalkStep, and the quest and errand interactions are all inactive,
    /// leaving trade and side activities.
    /// </summary>
    internal QuestStepController? npcTalkQuestStep;
    /// <summary>
    /// Only types listed here can be offered, and the list's order is kept by
    /// GetAllActiveInteractions.
    /// </summary>
    internal List<ButtonToAction> buttonsActions = [];

    /// <summary>
    /// Null while nobody is near. It also remembers whose hand event was subscribed to, so that
    /// ReleaseBadge removes the handler from that same player.
    /// </summary>
    private PlayerController? nearbyPlayer;

    public Transform NameBadgeTransform => nameBadgeTransform;

    private static NpcBadgeController Badge => HUDManager.Instance.NpcBadgeController;
    private static bool IsOnErrand => QuestsManager.Instance.ActiveQuest is GenericQuest;

    private NpcInteractionsController Npc => npcInteractionsController;
    private StoryQuestStep? TalkStep => npcTalkQuestStep?.questStep;
    private bool IsTalkStepInProgress => TalkStep is { } step && QuestsManager.Instance.IsQuestStepInProgress(step);

    /// <summary>
    /// While the talk step is in progress, either StoryQuest or Errand is active, depending on the
    /// kind of the active quest, and neither of the New types is. Otherwise Errand needs a finished
    /// errand that starts with this step, and the New types an available quest that does. Trade is
    /// open when it has no gate, or once the gate's step is in progress or completed.
    /// </summary>
    public bool IsInteractionActive(NpcInteractionType type) => type switch
    {
        NpcInteractionType.Trade => ActionOf(type)?.QuestStepToUnlock is not { } gate
            || QuestsManager.Instance.IsQuestStepInProgress(gate)
            || QuestsManager.Instance.IsQuestStepCompleted(gate),
        NpcInteractionType.StoryQuest => IsTalkStepInProgress && !IsOnErrand,
        NpcInteractionType.Errand => IsTalkStepInProgress
            ? IsOnErrand
            : TalkStep is { } step && GenericQuestsController.Instance.GetFinishedQuestStartingWith(step) is not null,
        NpcInteractionType.SideActivity => Npc.CanClaimMilestone(),
        NpcInteractionType.NewStoryQuest =>
            !IsTalkStepInProgress && TalkStep is { } step && QuestsManager.Instance.GetAvailableQuestStartingWith(step) is not null,
        NpcInteractionType.NewErrand =>
            !IsTalkStepInProgress && TalkStep is { } step
                && GenericQuestsController.Instance.GetAvailableQuestStartingWith(step) is not null,
        _ => false,
    };

    public List<ButtonToAction> GetAllActiveInteractions() => buttonsActions.FindAll(action => IsInteractionActive(action.Type));

    public int GetActiveInteractionCount() => GetAllActiveInteractions().Count;

    /// <summary>
    /// Fails when nothing is active, so check the count first, as Interact does.
    /// </summary>
    public NpcInteractionType GetActiveInteractionType() => GetAllActiveInteractions()[0].Type;

    /// <summary>Offers anew whatever there is to do now, as if the player had just come.</summary>
    public void ResetInteractions()
    {
        // Comes before the ownership check, because the NPC's own interaction has to end even if
        // the badge is now with someone else.
        Npc.ResetInteraction();

        // A talk can end after the player has moved on to someone else.
        if (!Badge.IsOwnedBy(this))
            return;
        Badge.SetupNPCBadge(Npc.npcDescription, IsTalkStepInProgress);
        Badge.SetButtonsActive(false);
        Badge.ShowRemark(null);
        UpdateButtons();
        SetInteractionUI();
    }

    protected override void OnEnable()
    {
        Npc.OnPlayerNearbyEvent += OnWalkNearby;
        Npc.OnPlayerWalkAwayEvent += OnWalkAway;
        Npc.OnPlayerInteractEvent += OnPlayerInteraction;
        Npc.OnInteractionStarted += HideUI;
        Npc.OnInteractionEnded += OnNpcTalkFinished;
        QuestsManager.Instance.OnQuestStepActivation += UpdateActiveUI;
        QuestsManager.Instance.OnQuestActivated += OnQuestActivated;
    }

    protected override void OnDisable()
    {
        Npc.OnPlayerNearbyEvent -= OnWalkNearby;
        Npc.OnPlayerWalkAwayEvent -= OnWalkAway;
        Npc.OnPlayerInteractEvent -= OnPlayerInteraction;
        Npc.OnInteractionStarted -= HideUI;
        Npc.OnInteractionEnded -= OnNpcTalkFinished;
        // Current with the null check passes over a manager that no longer exists.
        QuestsManager.Current?.OnQuestStepActivation -= UpdateActiveUI;
        QuestsManager.Current?.OnQuestActivated -= OnQuestActivated;
        // An NPC disabled while the player is near gets its nearby handlers removed here too, and
        // the badge is given up.
        ReleaseBadge();
    }

    /// <summary>Where two stand together, the badge goes to the one that the player would talk to now.</summary>
    protected override void OnFrame()
    {
        // During a talk the badge stays where it is. Otherwise, of two NPCs in range, the one
        // whose trigger is the player's present offer takes it, even if the other was walked up to
        // last.
        if (nearbyPlayer is not null && !Badge.IsOwnedBy(this) && !NPCTalkController.IsAnyNPCTalking
            && nearbyPlayer.GetInChildren<PlayerInteracter>()?.Offer?.Target == Npc.InteractTrigger)
        {
            TakeBadge();
        }
    }

    private ButtonToAction? ActionOf(NpcInteractionType type) => buttonsActions.Find(action => action.Type == type);

    private void OnWalkNearby()
    {
        // Clears the handlers of an earlier approach, so that a repeated event does not subscribe
        // them twice.
        ReleaseBadge();
        TakeBadge();
        Badge.OnFreed += TakeBadge;
        UiWindow.OnWindowActivityChange += OnWindowActivityChange;
        LocalizationController.Instance.onLanguageChange += ResetInteractions;
        nearbyPlayer = PlayerIdentity.LocalPlayerInstance;
        nearbyPlayer?.OnDominantHandChanged += ResetInteractions;
    }

    private void OnWalkAway()
    {
        Npc.DisableShopView();
        ReleaseBadge();
    }

    /// <summary>Shows whom the player can talk to. It also runs once the player has left somebody else who stands near.</summary>
    private void TakeBadge()
    {
        // A choice that was open here has gone with the badge.
        Npc.ResetInteraction();
        // Show leaves the prompt unset, so SetInteractionUI follows. The buttons get this NPC's
        // actions only in UpdateButtons, which OnPlayerInteraction runs before it can open them.
        Badge.Show(Npc.npcDescription, IsTalkStepInProgress, this);
        SetInteractionUI();
    }

    private void ReleaseBadge()
    {
        // Must come before Hide, which raises OnFreed: still subscribed, this NPC would take the
        // badge straight back from itself.
        HUDManager.Current?.NpcBadgeController.OnFreed -= TakeBadge;
        HUDManager.Current?.NpcBadgeController.Hide(this);
        UiWindow.OnWindowActivityChange -= OnWindowActivityChange;
        LocalizationController.Instance.onLanguageChange -= ResetInteractions;
        nearbyPlayer?.OnDominantHandChanged -= ResetInteractions;
        nearbyPlayer = null;
    }

    private void OnPlayerInteraction()
    {
        Badge.SetupNPCButtonIcon(NpcInteractionType.Trade, Npc.npcDescription);
        UpdateButtons();
        if (!NPCTalkController.IsAnyNPCTalking)
            Interact(GetActiveInteractionCount());
    }

    private void Interact(int activeInteractionCount)
    {
        // A talk step in progress goes before everything else. With the talk and trade both active
        // the count is 2, yet the talk starts at once and no choice opens.
        if (IsTalkStepInProgress)
            ActivateQuestButtonAction();
        else if (activeInteractionCount == 1)
            ActionOf(GetActiveInteractionType())?.ButtonOnClick.Raise();
        else if (activeInteractionCount > 1)
            Badge.SetInteractionUI();
        else
            Npc.OnInteractionWhenNoTasks();
    }

    private void HideUI()
    {
        if (!Badge.IsOwnedBy(this))
            return;

        // Nobody has to hear out small talk, so what there is to do stays on offer.
        if (Npc.CurrentDialogues is SmallTalkVoiceLineDialogues { Dialogues: [var words, ..] })
        {
            Badge.ShowRemark(words.TextKey);
            return;
        }

        Badge.SetButtonsActive(false);
        Badge.DisableInteractionText();
        Badge.ShowRemark(null);
    }

    private void OnNpcTalkFinished() => ResetInteractions();

    private void OnWindowActivityChange(UiWindow window, bool isActive)
    {
        // Only a window that closes after the player has interacted with this NPC matters, since
        // the offer may have changed behind it.
        if (!isActive && Npc.HasInteracted)
            ResetInteractions();
    }

    /// <summary>No step follows the last quest that is open to the player.</summary>
    private void OnQuestActivated(StoryQuest? quest)
    {
        if (quest is null)
            UpdateActiveUI(null);
    }

    private void UpdateActiveUI(StoryQuestStep? currentStep)
    {
        // The step itself is not looked at, as any step may change what is on offer. An NPC
        // without a talk step, or with nobody near, has nothing to redraw.
        if (TalkStep is not null && nearbyPlayer is not null)
            ResetInteractions();
    }

    private void UpdateButtons()
    {
        foreach (var action in buttonsActions)
        {
            // Registered again on each update, because the badge is shared and may still hold
            // another NPC's action for this type.
            Badge.SetButtonAction(action.Type, action.ButtonOnClick);
            Badge.SetButtonInteractable(action.Type, IsInteractionActive(action.Type));
        }
    }

    private void SetInteractionUI()
    {
        var available = GetAllActiveInteractions();
        if (available.Count == 0)
            Badge.SetInteractionsUIActive(false);
        else
            Badge.SetInteractionText(GetInteractionType(available));
    }

    private NpcInteractionType GetInteractionType(List<ButtonToAction> activeInteractions)
    {
        // Matches the order in Interact, so the prompt names what the key will do. With a talk
        // step in progress it names the talk even if trade is open too; without one, trade alone
        // gives Trade, and trade with a side activity gives MultipleInteraction.
        if (IsTalkStepInProgress)
            return IsOnErrand ? NpcInteractionType.Errand : NpcInteractionType.StoryQuest;

        return activeInteractions is [var only] ? only.Type : NpcInteractionType.MultipleInteraction;
    }

    /// <summary>
    /// Serves errands as well, since Interact calls it for whatever talk step is in progress. An
    /// NPC with a talk step therefore needs a StoryQuest entry, or nothing is raised.
    /// </summary>
    private void ActivateQuestButtonAction() => ActionOf(NpcInteractionType.StoryQuest)?.ButtonOnClick.Raise();

    /// <summary>What one of the badge's buttons does for this NPC.</summary>
    public sealed class ButtonToAction
    {
        public ButtonToAction(NpcInteractionType type, Action onClick)
        {
            Type = type;
            ButtonOnClick.Wire(onClick);
        }

        public NpcInteractionType Type { get; }

        /// <summary>
        /// The badge's button and Interact raise this same event, so choosing from the row and
        /// taking the single offer do the same thing.
        /// </summary>
        public WiredEvent ButtonOnClick { get; } = new();

        /// <summary>Trading stays shut until this step is reached.</summary>
        public StoryQuestStep? QuestStepToUnlock { get; init; }
    }
}
