namespace Verdane.Game.Foundation;

public static class MathConstant
{
    public const float Sqrt2 = 1.41421354f;

    public static readonly DateTime Epoch = DateTime.UnixEpoch;
}
