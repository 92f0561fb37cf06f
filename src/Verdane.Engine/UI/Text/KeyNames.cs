using System.Text;

namespace Verdane.Engine.UI;

/// <summary>What texts and pictures call a key: what is printed on it, if there are letters to write that with.</summary>
internal static class KeyNames
{
    public static string Of(Key key) =>
        Inputs.Keyboard.LegendOf(key) is var legend && AreAll(legend, Typeface.CanWrite) ? legend : KeyboardDevice.UsLegendOf(key);

    /// <summary>The name inside a text, where a comma by itself would be none.</summary>
    public static string InText(Key key) => Of(key) is var name && AreAll(name, Rune.IsLetterOrDigit) ? name : $"[{name}]";

    /// <summary>Pictures of keys ask in every frame, so it allocates nothing.</summary>
    private static bool AreAll(string text, Predicate<Rune> test)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            if (!test(rune))
                return false;
        }

        return true;
    }
}
