/*
 * Tells greetings from farewells, with Greeting as the default value.
 */
namespace Verdane.Game.Quests;

public enum DialogueType
{
    Greeting = 0,
    Farewell = 1,
}
