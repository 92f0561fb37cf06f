namespace Verdane.Game.Quests;

/// <summary>An errand's own work. Each errand has a copy with its own title and target.</summary>
public sealed class GenericQuestStep : StoryQuestStep
{
    private Func<string> targetName = static () => "";

    public override string Title =>
        targetName() is { Length: > 0 } name ? LocalizationController.Text(titleLocKey, name, progressToComplete) : base.Title;

    /// <param name="targetName">Asked whenever the title is shown, as the player may have changed the language since.</param>
    /// <param name="target">How many of it.</param>
    public void Setup(Func<string> targetName, int target)
    {
        this.targetName = targetName;
        progressToComplete = target;
    }
}
