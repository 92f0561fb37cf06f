namespace Verdane.Game.Quests;

/// <summary>Picks which of the character's open story quests is followed next.</summary>
public interface INextQuestStrategy
{
    StoryQuest? GetNextQuest();
}
