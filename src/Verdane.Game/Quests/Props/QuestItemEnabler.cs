/*
 * Follows one step's events from start until destruction, so it still hears them while its own
 * object is hidden.
 */
namespace Verdane.Game.Quests;

/// <summary>Shows its object while a step is active, and may leave it there afterwards.</summary>
public sealed class QuestItemEnabler : Component
{
    public readonly WiredEvent onEnable = new();

    [Wired] internal StoryQuestStep storyQuestStep;
    internal bool isDisabledAfterComplete;
    internal SceneObject? particles;

    public void OnQuestStateChange(bool isActive)
    {
        particles?.SetActive(isActive);
        Object.SetActive(isActive);
        if (isActive)
            onEnable.Raise();
    }

    /// <summary>
    /// Can show the object again after the step's end has hidden it; the particles are left as they
    /// are.
    /// </summary>
    public void OnQuestStepCompleted() => Object.SetActive(!isDisabledAfterComplete);

    protected override void OnStart()
    {
        storyQuestStep.OnActivationStepChange += OnQuestStateChange;
        storyQuestStep.OnCompleted += OnQuestStepCompleted;
        // Covers a step that was active before this started, and raises onEnable for it as well.
        OnQuestStateChange(QuestsManager.Instance.IsQuestStepInProgress(storyQuestStep));
    }

    protected override void OnDestroy()
    {
        storyQuestStep.OnActivationStepChange -= OnQuestStateChange;
        storyQuestStep.OnCompleted -= OnQuestStepCompleted;
    }
}
