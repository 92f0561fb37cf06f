using System.Globalization;

namespace Verdane.Game.UI;

/// <summary>Short ways to fill a label.</summary>
public static class LabelExtensions
{
    /// <summary>Shows a key's text, or nothing for an empty key.</summary>
    public static void ShowKey(this Label label, string? key) =>
        label.Text = string.IsNullOrEmpty(key) ? "" : LocalizationController.Text(key);

    public static void ShowNumber(this Label label, int number) => label.Text = number.ToString(CultureInfo.InvariantCulture);
}
