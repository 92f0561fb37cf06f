/*
 * Switches its own object by the activation and completion events of several steps. The
 * subscriptions last from start until destruction, so that the object can be brought back after
 * hiding itself.
 */
namespace Verdane.Game.Quests;

/// <summary>Shows its object while any of several steps is active.</summary>
public sealed class MultipleQuestsItemEnabler : Component
{
    internal List<StoryQuestStep> storyQuestSteps = [];
    internal bool isDisabledAfterComplete;

    public bool IsAnyStepInProgress() => storyQuestSteps.Exists(step => QuestsManager.Instance.IsQuestStepInProgress(step));

    /// <summary>
    /// When one step ends, the others are asked too, so the object stays while another is in
    /// progress.
    /// </summary>
    public void OnQuestStateChange(bool isActive) => Object.SetActive(isActive || IsAnyStepInProgress());

    public void OnQuestStepCompleted() => Object.SetActive(!isDisabledAfterComplete);

    protected override void OnStart()
    {
        foreach (var step in storyQuestSteps)
        {
            step.OnActivationStepChange += OnQuestStateChange;
            step.OnCompleted += OnQuestStepCompleted;
        }

        // Passing false leaves the first state to IsAnyStepInProgress alone.
        OnQuestStateChange(false);
    }

    protected override void OnDestroy()
    {
        foreach (var step in storyQuestSteps)
        {
            step.OnActivationStepChange -= OnQuestStateChange;
            step.OnCompleted -= OnQuestStepCompleted;
        }
    }
}
