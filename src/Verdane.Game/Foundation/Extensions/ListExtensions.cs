namespace Verdane.Game.Foundation;

public static class ListExtensions
{
    /// <summary>A missing list is not empty.</summary>
    public static bool IsEmpty<T>(this IReadOnlyCollection<T>? list) => list is { Count: 0 };
}
