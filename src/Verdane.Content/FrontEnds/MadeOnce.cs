namespace Verdane.Content.FrontEnds;

/// <summary>Things that are made when they are first asked for, and kept.</summary>
internal static class MadeOnce
{
    public static TValue GetOrMake<TKey, TValue>(this Dictionary<TKey, TValue> made, TKey key, Func<TValue> make)
        where TKey : notnull
        where TValue : class =>
        made.GetValueOrDefault(key) ?? (made[key] = make());
}
