namespace Verdane.Game.Foundation;

public static class BalanceExtensions
{
    /// <summary>The curve with a key added at each whole time from 0, every one grown from the last by the rate for its index.</summary>
    public static Curve CreateCurveFromFunction(this Curve curve, int numberOfPoints, double baseValue, Func<int, double> function)
    {
        List<CurveKey> keys = [.. curve.Keys, new CurveKey(0, (float)baseValue)];
        var value = baseValue;
        for (var point = 1; point < numberOfPoints; point++)
        {
            value *= 1 + function(point);
            keys.Add(new CurveKey(point, (float)value));
        }

        return new Curve(keys);
    }
}
