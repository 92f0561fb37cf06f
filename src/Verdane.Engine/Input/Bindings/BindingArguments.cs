/*
 * Splits text such as "min=0.1,max=0.9" into named values, which stay text until Get parses them
 * as the type the caller asks for.
 */
using System.Globalization;

namespace Verdane.Engine.Input;

/// <summary>The <c>name=value</c> pairs in the brackets after an interaction or a processor.</summary>
public sealed class BindingArguments
{
    private readonly Dictionary<string, string> values = new(StringComparer.OrdinalIgnoreCase);

    internal BindingArguments(string text)
    {
        foreach (var pair in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var sides = pair.Split('=', 2, StringSplitOptions.TrimEntries);
            // A bare name counts as "True", and a repeated name keeps its last value.
            values[sides[0]] = sides.Length > 1 ? sides[1] : bool.TrueString;
        }
    }

    /// <summary>
    /// The fallback covers only a missing name; malformed text makes Parse throw.
    /// </summary>
    public T Get<T>(string name, T fallback)
        where T : IParsable<T> => values.TryGetValue(name, out var text) ? T.Parse(text, CultureInfo.InvariantCulture) : fallback;
}
