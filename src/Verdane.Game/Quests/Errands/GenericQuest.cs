/*
 * Builds live errands from a shared template. CreateNewQuest copies the template, fixes target
 * count and pay for a level, puts a step of its own into the second slot, and returns a
 * GenericQuestProgress that ties copy, target and count together. CreateNewRandomQuest draws the
 * target and the extra reward first, while the overload with a reward id rebuilds an errand from
 * saved values. Subclasses decide what counts and what is targeted. CompleteQuest raises an event,
 * which GenericQuestsController answers by replacing the errand.
 */
namespace Verdane.Game.Quests;

/// <summary>The template of an errand. Its first step is taken at an NPC; the second is filled in for each copy.</summary>
public abstract class GenericQuest : StoryQuest
{
    /// <summary>
    /// Also the step index under which the errand's progress is saved.
    /// </summary>
    public const int GenericStepIndex = 1;
    private const int MultipleBaseToRoundRewardsTo = 5;

    [Wired] internal GenericQuestStep genericStep;
    [Wired] internal CappedLineralProgress progressToCompleteByLevel;
    internal Curve rewardInEnemiesPerLevel = Curve.Constant(1);

    /// <summary>
    /// Set on the copies that CreateNewQuest makes, so HasBeenCompleted has a meaning only there
    /// and not on the template.
    /// </summary>
    private int progressToComplete;

    public event Action<GenericQuest>? OnGenericQuestCompleted;

    public (RewardGiver Giver, int Amount)? AdditionalReward { get; private set; }
    public StoryQuestStep MainStoryQuestStep => questSteps[GenericStepIndex].Step;
    public override QuestSaveType QuestSaveType => QuestSaveType.Errand;
    public abstract GenericQuestType GenericQuestType { get; }
    public virtual GenericQuestProgressType GenericQuestProgressType => GenericQuestProgressType.Action;

    /// <summary>False while the template has nothing to ask of this character.</summary>
    public virtual bool HasTarget => true;

    private static BalancePredefinedData Balance => GlobalSettings.balancePredefinedData;

    public abstract bool CanUpdateProgression(int targetId, object? additionalData);

    public virtual int GetRandomTargetId() => 0;

    public virtual string GetTargetName(int targetId) => "";

    /// <summary>
    /// The count that a newly drawn errand starts with; a restored one brings its own.
    /// </summary>
    public virtual int GetProgress(int targetId) => 0;

    /// <summary>What has become of the progress by the time that a map opens. In the main menu nobody counted.</summary>
    public virtual int TakeStock(int targetId, int progress) => progress;

    public virtual void AfterCompleteQuest(int targetId)
    {
    }

    public bool HasBeenCompleted(int progress) => progress >= progressToComplete;

    public override void CompleteQuest(bool collectRewards) => OnGenericQuestCompleted?.Invoke(this);

    public GenericQuestProgress CreateNewRandomQuest(int level)
    {
        var targetId = GetRandomTargetId();
        return CreateNewQuest(level, targetId, GetProgress(targetId), Balance.GetRandomErrandAdditionalDrop(level));
    }

    public GenericQuestProgress CreateNewQuest(int level, int targetId, int progress, int rewardId, int rewardAmount) =>
        CreateNewQuest(level, targetId, progress, Balance.GetErrandAdditionalDrop(rewardId, rewardAmount));

    public GenericQuestProgress CreateNewQuest(int level, int targetId, int progress, (RewardGiver Giver, int Amount)? additionalReward)
    {
        var errand = this.Copy();
        var state = new GenericQuestProgress(errand, targetId, progress, level);
        errand.progressToComplete = Scalar.Round(progressToCompleteByLevel.Evaluate(level));
        // Paid before the extra reward is added. Pay changes the first entry it finds for a giver,
        // so an extra reward with the same giver stays a later entry of its own and survives the
        // next PayFor.
        errand.PayFor(level);
        errand.AdditionalReward = additionalReward;
        if (additionalReward is var (giver, amount))
            errand.rewardGivers.Add(new(giver, amount));

        // Copied because the title, the target and the handler below belong to this one errand.
        var step = genericStep.Copy();
        step.Setup(() => GetTargetName(targetId), errand.progressToComplete);
        step.OnActivationStepChange += isActive => errand.OnActivateMainStep(isActive, state);
        errand.questSteps[GenericStepIndex].Step = step;
        return state;
    }

    /// <summary>Brings gold and experience up to a level. An errand may have been on offer for long.</summary>
    internal void PayFor(int level)
    {
        // Pay is measured in kills: the number of enemies for the level times the gold or
        // experience of one, scaled by the balance percentages.
        var enemies = GetRewardAmountInEnemies(level);
        var perKill = Balance.scalableZombieStats.killRewards;
        Pay(Balance.goldRewardGiver, enemies * (perKill.GetGoldReward(level, false) * Balance.goldRewardPercentage));
        Pay(Balance.expRewardGiver, enemies * (Balance.expRewardPercentage * perKill.GetExpReward(level, false)));
    }

    protected virtual float GetRewardAmountInEnemies(int level) => rewardInEnemiesPerLevel.Evaluate(level);

    protected virtual void OnActivateMainStep(bool activated, GenericQuestProgress state)
    {
    }

    private void Pay(RewardGiver giver, float amount)
    {
        var rounded = (int)amount.RoundToStep(MultipleBaseToRoundRewardsTo);
        // An existing entry is overwritten, not added to, so PayFor can run again at a higher
        // level: 100 and then 150 leaves one entry of 150.
        if (rewardGivers.Find(reward => reward.obj == giver) is { } known)
            known.amount = rounded;
        else
            rewardGivers.Add(new(giver, rounded));
    }
}
