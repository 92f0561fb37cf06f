/*
 * Compared with the kind of a reported event to find the errands that may count it.
 */
namespace Verdane.Game.Quests;

/// <summary>The kinds of errand.</summary>
public enum GenericQuestType
{
    Unknown = 0,
    GatherSpecificItem = 1,
    KillEnemies = 2,
    DeliverySpecificItem = 4,
    MetalDetector = 5,
    KillSpecificEnemies = 6,
}
