/*
 * Turns a random draw into a caught item by means of the table in currentItemsToFish. The game
 * mode's table is set on creation, and SetSpawnChance replaces it. While the introductory quest is
 * unfinished, the controller follows the quest events: the matching step narrows the table to one
 * item, and another quest or the step's completion calls ResetSpawnChance.
 */
namespace Verdane.Game.World;

/// <summary>Holds the catch table in force: the game mode's, the fisherman skill's, or the introductory quest's one item.</summary>
public sealed class FishingSpawnChanceController : SceneSingleton<FishingSpawnChanceController>
{
    private const float LowestSum = 0.99f;
    private const float HighestSum = 1.01f;

    [Wired] internal GameModeDependant<List<FishingChance>> itemsToFish;
    internal StoryQuest? fishingIntroductoryQuest;
    internal StoryQuestStepWithItem? fishingIntroductoryQuestStep;
    internal List<FishingChance> currentItemsToFish = [];

    public List<FishingChance> FishingChances => currentItemsToFish;

    /// <summary>The item for a draw between 0 and 1; none if the table falls short of the draw.</summary>
    public Item? GetFishedItem(float value)
    {
        // Adds up the chances until they reach the draw. With 0.5, 0.3 and 0.2, a draw of 0.6
        // passes over the first (0.5) and takes the second (0.8); a draw of exactly 0.5 takes the
        // first.
        var sum = 0f;
        return currentItemsToFish.Find(chance => (sum += chance.CatchChance) >= value)?.Item;
    }

    public void SetSpawnChance(List<FishingChance> chances)
    {
        // The list is kept, not copied, so later changes to it also change the table in force.
        currentItemsToFish = chances;
        ValidateProbabilities();
    }

    public void SetDefaultSpawnChance() => SetSpawnChance(itemsToFish.Value);

    public void ValidateProbabilities()
    {
        var sum = currentItemsToFish.Sum(chance => chance.CatchChance);
        // The tolerance allows for rounding in the sum of floats. A table outside it is reported
        // but stays in force.
        if (sum is >= LowestSum and <= HighestSum)
            return;

        var entries = string.Concat(currentItemsToFish.Select(chance => $"{chance.Item.AssetName}: {chance.CatchChance} \n"));
        Log.Error($"Fishing chances must sum up to 1, now it's {sum} . Expand to view all item chances \n\n{entries}", this);
    }

    /// <summary>Puts back the table that the player's skill gives, by setting the skill's tier again.</summary>
    public void ResetSpawnChance() => PlayerSkillsManager.Instance[PlayerSkillType.ExperiencedFisherman]?.Tier =
        PlayerSaveController.CurrentPlayerSave.Skills[PlayerSkillType.ExperiencedFisherman];

    protected override void OnCreate()
    {
        base.OnCreate();
        SetDefaultSpawnChance();
    }

    protected override void OnStart()
    {
        // The pattern also fails for null, so without a quest, with a finished one or without its
        // step nothing is followed.
        if (fishingIntroductoryQuest is not { IsCompleted: false } || fishingIntroductoryQuestStep is null)
            return;

        QuestsManager.Instance.OnQuestStepActivation += SetProbabilityForIntroductoryQuest;
        QuestsManager.Instance.OnQuestActivated += OnQuestActivated;
        fishingIntroductoryQuestStep.OnCompleted += OnIntroductoryQuestCompleted;
    }

    protected override void OnDisable() => StopFollowingQuest();

    private void StopFollowingQuest()
    {
        // Current may be null here, unlike Instance as used in OnStart. Removing a handler that
        // was not added does nothing, so this can run repeatedly.
        QuestsManager.Current?.OnQuestStepActivation -= SetProbabilityForIntroductoryQuest;
        QuestsManager.Current?.OnQuestActivated -= OnQuestActivated;
        fishingIntroductoryQuestStep?.OnCompleted -= OnIntroductoryQuestCompleted;
    }

    private void SetProbabilityForIntroductoryQuest(StoryQuestStep step) => StartRoutine(NarrowToQuestItem(step));

    /// <summary>A step is announced before its quest becomes the active one.</summary>
    private IEnumerator<Wait> NarrowToQuestItem(StoryQuestStep step)
    {
        // Waiting a frame lets ActiveQuest catch up; checked at once, it could still be the
        // previous quest.
        yield return Wait.Frame;
        if (step.Id == fishingIntroductoryQuestStep?.Id && QuestsManager.Instance.ActiveQuest?.Id == fishingIntroductoryQuest?.Id)
            SetSpawnChance([new FishingChance(fishingIntroductoryQuestStep.item, 1)]);
    }

    private void OnQuestActivated(StoryQuest? quest)
    {
        // Covers both a change to another quest and having none, so the one-item table does not
        // outlast its quest.
        if (quest is null || quest.Id != fishingIntroductoryQuest?.Id)
            ResetSpawnChance();
    }

    private void OnIntroductoryQuestCompleted()
    {
        // Following ends first, so that later quest events no longer touch the table.
        StopFollowingQuest();
        ResetSpawnChance();
    }
}
