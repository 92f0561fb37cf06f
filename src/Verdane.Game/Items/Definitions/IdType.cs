namespace Verdane.Game.Items;

/// <summary>The table that an id refers to.</summary>
public enum IdType
{
    Item = 0,
    Improvement = 1,
    StoryQuest = 2,
    StoryQuestStep = 3,
}
