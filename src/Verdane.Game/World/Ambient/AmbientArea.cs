namespace Verdane.Game.World;

/// <summary>The kinds of place that have a sound of their own.</summary>
[Flags]
public enum AmbientArea
{
    None = 0,
    Default = 1,
    Graveyard = 2,
    Ship = 4,
    Lighthouse = 8,
    ClimbingSpotLow = 16,
    Camp = 32,
    Beach = 64,
    TrashCan = 128,
    ClimbingSpotMedium = 256,
    ClimbingSpotHigh = 512,
    Bee = 1024,
}
