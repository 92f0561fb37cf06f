namespace Verdane.Game.Save;

/// <summary>The save keeps its small tables as lists, in which the first match counts.</summary>
internal static class RecordLists
{
    /// <summary>Captures nothing, so that it may run every frame.</summary>
    public static T? FindBy<T, TKey>(this List<T> records, Func<T, TKey> keyOf, TKey key) where T : class
    {
        foreach (var record in records)
        {
            if (EqualityComparer<TKey>.Default.Equals(keyOf(record), key))
                return record;
        }

        return null;
    }

    public static T FindOrAdd<T>(this List<T> records, Predicate<T> match, Func<T> create) where T : class
    {
        if (records.Find(match) is not { } record)
            records.Add(record = create());
        return record;
    }
}
