namespace Verdane.Game.Foundation;

/// <summary>Rounds prices and rewards to amounts that look chosen: steps of 1, 10, 100 or 1000 by size.</summary>
public static class IntExtensions
{
    public static int GetRounder(int baser) => baser switch
    {
        < 50 or 10000 => 1,
        < 1000 => 10,
        < 10000 => 100,
        _ => 1000,
    };

    /// <summary>Cuts down to the step; with <paramref name="roundUp"/> goes to the nearest multiple, an exact half going down.</summary>
    public static int RoundToLogicalInt(this int value, bool roundUp = false) => Snap(value, value, roundUp);

    /// <inheritdoc cref="RoundToLogicalInt(int, bool)"/>
    public static int RoundToLogicalInt(this float value, bool roundUp = false) => Snap(Scalar.Round(value), value, roundUp);

    private static int Snap(int rounded, double exact, bool roundUp)
    {
        var step = GetRounder(rounded);
        var cut = rounded / step * step;
        return roundUp && exact - cut > step / 2.0 ? cut + step : cut;
    }
}
