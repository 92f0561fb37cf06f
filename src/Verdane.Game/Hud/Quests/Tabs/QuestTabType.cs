/*
 * Tells the quest panel's tabs apart; zero is an unset field's value.
 */
namespace Verdane.Game.Hud;

public enum QuestTabType
{
    Unknow = 0,
    StoryQuest = 1,
    DailyQuests = 2,
}
