/*
 * Holds a quest's required level, prerequisite quests and ordered step entries, and works out from
 * the current player save whether the quest is open. Completion goes to PlayerSaveController first
 * and then to the listeners, and can lead straight into the claim, which is announced before the
 * base class handles the rewards. Texts and icon follow the completion state each time they are
 * read.
 */
namespace Verdane.Game.Quests;

/// <summary>A quest made of steps, which opens at a level and after other quests.</summary>
public class StoryQuest : Quest, IIdentifiable, IComparable<StoryQuest>
{
    internal int requiredLevel;
    internal Sprite? completionIcon;
    internal string backgroundStoryLocKey = "";
    internal string textOnCompletionLocKey = "";
    internal bool isDisabled = true;
    internal List<StoryQuest> previousQuests = [];

    /// <summary>A step's index here is the index of its counter in the save.</summary>
    internal List<StoryQuestStepInfo> questSteps = [];

    public event Action<bool>? OnStateChange;
    public event Action? OnCompleted;
    public event Action? OnClaimed;

    public int RequiredLevel => requiredLevel;
    public bool IsDisabled => isDisabled;
    public List<StoryQuestStepInfo> QuestSteps => questSteps;
    public string BackgroundStory => LocalizationController.Text(backgroundStoryLocKey);
    /// <summary>
    /// False both before the quest opens and after it is completed, so a false value alone does not
    /// mean that the player still lacks something.
    /// </summary>
    public bool IsAvailable =>
        !IsCompleted && PlayerSaveController.CurrentPlayerSave.Level >= requiredLevel && ArePreviousQuestsCompleted();

    public override Sprite? Icon => completionIcon is not null && IsCompleted ? completionIcon : icon;
    public override string Description => IsCompleted ? LocalizationController.Text(textOnCompletionLocKey) : BackgroundStory;
    public virtual IdType IdType => IdType.StoryQuest;
    public virtual QuestSaveType QuestSaveType => QuestSaveType.StoryQuest;

    /// <summary>
    /// An empty list gives true, so a quest without prerequisites waits for the level alone.
    /// </summary>
    public bool ArePreviousQuestsCompleted() => previousQuests.TrueForAll(static quest => quest.IsCompleted);

    /// <summary>How many earlier entries use the same step, which tells its repeated uses apart.</summary>
    public int GetSameStepOrder(int stepIndex) => questSteps.Take(stepIndex).Count(entry => entry.Step.Id == questSteps[stepIndex].Step.Id);

    /// <summary>The first entry that uses the step, or -1.</summary>
    public int IndexOf(StoryQuestStep step)
    {
        for (var index = 0; index < questSteps.Count; index++)
        {
            if (questSteps[index].Step == step)
                return index;
        }

        return -1;
    }

    public void SendStateChangeEvent(bool active) => OnStateChange?.Invoke(active);

    public override void CompleteQuest(bool collectRewards)
    {
        // Comes before OnCompleted, so that listeners run once the save controller has dealt with
        // the completion.
        PlayerSaveController.CompleteQuest(this);
        OnCompleted?.Invoke();
        if (collectRewards)
            ClaimRewards(RewardSource.Quest);
    }

    public override void ClaimRewards(RewardSource source)
    {
        OnClaimed?.Invoke();
        base.ClaimRewards(source);
    }

    /// <summary>
    /// Level decides first, so level 5 sorts before level 10 whatever the rewards; equal levels
    /// fall back to RewardAmount and then AssetName. Null sorts before every quest.
    /// </summary>
    public int CompareTo(StoryQuest? other) =>
        other is null ? 1 : (requiredLevel, RewardAmount, AssetName).CompareTo((other.requiredLevel, other.RewardAmount, other.AssetName));
}
