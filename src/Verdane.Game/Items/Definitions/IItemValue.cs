namespace Verdane.Game.Items;

/// <summary>Something with a worth in gold.</summary>
public interface IItemValue
{
    int Value { get; }
}
