namespace Verdane.Game.Items;

/// <summary>Which clip the holder plays when an item is used.</summary>
public enum AnimationUseType
{
    Default = 0,
    BoltActionRifle = 1,
    ConsumeSingle = 2,
    DrinkSingle = 3,
    DrinkContinuous = 4,
    MetalDetector = 5,
}
