namespace Verdane.Game.Quests;

/// <summary>A counter to fill. A plain step is advanced by the components in the world that name it.</summary>
public class StoryQuestStep : AutoIdAsset<StoryQuestStep>, IIdentifiable
{
    internal int progressToComplete = 1;

    /// <summary>Its text may hold "{0}" for the target count.</summary>
    internal string titleLocKey = "";

    public event Action<bool>? OnActivationStepChange;
    public event Action<bool>? OnMarkActivation;
    public event Action? OnCompleted;

    public int ProgressToComplete => progressToComplete;

    public virtual IdType IdType => IdType.StoryQuestStep;
    public virtual string Title => LocalizationController.Text(titleLocKey);
    public virtual QuestStepType StepType => QuestStepType.Unknown;

    public virtual void ActivateStep() => OnActivationStepChange?.Invoke(true);

    public virtual void DeactivateStep() => OnActivationStepChange?.Invoke(false);

    public virtual void ActivateMark() => OnMarkActivation?.Invoke(true);

    public virtual void DeactivateMark() => OnMarkActivation?.Invoke(false);

    public virtual bool CanUpdateProgression(int targetId, object? additionalData) => true;

    /// <summary>The progress that the world already shows when the step starts, if it can tell.</summary>
    public virtual int? GetProgressOnActivation() => null;

    public void OnComplete()
    {
        DeactivateMark();
        DeactivateStep();
        OnCompleted?.Invoke();
    }
}
