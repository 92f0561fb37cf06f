namespace Verdane.Game.Enemies;

/// <summary>What a humanoid enemy does at a point of interest. Each name is also its animation trigger.</summary>
public enum POIActions
{
    None = 0,
    Sitting = 1,
    Dancing = 2,
    Yawning = 3,
    Drinking = 4,
    Arguing = 5,
    Texting = 6,
    WallLeaning = 7,
    LeaningHand = 8,
    Standing = 9,
}
