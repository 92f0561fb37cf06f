/*
 * Names the categories of the quest log, with explicit values.
 */
namespace Verdane.Game.Hud;

public enum QuestCategoryType
{
    StoryQuests = 0,
    SideActivities = 1,
    Completed = 2,
    Errands = 3,
}
