namespace Verdane.Game.Foundation;

/// <summary>Draws indexes with chances in proportion to their weights.</summary>
public sealed class WeightedRandom(IReadOnlyList<int> weights)
{
    private readonly int weightTotal = weights.Sum();

    /// <summary>Draws one of the entries by weights that may be fractions. The last one comes when none has any weight.</summary>
    public static T Pick<T>(IReadOnlyList<T> entries, Func<T, float> weightOf)
    {
        var left = Rng.Range(0, entries.Sum(weightOf));
        foreach (var entry in entries)
        {
            left -= weightOf(entry);
            if (left < 0)
                return entry;
        }

        return entries[^1];
    }

    /// <summary>-1 when no weight is above 0.</summary>
    public int GetRandom()
    {
        if (weightTotal <= 0)
            return -1;
        var left = Rng.Range(1, weightTotal + 1);
        for (var index = 0; index < weights.Count; index++)
        {
            left -= weights[index];
            if (left <= 0)
                return index;
        }

        return -1;
    }
}
