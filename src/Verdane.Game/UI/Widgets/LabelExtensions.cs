using System.Globalization;

namespace Verdane.Game.UI;

/// <summary>Short ways to fill a label.</summary>
public static class LabelExtensions
{
    /// <summary>Shows a key's text, or nothing for an empty key.</summary>
    public static void ShowKey(this Label label, string? key) =>
        label.Text = string.IsNullOrEmpty(key) ? "" : LocalizationController.Text(key);

    /// <summary>Shows a key's text with its numbered places filled.</summary>
    public static void ShowKey(this Label label, string? key, object?[] values)
    {
        label.ShowKey(key);
        if (values.Length > 0)
            label.Text = string.Format(CultureInfo.InvariantCulture, label.Text, values);
    }

    /// <summary>For what stays on the screen while the player changes the language.</summary>
    public static void ShowWords(this Label label, Func<string> words) => label.Object.GetOrAdd<LocalizedWords>().Show(words);

    public static void ShowNumber(this Label label, int number) => label.Text = number.ToString(CultureInfo.InvariantCulture);
}
