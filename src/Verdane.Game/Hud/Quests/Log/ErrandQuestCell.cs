namespace Verdane.Game.Hud;

/// <summary>An errand as an entry of the quest log.</summary>
public sealed class ErrandQuestCell(GenericQuestProgress genericQuestProgress) : QuestCell(genericQuestProgress.GenericQuest)
{
    public GenericQuestProgress GenericQuestProgress { get; } = genericQuestProgress;
}
