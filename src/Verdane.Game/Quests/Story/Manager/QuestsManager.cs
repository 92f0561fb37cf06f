/*
 * Drives one quest at a time from the character's saved ActiveQuestId. InitializeQuests attaches
 * to the save, whose change event leads to ChangeActiveQuest; that clears the old steps and has
 * SetupActiveSteps start the new ones. Progress comes in through UpdateStepProgress, and a step at
 * its target goes by way of its closing line to CompleteQuestStep, which starts the next batch or,
 * with no step left, ends the quest. StepSequence knows which steps are active and StepDialogues
 * which lines are awaited, while the counters live in the save, so the active steps can be rebuilt
 * from it.
 */
namespace Verdane.Game.Quests;

/// <summary>Runs the local character's active quest: starts its steps, applies progress, and moves on when it is done.</summary>
public sealed class QuestsManager : SceneSingleton<QuestsManager>, IAutoFindSingleton, IQuestNotifier
{
    /// <summary>
    /// Given as the target id by actions that have none and are matched by their additional data.
    /// </summary>
    public const int NoTarget = -1;

    [Wired] internal QuestListContainer questList;
    [Wired] internal INextQuestStrategy nextQuestStrategy;
    internal bool shouldNextQuestActivateAutomatically;

    /// <summary>Steps of these kinds never take over what the backpack already holds.</summary>
    internal List<QuestStepType> stepTypesNotToCheckOnActivation = [];

    private readonly List<StoryQuest> questsToUnlock = [];
    private readonly List<StoryQuest> genericQuests = [];
    private readonly StepSequence steps = new();
    private readonly StepDialogues dialogues;
    private readonly QuestActionReporter reporter;
    /// <summary>
    /// Set while CompleteQuest hands out rewards, so that OnLevelUp holds back.
    /// </summary>
    private bool isClaiming;

    private Action<ZombieHitInfo>? onZombieKill;
    /// <summary>
    /// The save that was subscribed to, kept so that OnDisable detaches from that same one even if
    /// the current save is another by then.
    /// </summary>
    private PlayerCharacterSave? observed;

    /// <summary>The story quest that an errand has pushed aside.</summary>
    private StoryQuest? interrupted;

    public QuestsManager()
    {
        // Created here because field initializers cannot refer to this or to instance methods.
        reporter = new QuestActionReporter(this);
        dialogues = new StepDialogues(IsActive, CompleteQuestStep);
    }

    public event Action<StoryQuest>? OnNewStoryQuestActivate;
    public event Action<StoryQuest?>? OnQuestActivated;
    public event Action<StoryQuest>? OnQuestCompleted;
    public event Action<StoryQuest>? OnQuestClaimed;
    public event Action<StoryQuestStep>? OnQuestStepUpdate;
    /// <summary>
    /// The counter has reached its target; OnQuestStepCompleted is raised later, by
    /// CompleteQuestStep.
    /// </summary>
    public event Action<StoryQuestStep>? OnQuestStepCompletedStarted;

    /// <summary>The marked step, which is the first of the active ones, has changed.</summary>
    public event Action<StoryQuestStep>? OnActivateQuestStepsChange;
    public event Action<StoryQuestStep>? OnQuestStepActivation;
    public event Action<StoryQuestStep>? OnQuestStepCompleted;
    public event Action? OnUnfinishedQuestStepCompleted;
    public event Action<Quest>? OnNewQuestAvailable;
    public event Action? NextStepsActivated;
    public event Action? OnInitialized;

    public StoryQuest? ActiveQuest { get; private set; }
    public StoryQuest? LastQuest { get; set; }
    public INextQuestStrategy NextQuestStrategy => nextQuestStrategy;

    /// <summary>The story quest to go on with: the one that was left for an errand, or whichever is due.</summary>
    public StoryQuest? NextStoryQuest => interrupted is { IsCompleted: false } ? interrupted : nextQuestStrategy.GetNextQuest();

    /// <summary>The active steps in order of activation, each with its index in the active quest.</summary>
    public OrderedDictionary<StoryQuestStep, int> ActiveSteps => steps.Active;

    internal IReadOnlyList<StoryQuest> QuestsToUnlock => questsToUnlock;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    /// <summary>
    /// Campaign quests are searched first, so one of them wins over an errand with the same id.
    /// </summary>
    public StoryQuest? GetQuestById(int id) => questList.GetQuestById(id) ?? genericQuests.Find(quest => quest.Id == id);

    /// <summary>Registers an errand, in place of an earlier one made from the same template.</summary>
    public void AddAdditionalQuest(StoryQuest quest)
    {
        genericQuests.RemoveAll(known => known.Id == quest.Id);
        genericQuests.Add(quest);
    }

    public void AddQuestsOnLevelChange()
    {
        // FindAll makes a new list, so listeners may change questsToUnlock meanwhile. Quests
        // already in the save are skipped and not announced again.
        foreach (var quest in questsToUnlock.FindAll(quest => quest.IsAvailable && Character.GetQuestInProgress(quest.Id) is null))
        {
            Character.AddQuest(quest);
            OnNewQuestAvailable?.Invoke(quest);
        }

        GenericQuestsController.Current?.InitializeRemainingQuests(ignorePreviousQuestRequirement: false);

        // The saved id also counts: at start-up it names a quest that has yet to be set up.
        if (shouldNextQuestActivateAutomatically && ActiveQuest is null && GetQuestById(Character.ActiveQuestId) is null)
            ActivateNextQuest();
    }

    public bool TryToActivateQuest(StoryQuest quest)
    {
        // A quest that is no longer available can still be taken up again if the save holds
        // progress for it.
        if (!quest.IsAvailable && Character.GetQuestInProgress(quest.Id) is null)
            return false;

        Character.ActiveQuestId = (byte)quest.Id;
        quest.SendStateChangeEvent(true);
        return true;
    }

    /// <summary>
    /// Writes 0, the id that stands for no quest, when nothing is due.
    /// </summary>
    public void ActivateNextQuest() => Character.ActiveQuestId = (byte)(NextStoryQuest?.Id ?? 0);

    public void RefreshSteps(int questId)
    {
        // Setting up again rereads the saved counters, so steps changed there are passed over or
        // reopened. Other quests need nothing, as their steps are not running.
        if (ActiveQuest?.Id == questId)
            SetupActiveSteps(ActiveQuest);
    }

    /// <summary>Gives an action to the first active step that accepts it.</summary>
    public void UpdateStepProgress(QuestStepType questStepType, int targetId, int progressToIncrement, object? additionalQuestData = null)
    {
        foreach (var step in ActiveSteps.Keys)
        {
            if (step.StepType != questStepType || !step.CanUpdateProgression(targetId, additionalQuestData))
                continue;

            // The update may complete the step and change ActiveSteps, so the loop must not go on
            // after it.
            UpdateStepProgress(step, progressToIncrement);
            return;
        }
    }

    public void UpdateStepProgress(StoryQuestStep? step, int progress)
    {
        // A step at its target may still be waiting for its closing line. Ignoring further
        // progress keeps it from finishing twice or dropping back.
        if (step is null || !this.IsQuestStepInProgress(step) || IsAtTarget(step))
            return;

        var entry = this.GetActiveQuestStepInfo(step);
        // Checked before the counter moves, so an unmet condition leaves the progress as it was.
        if (!entry.CheckConditionToUpdate())
        {
            entry.AfterConditionNotFulfilled();
            return;
        }

        Character.ChangeStepProgress(ActiveSteps[step], progress);
        // Read before the event, because a listener might end the step, and IsAtTarget throws for
        // a step that is not active. With a target of 3, going from 1 to 2 stops after the event,
        // while going from 2 to 3 carries on.
        var isReached = IsAtTarget(step);
        OnQuestStepUpdate?.Invoke(step);
        if (!isReached)
            return;

        // The items change hands along with the counter: a save made during the closing line would otherwise lose the prizes.
        entry.AfterConditionFulfilled();
        AutoSaveController.SaveSoon();
        OnQuestStepCompletedStarted?.Invoke(step);
        // With no line to play and nobody talking, this completes the step before it returns;
        // otherwise CompleteQuestStep runs later.
        dialogues.HandleCompletionStoryQuestStep(entry);
    }

    /// <summary>Leads back to an earlier step if what it gathered is no longer there.</summary>
    public void RecountGathered()
    {
        if (ActiveQuest is { } quest && GatheringRecount.ReopenWhatIsShort(this, quest))
            SetupActiveSteps(quest);
    }

    public void CallUpdateStepEvent(StoryQuestStep step)
    {
        if (ActiveSteps.ContainsKey(step))
            OnQuestStepUpdate?.Invoke(step);
    }

    public void CompleteQuest(StoryQuest quest)
    {
        // A completed quest fails this test, so a second call pays no second reward.
        if (!this.IsQuestInProgress(quest))
            return;

        OnQuestCompleted?.Invoke(quest);
        // Rewards are not asked for here because ClaimQuest hands them out below.
        quest.CompleteQuest(collectRewards: false);
        quest.SendStateChangeEvent(false);
        questsToUnlock.Remove(quest);

        // A reward may raise the level, and the next quest is not to begin before this one has been seen off.
        isClaiming = true;
        ClaimQuest(quest);
        isClaiming = false;
        // Makes up for any level gained during the claim, which OnLevelUp passed over.
        AddQuestsOnLevelChange();
        AnalyticsController.CompleteQuest(quest);
    }

    public void ClaimQuest(StoryQuest quest)
    {
        quest.ClaimRewards(RewardSource.Quest);
        AutoSaveController.SaveSoon();
        OnQuestClaimed?.Invoke(quest);
    }

    /// <summary>Achievements have no display of their own.</summary>
    public void DisplayQuest(StoryQuest quest)
    {
    }

    public void SubscribeOnZombieKill(Action<ZombieHitInfo> listener) => onZombieKill += listener;

    public void UnSubscribeOnZombieKill(Action<ZombieHitInfo> listener) => onZombieKill -= listener;

    /// <summary>Ends a step, whatever its counter says, and starts what follows.</summary>
    internal void CompleteQuestStep(StoryQuestStepInfo entry)
    {
        // The call may come from a dialogue callback, so the entry has to be checked against what
        // is active now.
        if (ActiveQuest is not { } quest || !IsActive(entry))
            return;

        OnQuestStepCompleted?.Invoke(entry.Step);
        steps.Complete(entry.Step);
        // The count includes steps that were passed over as already done. In a quest of four,
        // finishing the third gives 3 and raises the event; finishing the fourth does not.
        if (steps.CompletedCount < quest.QuestSteps.Count)
            OnUnfinishedQuestStepCompleted?.Invoke();

        // The next batch has to wait until all of the current one is done; until then the mark
        // moves to the longest active step.
        if (this.GetFirstActiveStep() is { } remaining)
            Mark(remaining);
        else
            TryActivateNextSteps(quest);
    }

    protected override void OnEnable()
    {
        if (RoomSettingsController.Instance.IsRoomPVP)
            return;

        GameManager.OnGameReady += InitializeQuests;
    }

    /// <summary>
    /// Only names the quest and starts no steps. It also applies in PvP, where InitializeQuests is
    /// not subscribed.
    /// </summary>
    protected override void OnStart() => ActiveQuest ??= GetQuestById(Character.ActiveQuestId);

    protected override void OnFrame() => dialogues.ResumeIfSilent();

    protected override void OnDisable()
    {
        GameManager.OnGameReady -= InitializeQuests;
        observed?.OnLevelUpEvent -= OnLevelUp;
        observed?.OnActiveQuestChanged -= ChangeActiveQuest;
        ZombieManager.Current?.zombieDeathWithInfo -= PassOnKill;
        reporter.StopListening();
        dialogues.DropAwaitedActions();
    }

    private void InitializeQuests()
    {
        // Unsubscribes itself, so that a repeated event does not attach the listeners twice.
        GameManager.OnGameReady -= InitializeQuests;
        reporter.Listen();
        ZombieManager.Current?.zombieDeathWithInfo += PassOnKill;
        questsToUnlock.AddRange(questList.Quests.Where(quest => !quest.IsCompleted && !quest.IsDisabled));
        // Comes before the save is observed, so a quest chosen in here is started once, by the
        // check of ActiveQuestId below.
        AddQuestsOnLevelChange();

        observed = Character;
        observed.OnLevelUpEvent += OnLevelUp;
        observed.OnActiveQuestChanged += ChangeActiveQuest;
        if (observed.ActiveQuestId != 0)
            ChangeActiveQuest(observed.ActiveQuestId);
        else if (!questList.InitialQuest.IsCompleted)
            TryToActivateQuest(questList.InitialQuest);

        QuestItemsCleanup.VerifyQuestItems(questsToUnlock);
        OnInitialized?.Invoke();
    }

    private void OnLevelUp()
    {
        if (!isClaiming)
            AddQuestsOnLevelChange();
    }

    private void PassOnKill(ZombieHitInfo kill) => onZombieKill?.Invoke(kill);

    /// <summary>
    /// Steps at their target must be completed while ActiveQuest is still the old quest, since
    /// IsAtTarget reads that quest's progress. They are copied to an array because completing them
    /// removes them from ActiveSteps.
    /// </summary>
    private void ChangeActiveQuest(byte questId)
    {
        // Whoever turns to another quest before the closing line has ended still gets what the step opens.
        foreach (var step in ActiveSteps.Keys.Where(IsAtTarget).ToArray())
            steps.Complete(step);

        ActiveQuest?.SendStateChangeEvent(false);
        ResetSteps();
        LastQuest = ActiveQuest ?? LastQuest;
        var next = GetQuestById(questId);
        // When story quest A gives way to an errand, A is remembered, and a second errand leaves
        // it so. Turning to a story quest clears it, and having no quest leaves it alone.
        if (next is GenericQuest)
            interrupted = ActiveQuest is null or GenericQuest ? interrupted : ActiveQuest;
        else if (next is not null)
            interrupted = null;
        ActiveQuest = next;
        OnQuestActivated?.Invoke(ActiveQuest);
        if (ActiveQuest is not null)
            SetupActiveSteps(ActiveQuest);
    }

    private void ResetSteps()
    {
        // Dropped along with the steps, so that a line still playing cannot act on steps that were
        // reset.
        dialogues.DropAwaitedActions();
        steps.Reset();
    }

    private void SetupActiveSteps(StoryQuest quest)
    {
        ResetSteps();
        // The quest needs its entry in the save before its steps start to count.
        if (Character.GetQuestInProgress(quest.Id) is null)
        {
            Character.AddQuest(quest);
            OnNewStoryQuestActivate?.Invoke(quest);
        }

        // Has to precede the activation, which would pass over a gathering step whose counter
        // still stands at its target.
        GatheringRecount.ReopenWhatIsShort(this, quest);
        TryActivateNextSteps(quest);
    }

    private void TryActivateNextSteps(StoryQuest quest)
    {
        var batch = steps.ActivateBatch(this, quest, announce: step => OnQuestStepActivation?.Invoke(step));
        // The batch is empty only if the search ran to the end of the quest without finding an
        // open step.
        if (batch.Count == 0)
        {
            CompleteQuest(quest);
            return;
        }

        var first = batch[0];
        Mark(first.Step);
        // The first step takes over existing progress only after its opening line, as that may
        // finish it at once. The others are checked without waiting.
        dialogues.HandleActivationDialogue(first, then: () => VerifyQuestStepProgress(first));
        foreach (var entry in batch.Skip(1))
            VerifyQuestStepProgress(entry);

        NextStepsActivated?.Invoke();
    }

    private void Mark(StoryQuestStep step)
    {
        OnActivateQuestStepsChange?.Invoke(step);
        step.ActivateMark();
    }

    /// <summary>
    /// Compares the whole entry, because the same step may appear in another quest or at another
    /// index.
    /// </summary>
    private bool IsActive(StoryQuestStepInfo entry) =>
        this.IsQuestStepInProgress(entry.Step) && this.GetActiveQuestStepInfo(entry.Step) == entry;

    private bool IsAtTarget(StoryQuestStep step) => this.GetActiveStepProgress(step) >= step.ProgressToComplete;

    private void VerifyQuestStepProgress(StoryQuestStepInfo entry)
    {
        var step = entry.Step;
        if (stepTypesNotToCheckOnActivation.Contains(step.StepType) || !IsActive(entry))
            return;

        // Applies only the difference, by the same route as a player's action. With 3 items owned
        // and 1 saved, it adds 2; with null, the step cannot tell and nothing happens.
        if (step.GetProgressOnActivation() - this.GetActiveStepProgress(step) is { } difference and not 0)
            UpdateStepProgress(step, difference);
    }
}
