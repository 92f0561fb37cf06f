/*
 * A quest cell that also keeps the progress its quest came from.
 */
namespace Verdane.Game.Hud;

public sealed class ErrandQuestCell(GenericQuestProgress genericQuestProgress) : QuestCell(genericQuestProgress.GenericQuest)
{
    public GenericQuestProgress GenericQuestProgress { get; } = genericQuestProgress;
}
