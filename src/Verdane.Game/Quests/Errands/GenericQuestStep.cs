namespace Verdane.Game.Quests;

/// <summary>An errand's own work. Each errand has a copy with its own title and target.</summary>
public sealed class GenericQuestStep : StoryQuestStep
{
    private string? titleLocalized;

    public override string Title => titleLocalized ?? base.Title;

    public void Setup(string targetName, int target)
    {
        titleLocalized = targetName.Length > 0 ? LocalizationController.Text(titleLocKey, targetName) : base.Title;
        progressToComplete = target;
    }
}
