/*
 * Grades quests, with explicit numbers that do not depend on the order.
 */
namespace Verdane.Game.Quests;

public enum QuestDifficulty
{
    easy = 0,
    medium = 1,
    hard = 2,
}
