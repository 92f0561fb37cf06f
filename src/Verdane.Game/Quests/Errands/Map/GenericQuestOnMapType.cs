namespace Verdane.Game.Quests;

/// <summary>The kinds of errand that are tied to an area of the map.</summary>
public enum GenericQuestOnMapType
{
    Unknown = 0,
    KillEnemies = 1,
    MetalDetector = 2,
}
