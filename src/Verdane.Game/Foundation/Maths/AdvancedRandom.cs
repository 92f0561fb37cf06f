/*
 * Fills byte arrays with random values and shuffles lists in place, both by drawing from Rng.
 */
namespace Verdane.Game.Foundation;

/// <summary>Random draws beyond single numbers.</summary>
public static class AdvancedRandom
{
    public static byte[] GenerateRandomByteArray(int length) => [.. Enumerable.Range(0, length).Select(_ => (byte)Rng.Range(0, 256))];

    public static void Shuffle<T>(IList<T> list)
    {
        for (var count = list.Count; count >= 2; count--)
        {
            // The draw may pick the last open position itself, leaving that item in place; an even
            // shuffle needs this.
            var drawn = Rng.Range(0, count);
            (list[drawn], list[count - 1]) = (list[count - 1], list[drawn]);
        }
    }
}
