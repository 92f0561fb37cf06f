namespace Verdane.Game.Save;

/// <summary>The pastimes whose spots lie about the map.</summary>
public enum SideActivityType
{
    None = 0,
    DestroyingNests = 1,
    Climbing = 2,
    MetalDetector = 3,
    TreasureHunt = 4,
    ShortCircuitSwitchboard = 5,
}
