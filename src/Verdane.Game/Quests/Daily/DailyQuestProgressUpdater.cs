namespace Verdane.Game.Quests;

/// <summary>Lets a wired event count towards a daily quest.</summary>
public sealed class DailyQuestProgressUpdater : Component
{
    internal DailyQuestType dailyQuestType;

    public void IncrementDailyQuestProgress() => DailyQuestsController.Current?.QuestProgressUpdate(dailyQuestType, 1);
}
