namespace Verdane.Content.FrontEnds.Vr;

/// <summary>How the fingers of a hand are bent, thumb first. It is the same for both hands.</summary>
internal sealed record HandShape(FingerShape Thumb, FingerShape Index, FingerShape Middle, FingerShape Ring, FingerShape Pinky)
{
    public FingerShape this[int finger] => finger switch
    {
        0 => Thumb,
        1 => Index,
        2 => Middle,
        3 => Ring,
        _ => Pinky,
    };

    /// <summary>The four fingers bent alike, each a little more than the one before it.</summary>
    public static HandShape Curled(FingerShape thumb, float knuckle, float middle, float tip, float spread = 0, float more = 0.04f)
    {
        FingerShape Finger(int index) => new(
            knuckle * (1 + more * (index - 2)), middle * (1 + more * (index - 2)), tip, spread * (2.4f - index));
        return new HandShape(thumb, Finger(1), Finger(2), Finger(3), Finger(4));
    }
}
