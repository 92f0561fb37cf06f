namespace Verdane.Game.Pellam;

/// <summary>What becomes of an angle in a mirrored bone.</summary>
public enum FingerMirrorRotation
{
    Same = 0,
    Opposite = 1,
    Minus180 = 2,
    Plus180 = 3,
    Neg180Minus = 4,
    P180Minus = 5,
}
