namespace Verdane.Game.Foundation;

/// <summary>Content and saves keep their small tables as lists, in which the first match counts.</summary>
public static class ListExtensions
{
    /// <summary>A missing list is not empty.</summary>
    public static bool IsEmpty<T>(this IReadOnlyCollection<T>? list) => list is { Count: 0 };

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

    /// <summary>The value of the first row that serves the mode, as one row may serve several; the type's default when none does.</summary>
    public static TValue ValueFor<TMode, TValue>(this List<EnumToData<TMode, TValue>> rows, TMode mode) where TMode : struct, Enum
    {
        foreach (var row in rows)
        {
            if (row.Platform.HasFlag(mode))
                return row.Data;
        }

        return default!;
    }
}
