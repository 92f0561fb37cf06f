/*
 * Adds up a float or vector taken from each element in a single pass, starting from zero, so an
 * empty sequence totals zero.
 */
namespace Verdane.Game.Foundation;

/// <summary>Totals over sequences.</summary>
public static class EnumerableOperations
{
    public static float Sum<T>(IEnumerable<T> enumerable, Func<T, float> selector) =>
        enumerable.Aggregate(0f, (sum, element) => sum + selector(element));

    public static Vector3 Sum<T>(IEnumerable<T> enumerable, Func<T, Vector3> selector) =>
        enumerable.Aggregate(Vector3.Zero, (sum, element) => sum + selector(element));
}
