/*
 * Runs the life cycle of errands. On creation, except in a PVP room, it restores the saved errands
 * and then tops the offer up to numberOfErrands. Backpack changes and other reports arrive through
 * QuestProgressUpdate, which moves the saved step progress and the live count together. A
 * completed errand raises its event, and OnQuestCompleted removes it from the list and the save
 * and draws a successor. Fewer errands are on offer when there are not enough templates to choose
 * from.
 */
namespace Verdane.Game.Quests;

/// <summary>Keeps a fixed number of errands on offer, and replaces each one that is done.</summary>
public sealed class GenericQuestsController : SceneSingleton<GenericQuestsController>, IAutoFindSingleton
{
    /// <summary>
    /// Passed as the id to exclude when a place is filled that no errand has just left.
    /// </summary>
    private const int NoQuest = -1;

    [Wired] internal QuestLocationList genericQuests;
    internal int numberOfErrands = 3;

    public event Action<GenericQuestProgress>? OnQuestUpdated;

    public List<GenericQuestProgress> CurrentQuests { get; } = [];

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    /// <summary>Called whenever the character's level changes, which also raises the pay of what is on offer.</summary>
    public void InitializeRemainingQuests(bool ignorePreviousQuestRequirement)
    {
        // The higher level counts, so pay does not drop below that of the errand's own level: one
        // made at level 5 is paid for level 8 once the character is there. Its target count stays
        // as created.
        foreach (var errand in CurrentQuests)
            errand.GenericQuest.PayFor(Math.Max(errand.Level, Character.Level));

        // One list serves all the missing places, since InitializeNewQuest leaves out templates
        // that are already live.
        var candidates = Candidates(ignorePreviousQuestRequirement);
        for (var missing = numberOfErrands - CurrentQuests.Count; missing > 0; missing--)
            InitializeNewQuest(candidates, NoQuest);
    }

    public StoryQuest? GetAvailableQuestStartingWith(StoryQuestStep storyQuestStep) =>
        CurrentQuests.Find(errand => QuestQueries.IsWaitingAt(errand.GenericQuest, storyQuestStep))?.GenericQuest;

    /// <summary>
    /// An errand that was taken at this step and has all it asked for, though the player follows another quest. It ends once it is active.
    /// </summary>
    public StoryQuest? GetFinishedQuestStartingWith(StoryQuestStep storyQuestStep) =>
        CurrentQuests.Find(errand => errand.GenericQuest is var quest && quest.HasBeenCompleted(errand.Progress)
            && quest.QuestSteps[0].Step.Id == storyQuestStep.Id && !QuestQueries.IsUntouched(quest))?.GenericQuest;

    public void QuestProgressUpdate(GenericQuestType genericQuestType, int progressToIncrement, object? additionalQuestData = null)
    {
        // A copy, since progress can complete an errand and bring its replacement.
        foreach (var errand in CurrentQuests.ToArray())
        {
            var quest = errand.GenericQuest;
            var isCounting = quest.GenericQuestProgressType == GenericQuestProgressType.Inventory || Character.IsQuestActive(quest.Id);
            if (quest.GenericQuestType == genericQuestType && isCounting
                && quest.CanUpdateProgression(errand.TargetId, additionalQuestData))
            {
                UpdateProgress(errand, progressToIncrement);
            }
        }
    }

    public void GatherQuestProgressUpdate(Item materialData, int progressToAdd)
    {
        // Deliveries first: a gathering errand that completes takes its items, and they must have been counted by then.
        QuestProgressUpdate(GenericQuestType.DeliverySpecificItem, progressToAdd, materialData);
        QuestProgressUpdate(GenericQuestType.GatherSpecificItem, progressToAdd, materialData);
    }

    public void OnQuestCompleted(StoryQuest storyQuest)
    {
        // A quest that is not among the live errands is ignored, so a second completion of the
        // same errand changes nothing.
        if (CurrentQuests.Find(errand => errand.GenericQuest.Id == storyQuest.Id) is not { } done)
            return;

        // The errand goes first, so that handing in its items cannot lower its progress again.
        done.GenericQuest.OnGenericQuestCompleted -= OnQuestCompleted;
        CurrentQuests.Remove(done);
        Character.RemoveGenericQuest(storyQuest.Id);
        Character.RemoveActiveQuest(storyQuest.Id);
        done.GenericQuest.AfterCompleteQuest(done.TargetId);
        // The finished id is handed on so that the same errand does not come straight back while
        // there is a choice.
        InitializeNewQuest(Candidates(ignorePreviousQuests: false), storyQuest.Id);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The list then stays empty, and the backpack events subscribed in OnStart find nothing to
        // count.
        if (RoomSettingsController.Instance.IsRoomPVP)
            return;

        // Restored first, because the top-up counts how many are still missing.
        InitializeQuestsFromSave();
        InitializeRemainingQuests(ignorePreviousQuestRequirement: false);
    }

    protected override void OnStart()
    {
        BackpackController.Instance.OnItemAdd += OnItemAdded;
        BackpackController.Instance.OnItemRemove += OnItemRemoved;
    }

    protected override void OnDestroy()
    {
        // Current is used with a null check, as the backpack may be gone before this object on
        // teardown.
        BackpackController.Current?.OnItemAdd -= OnItemAdded;
        BackpackController.Current?.OnItemRemove -= OnItemRemoved;
        base.OnDestroy();
    }

    private static void UpdateProgress(GenericQuestProgress errand, int change)
    {
        // Keeps progress from falling below zero: with 2 counted, a change of -5 becomes -2.
        change = Math.Max(change, -errand.Progress);
        // Saved before AddProgress, so that a step refresh set off by crossing the target comes
        // after the new count is stored. Listeners of the step are told last, when both agree.
        Character.SetStepProgress(errand.GenericQuest.Id, GenericQuest.GenericStepIndex, errand.Progress + change);
        errand.AddProgress(change);
        QuestsManager.Instance.CallUpdateStepEvent(errand.GenericQuest.MainStoryQuestStep);
    }

    private void OnItemAdded(Item item, int amount, RarityType rarity, RewardModifiers modifiers) =>
        GatherQuestProgressUpdate(item, amount);

    /// <summary>
    /// The negative amount lowers progress, so an errand can go from complete back to incomplete
    /// when its items leave the backpack.
    /// </summary>
    private void OnItemRemoved((ItemSaveData Save, Item Data) item, int amount) => GatherQuestProgressUpdate(item.Data, -amount);

    private List<GenericQuest> Candidates(bool ignorePreviousQuests) =>
    [
        .. genericQuests.OfType<GenericQuest>()
            .Where(template => template.HasTarget && (ignorePreviousQuests || template.ArePreviousQuestsCompleted())),
    ];

    private void InitializeQuestsFromSave()
    {
        foreach (var saved in Character.GenericQuestSaves)
        {
            // Skips an entry whose template is not in the list or is no errand, or which has no
            // quest in progress. The top-up that follows fills its place.
            if (genericQuests.GetQuestById(saved.QuestId) is not GenericQuest template
                || Character.GetQuestInProgress(saved.QuestId) is null)
            {
                continue;
            }

            var stored = QuestsManager.Instance.GetStepProgress(saved.QuestId, GenericQuest.GenericStepIndex);
            // The template may correct the stored count, so the result is written back and the
            // live errand starts from the same number.
            var progress = template.TakeStock(saved.TargetId, stored);
            Character.SetStepProgress(saved.QuestId, GenericQuest.GenericStepIndex, progress);
            AddQuest(
                template.CreateNewQuest(saved.Level, saved.TargetId, progress, saved.AdditionalRewardId, saved.AdditionalRewardAmount));
        }
    }

    private void AddQuest(GenericQuestProgress errand)
    {
        // Registered with QuestsManager before InitializeNewQuest sends it the first step update.
        QuestsManager.Instance.AddAdditionalQuest(errand.GenericQuest);
        CurrentQuests.Add(errand);
        errand.GenericQuest.OnGenericQuestCompleted += OnQuestCompleted;
    }

    private void InitializeNewQuest(List<GenericQuest> candidates, int idToExcept)
    {
        // The errand just finished is excluded only if there are more candidates than places. With
        // 3 places and 4 candidates it has to wait; with 3 candidates it may return, or a place
        // could stay empty.
        var excludedId = numberOfErrands < candidates.Count ? idToExcept : NoQuest;
        var free = candidates.FindAll(template =>
            template.Id != excludedId && !CurrentQuests.Exists(live => live.GenericQuest.Id == template.Id));
        // The place stays open until a later call finds a free template.
        if (free.Count == 0)
            return;

        var errand = Rng.Pick(free).CreateNewRandomQuest(Character.Level);
        var extra = errand.GenericQuest.AdditionalReward;
        AddQuest(errand);
        // Target, level and extra reward are stored because they were drawn or fixed just now, and
        // InitializeQuestsFromSave needs them to build the same errand again.
        Character.AddGenericQuest(errand.GenericQuest, errand.TargetId, errand.Level, extra?.Giver.Id, extra?.Amount);
        // A change of 0 leaves the live count alone but writes the starting value, which
        // GetProgress may have set above 0, to the save and notifies the step's listeners.
        UpdateProgress(errand, 0);
        OnQuestUpdated?.Invoke(errand);
    }
}
