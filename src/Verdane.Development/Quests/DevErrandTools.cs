/*
 * Works on errands, daily quests and side activities, each through its own controller. The two
 * milestone commands go through OnMilestone, which gives them the picked type and its tracked
 * milestone, or reports that there is none.
 */
namespace Verdane.Development;

/// <summary>Deals out new errands and daily quests, and moves the milestones of side activities.</summary>
public sealed class DevErrandTools : Component
{
    [Wired] internal DropDown sideActitiyTypeDropdown;

    public void RerollErrands()
    {
        var errands = GenericQuestsController.Instance;
        // Walks through a copy, because completing an errand may change CurrentQuests during the
        // loop.
        foreach (var errand in errands.CurrentQuests.ToArray())
            errands.OnQuestCompleted(errand.GenericQuest);
        // Comes after the old errands are completed and before the report, which lists the titles
        // that are current then.
        errands.InitializeRemainingQuests(ignorePreviousQuestRequirement: true);
        DevReport.Say($"New errands: {string.Join(", ", errands.CurrentQuests.Select(errand => errand.GenericQuest.Title))}.");
    }

    public void CreateNewDailyQuests()
    {
        DailyQuestsController.Instance.InitializeNewQuests();
        DevReport.Say($"{DailyQuestsController.Instance.ActiveQuests.Count} daily quests have been dealt out.");
    }

    public void CompleteOneDailyQuest()
    {
        var dailyQuests = DailyQuestsController.Instance;
        if (dailyQuests.ActiveQuests.FirstOrDefault(quest => !quest.IsCompleted) is not { } next)
        {
            DevReport.Say("All daily quests are done.");
            return;
        }

        // Adds progress one by one until the quest counts as completed, so its target needn't be
        // known here. The loop ends only because UpdateProgress brings that about.
        while (!next.IsCompleted)
            dailyQuests.UpdateProgress(next, 1);
        DevReport.Say($"Done: {next.DailyQuest.Title}");
    }

    public void IncrementSideActivityProgress() => OnMilestone((type, milestone) =>
    {
        // Goes before the report, so that the count includes this step. The milestone was fetched
        // earlier, so the title and target are those of the one worked on.
        SideActivitiesController.Instance.Increment(type);
        DevReport.Say($"{milestone.Title}: {PlayerSaveController.CurrentPlayerSave.Stats[type]} of {milestone.TargetCount}.");
    });

    public void CompleteSideActivityMilestone() => OnMilestone((type, milestone) =>
    {
        SideActivitiesController.Instance.CompleteMilestone(type);
        DevReport.Say($"{milestone.Title} is done, and paid.");
    });

    /// <summary>
    /// The options are the plain enum names, because OnMilestone parses the chosen text back. With
    /// any other wording Enum.Parse would throw.
    /// </summary>
    protected override void OnStart() => sideActitiyTypeDropdown.SetOptions(Enum.GetNames<SideActivityType>());

    private void OnMilestone(Action<SideActivityType, SideActivityQuest> act)
    {
        var type = Enum.Parse<SideActivityType>(sideActitiyTypeDropdown.Text);
        if (SideActivitiesController.Instance.GetTrackedMilestone(type) is { } milestone)
            act(type, milestone);
        else
            DevReport.Say($"{type} has no open milestone.");
    }
}
