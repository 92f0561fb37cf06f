/*
 * Merges into a dictionary in place and reads from it without throwing on a missing key.
 */
namespace Verdane.Game.Foundation;

public static class DictionaryExtensions
{
    extension<TKey, TValue>(Dictionary<TKey, TValue> dictionary) where TKey : notnull
    {
        /// <summary>Adds the entries whose keys are missing.</summary>
        public void Merge(IReadOnlyDictionary<TKey, TValue> additional)
        {
            // TryAdd keeps what is there: {a: 1} merged with {a: 2, b: 3} becomes {a: 1, b: 3}.
            foreach (var (key, value) in additional)
                dictionary.TryAdd(key, value);
        }

        // A missing int gives 0, just as a stored 0 does.
        public TValue? SafeGet(TKey key) => dictionary.GetValueOrDefault(key);

        public void SafeSet(TKey key, TValue value) => dictionary[key] = value;
    }
}
