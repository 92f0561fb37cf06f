namespace Verdane.Engine.Animation;

/// <summary>One player's parameters. Doubles hold every int and float exactly.</summary>
internal sealed class ParameterValues
{
    private readonly Dictionary<int, double> values = new(32);

    public double this[MotionParameter parameter]
    {
        get => values.TryGetValue(parameter.Hash, out var value) ? value : parameter.Initial;
        set => values[parameter.Hash] = value;
    }

    public void Clear() => values.Clear();
}
