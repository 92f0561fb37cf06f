namespace Verdane.Game.Foundation;

/// <summary>A range. Content may write it as a pair: <c>(2, 5)</c>.</summary>
public record struct MinMax<T>(T Min, T Max)
{
    public static implicit operator MinMax<T>((T Min, T Max) range) => new(range.Min, range.Max);

    public override readonly string ToString() => $"{Min}:{Max}";
}
