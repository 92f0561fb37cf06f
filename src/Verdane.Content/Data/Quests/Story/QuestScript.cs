namespace Verdane.Content.Data;

/// <summary>
/// Writes a story quest step by step, together with what each step needs in the world. Its texts are keyed "Quest_" and its name,
/// and each step's by the quest's key and the step's name. Saves hold a counter for each step, so changing their number restarts it.
/// </summary>
public sealed class QuestScript
{
    private const int StepsPerQuest = 20;

    /// <summary>Quests open this many levels below the one they are made for, so that the story never has to wait.</summary>
    private const int LevelGrace = 3;

    /// <summary>The share of a level's experience that a quest pays.</summary>
    private const float ShareOfLevel = 0.3f;

    private readonly string key;
    private string stepKey = "";

    internal QuestScript(int id, string name, Place place, int level, Sprite icon, QuestDifficulty difficulty)
    {
        key = $"Quest_{name}";
        Level = level;
        Quest = new StoryQuest
        {
            id = id,
            AssetName = name,
            isDisabled = false,
            requiredLevel = Math.Max(0, level - LevelGrace),
            difficulty = difficulty,
            icon = icon,
            completionIcon = Icons.Check,
            titleLocKey = key,
            locationNameLocKey = PlaceKeys.Of(place),
            backgroundStoryLocKey = $"{key}_Story",
            textOnCompletionLocKey = $"{key}_Done",
            rewardGivers = [QuestRewards.Gold(level, QuestRewards.Configuration.GetQuestRewardInZombies(level, difficulty))],
        };
    }

    public StoryQuest Quest { get; }

    /// <summary>The level of the quest's enemies and rewards.</summary>
    public int Level { get; }
    public List<(StoryQuestStep Step, Staging Staging)> Stagings { get; } = [];

    /// <summary>The keys of all that is said during the quest.</summary>
    public List<string> LineKeys { get; } = [];

    private StoryQuestStepInfo Last => Quest.questSteps[^1];
    private StoryQuestItemsCondition Condition => (StoryQuestItemsCondition)(Last.conditionToUpdate ??= new StoryQuestItemsCondition());

    public StoryQuestStep this[string stepName] => Quest.questSteps.Single(entry => entry.Step.AssetName == $"{key}_{stepName}").Step;

    /// <summary>Go to someone and hear them out.</summary>
    public QuestScript Talk(string name, Islander person)
    {
        stepKey = $"{key}_{name}";
        Quest.questSteps.Add(new StoryQuestStepInfo(person.TalkStep));
        return Then(person);
    }

    public QuestScript Deliver(string name, Islander person, Item item, int amount = 1)
    {
        Talk(name, person).Takes(item, amount);
        Last.alternativeStoryQuestStepNameKey = stepKey;
        Condition.stepConditionNotFulfilledDialogue = Line(person, $"NPC_{person.Name}_EmptyHanded");
        return this;
    }

    public QuestScript Do(string name, Staging? staging, int times = 1) => Add(name, new StoryQuestStep(), times, staging);

    public QuestScript Count(string name, QuestStepType action, Item item, int times = 1, Staging? staging = null) =>
        Add(name, new StoryQuestStepWithItem { item = item, type = action }, times, staging);

    public QuestScript Gather(string name, Item item, int amount, QuestSite site) =>
        Count(name, QuestStepType.PickUpItem, item, amount, new Supply(site, item, amount));

    public QuestScript Find(string name, Item item, QuestSite site) =>
        Count(name, QuestStepType.PickUpItem, item, staging: new LostItem(site, item));

    /// <summary>Thin out whatever lives around a place.</summary>
    public QuestScript Hunt(string name, Place place, int kills) => Add(name, new KillQuestStep(), kills, new HuntingGround(place));

    public QuestScript Add(string name, StoryQuestStep step, int times = 1, Staging? staging = null)
    {
        stepKey = step.AssetName = step.titleLocKey = $"{key}_{name}";
        step.id = Quest.Id * StepsPerQuest + Quest.questSteps.Count;
        step.progressToComplete = times;
        Quest.questSteps.Add(new StoryQuestStepInfo(step));
        return staging is null ? this : With(staging);
    }

    public QuestScript With(Staging staging)
    {
        Stagings.Add((Last.Step, staging));
        return this;
    }

    /// <summary>The last step starts together with the one before it.</summary>
    public QuestScript Alongside()
    {
        Last.isPreviousStepNecessary = false;
        return this;
    }

    /// <summary>Someone speaks as the last step begins.</summary>
    public QuestScript Cue(Islander person)
    {
        Last.activationVoicelineGetter = new VoicelineGetter(Line(person, $"{stepKey}_Cue"));
        return this;
    }

    /// <summary>Someone warns of the night as the last step begins, in place of the cue that it may have by day.</summary>
    public QuestScript CueLate(Islander person)
    {
        Last.activationVoicelineGetter = new LateVoicelineGetter(Line(person, $"{stepKey}_Late"), Last.activationVoicelineGetter);
        return this;
    }

    /// <summary>Someone speaks when the last step is done.</summary>
    public QuestScript Then(Islander person)
    {
        Last.completionVoicelineGetter = new VoicelineGetter(Line(person, $"{stepKey}_Line"));
        return this;
    }

    public QuestScript Takes(Item item, int amount = 1)
    {
        Condition.items.Add(new(item, amount));
        Condition.isRemovedAfterQuestStep = true;
        return this;
    }

    public QuestScript Gives(Item item, int amount = 1)
    {
        Condition.itemsToAddAfterCompletion.Add(new(item, amount));
        return this;
    }

    public QuestScript Pays(Item item, int amount = 1) => Pays(RewardGivers.Item(item), amount);

    public QuestScript Pays(RewardGiver giver, int amount)
    {
        Quest.rewardGivers.Add(new(giver, amount));
        return this;
    }

    /// <summary>Adds experience for most of the way to the next quest's level. The fighting pays the rest.</summary>
    public void PaysTheWayTo(int nextLevel)
    {
        var experience = nextLevel > Level
            ? Enumerable.Range(Level, nextLevel - Level).Sum(level => Worth(level, ShareOfLevel))
            : Worth(Level, 0.4f);
        Quest.rewardGivers.Insert(1, new(RewardGivers.Experience, experience));

        static int Worth(int level, float share) =>
            QuestRewards.Experience(level, PlayerBalance.Progression.progressionCurve.Evaluate(level) * share).amount;
    }

    private VoiceLineDialogues Line(Islander person, string lineKey)
    {
        LineKeys.Add(lineKey);
        return person.Says(lineKey, delay: 0.2f);
    }
}
