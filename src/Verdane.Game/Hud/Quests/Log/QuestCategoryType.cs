namespace Verdane.Game.Hud;

/// <summary>The sections of the quest log.</summary>
public enum QuestCategoryType
{
    StoryQuests = 0,
    SideActivities = 1,
    Completed = 2,
    Errands = 3,
}
