/*
 * Parses a float by trying two fixed number formats in turn, first with a point and then with a
 * comma, and throws FormatException when both fail.
 */
using System.Globalization;

namespace Verdane.Game.Foundation;

public static class StringExtensions
{
    private static readonly NumberFormatInfo InvariantCultureDecimalDot = NumberFormatInfo.InvariantInfo;
    /// <summary>
    /// NumberStyles.Float allows no group separators, so "1,5" fails with the point format and
    /// becomes 1.5 with this one, while "1,234.5" fails both.
    /// </summary>
    private static readonly NumberFormatInfo InvariantCultureDecimalComma = new() { NumberDecimalSeparator = "," };

    /// <summary>Takes a decimal point or a decimal comma, whatever the device's language.</summary>
    public static float ParseToFloat(this string stringValue) =>
        float.TryParse(stringValue, NumberStyles.Float, InvariantCultureDecimalDot, out var value)
        || float.TryParse(stringValue, NumberStyles.Float, InvariantCultureDecimalComma, out value)
            ? value
            : throw new FormatException("Can not parse string to float");
}
