/*
 * Holds one input's weight for each finger, readable by number so that sums can loop over a hand.
 */
namespace Verdane.Game.Pellam;

/// <summary>How much one input curls each finger.</summary>
public readonly record struct PLMTouchWeight(float Thumb = 0, float Index = 0, float Middle = 0, float Ring = 0, float Pinky = 0)
{
    /// <summary>
    /// An index outside 0 to 4 gives Pinky, not an error.
    /// </summary>
    public float this[int finger] => finger switch
    {
        0 => Thumb,
        1 => Index,
        2 => Middle,
        3 => Ring,
        _ => Pinky,
    };
}
