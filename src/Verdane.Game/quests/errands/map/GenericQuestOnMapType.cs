/*
 * Sorts generic quests on the map by kind, with Unknown as the default value.
 */
namespace Verdane.Game.Quests;

public enum GenericQuestOnMapType
{
    Unknown = 0,
    KillEnemies = 1,
    MetalDetector = 2,
}
