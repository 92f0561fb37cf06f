namespace Verdane.Engine.Maths;

/// <summary>A value drawn anew at each use: written as a number, or as a pair <c>(0.2f, 0.6f)</c>.</summary>
public readonly record struct Spread(float Min, float Max)
{
    public static implicit operator Spread(float value) => new(value, value);

    public static implicit operator Spread((float Min, float Max) range) => new(range.Min, range.Max);

    public float Draw(RandomStream random) => random.Range(Min, Max);
}
