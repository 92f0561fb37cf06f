/*
 * Ties a step to its place in a quest: the dialogue before and after it, an optional condition and
 * an optional name of its own. The condition methods pass straight through to conditionToUpdate,
 * so callers need not ask whether there is one.
 */
namespace Verdane.Game.Quests;

/// <summary>One entry of a quest: a step, with the lines spoken around it and the condition that gates it.</summary>
public sealed class StoryQuestStepInfo(StoryQuestStep step)
{
    /// <summary>When off, the entry starts together with the one before it.</summary>
    internal bool isPreviousStepNecessary = true;
    internal IVoicelineGetter? activationVoicelineGetter;
    internal IVoicelineGetter? completionVoicelineGetter;
    internal IStoryQuestStepConditional? conditionToUpdate;
    internal string alternativeStoryQuestStepNameKey = "";

    public StoryQuestStep Step { get; set; } = step;
    public bool IsPreviousStepNecessary => isPreviousStepNecessary;
    public VoiceLineDialogues? StepActivationDialogue => activationVoicelineGetter?.GetDialogue();
    public VoiceLineDialogues? StepCompletitionDialogue => completionVoicelineGetter?.GetDialogue();
    public IStoryQuestStepConditional? ConditionToUpdate => conditionToUpdate;

    public string AlternativeStoryQuestStepName =>
        alternativeStoryQuestStepNameKey.Length == 0 ? "" : LocalizationController.Text(alternativeStoryQuestStepNameKey);

    public string GetStoryQuestStepName()
    {
        // An alternative that is unset or localizes to empty text falls back to the step's own
        // title.
        var name = AlternativeStoryQuestStepName is { Length: > 0 } alternative ? alternative : Step.Title;
        // The name is a format string: "Collect {0}" with a ProgressToComplete of 5 becomes
        // "Collect 5". A literal brace in the text must be doubled.
        return string.Format(System.Globalization.CultureInfo.CurrentCulture, name, Step.ProgressToComplete);
    }

    /// <summary>
    /// An entry without a condition counts as fulfilled.
    /// </summary>
    public bool CheckConditionToUpdate() => conditionToUpdate?.CheckCondition() ?? true;

    public void AfterConditionFulfilled() => conditionToUpdate?.AfterConditionFulfilled();

    public void AfterConditionNotFulfilled() => conditionToUpdate?.AfterConditionNotFulfilled();
}
