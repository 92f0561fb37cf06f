namespace Verdane.Game.Foundation;

/// <summary>A row of a table keyed by anything; the first matching row wins. The names of the fields are keys in save files.</summary>
public sealed class IdToData<TKey, TValue>(TKey identificator, TValue data)
{
    public TKey identificator = identificator;
    public TValue data = data;
}
