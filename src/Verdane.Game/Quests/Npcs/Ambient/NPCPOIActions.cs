namespace Verdane.Game.Quests;

/// <summary>What a person can do at a point of interest.</summary>
public enum NPCPOIActions
{
    None = 0,
    Sitting = 1,
    Standing = 2,
    Sleeping = 3,
    ChoppingTree = 4,
    ChoppingLog = 5,
    Digging = 6,
    Forging = 7,
    Pickaxe = 8,
    WrenchingLow = 9,
    HammeringHigh = 10,
    HammeringLow = 11,
    FishingPositive = 12,
    FishingNegative = 13,
}
