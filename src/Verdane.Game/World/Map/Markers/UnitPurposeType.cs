namespace Verdane.Game.World;

/// <summary>Why an enemy is marked on the map.</summary>
public enum UnitPurposeType
{
    Normal = 0,
    Quest = 1,
    DailyQuest = 2,
    MiniBoss = 3,
    Animal = 4,
}
