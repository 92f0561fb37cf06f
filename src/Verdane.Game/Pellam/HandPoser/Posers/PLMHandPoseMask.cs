namespace Verdane.Game.Pellam;

/// <summary>The parts of a hand that a blend moves. None means all of them.</summary>
[Flags]
public enum PLMHandPoseMask
{
    None = 0,
    Hand = 1,
    Thumb = 2,
    Index = 4,
    Middle = 8,
    Ring = 16,
    Pinky = 32,
}
