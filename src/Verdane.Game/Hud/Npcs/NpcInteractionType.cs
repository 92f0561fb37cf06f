namespace Verdane.Game.Hud;

/// <summary>What a person has to offer the player.</summary>
public enum NpcInteractionType
{
    Trade = 0,
    StoryQuest = 1,
    SideActivity = 2,
    Errand = 3,
    NewStoryQuest = 4,
    NewErrand = 5,
    MultipleInteraction = 6,
}
