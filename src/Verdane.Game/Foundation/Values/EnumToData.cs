namespace Verdane.Game.Foundation;

/// <summary>A row of a table keyed by an enumeration; the first matching row wins.</summary>
public sealed class EnumToData<TKey, TValue>(TKey platform, TValue data)
{
    public TKey Platform { get; set; } = platform;

    public TValue Data { get; set; } = data;
}
