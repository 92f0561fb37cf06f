namespace Verdane.Game.Foundation;

public static class MathConstant
{
    public const float Sqrt2 = 1.41421354f;
    public const float Sqrt2b2 = Sqrt2 / 2;

    public static readonly DateTime Epoch = DateTime.UnixEpoch;
}
