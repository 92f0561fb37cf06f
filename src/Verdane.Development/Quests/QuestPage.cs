/*
 * Builds the Quests page, with groups for story quests, errands and daily quests, and side
 * activities, and a list to select a story quest from. One DevQuestsManager and one DevErrandTools
 * do the work, except for the two log commands, which go straight to Campaign.All.
 */
namespace Verdane.Development;

/// <summary>Quests of every kind, opened and completed at will.</summary>
internal static class QuestPage
{
    public static void Add(DevPanel panel)
    {
        // The list at the end of the page comes from Campaign.All too, so what can be selected
        // there is also what the commands for all quests work through.
        var quests = new DevQuestsManager { questList = Campaign.All };
        var errands = new DevErrandTools();
        // The out arguments set selectedQuestText and sideActitiyTypeDropdown while the page is
        // put together, before With attaches the components. The order matters, because the
        // OnStart of each uses its field. The choices pass the quest itself to SelectQuest, which
        // the story buttons then act on.
        panel.Page(
            "Quests",
            Icons.Quest,
            Ui.Tools(
                "Story",
                Ui.Readout(out quests.selectedQuestText),
                Ui.Commands(
                    Ui.Command("Open it", quests.UnlockSelectedQuest),
                    Ui.Command("Complete it", quests.CompleteSelectedQuest),
                    Ui.Command("Open all", quests.UnlockAllQuests),
                    Ui.Command("Complete all", quests.CompleteAllQuests),
                    Ui.Command("Finish this step", quests.CompleteCurrentQuestStep),
                    Ui.Command("Start all over", quests.ResetQuestsProgress),
                    Ui.Command("Log by number", Campaign.All.LogAllQuestsNamesById),
                    Ui.Command("Log as a table", Campaign.All.AllQuestAsCSV))),
            Ui.Tools("Errands and daily quests", Ui.Commands(
                Ui.Command("New errands", errands.RerollErrands),
                Ui.Command("New daily quests", errands.CreateNewDailyQuests),
                Ui.Command("Finish a daily quest", errands.CompleteOneDailyQuest))),
            Ui.Tools(
                "Side activities",
                Ui.Pick("Activity", out errands.sideActitiyTypeDropdown, "+1", errands.IncrementSideActivityProgress),
                Ui.Command("Complete its milestone", errands.CompleteSideActivityMilestone)),
            Ui.Tools("Select a story quest", Ui.Choices(Campaign.All.Quests.Select(quest =>
                ((Caption)quest.titleLocKey, (Action)(() => quests.SelectQuest(quest))))))).With(quests).With(errands);
    }
}
