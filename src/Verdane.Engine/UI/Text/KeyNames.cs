using System.Text;

namespace Verdane.Engine.UI;

/// <summary>What texts and pictures call a key: what is printed on it, if there are letters to write that with.</summary>
internal static class KeyNames
{
    public static string Of(Key key) =>
        Inputs.Keyboard.LegendOf(key) is var legend && legend.EnumerateRunes().All(Typeface.CanWrite) ? legend : KeyboardDevice.UsLegendOf(key);

    /// <summary>The name inside a text, where a comma by itself would be none.</summary>
    public static string InText(Key key) => Of(key) is var name && name.EnumerateRunes().All(Rune.IsLetterOrDigit) ? name : $"[{name}]";
}
