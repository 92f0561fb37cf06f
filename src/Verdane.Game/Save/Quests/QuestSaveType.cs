namespace Verdane.Game.Save;

/// <summary>The kinds of quest that a save keeps in progress.</summary>
public enum QuestSaveType
{
    StoryQuest = 0,
    Errand = 1,
}
