/*
 * Tells story quests from errands; an unset value reads as StoryQuest.
 */
namespace Verdane.Game.Save;

public enum QuestSaveType
{
    StoryQuest = 0,
    Errand = 1,
}
