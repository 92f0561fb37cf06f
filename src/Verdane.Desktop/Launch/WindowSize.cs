/*
 * Parses and prints window sizes such as 1280x720, accepting sides from 200 to 8192.
 */
using System.Globalization;

namespace Verdane.Desktop;

/// <summary>The size a window opens at.</summary>
internal readonly record struct WindowSize(int Width, int Height)
{
    private const int Smallest = 200;
    private const int Largest = 8192;

    public static bool TryParse(string text, out WindowSize size)
    {
        // Failures become 0, which the range check refuses: 1280 alone gives 0 by 0, and 1280x-720
        // gives 1280 by 0, as Read takes digits only.
        size = text.Split('x', 'X') is [var width, var height] ? new WindowSize(Read(width), Read(height)) : default;
        return size is { Width: >= Smallest and <= Largest, Height: >= Smallest and <= Largest };
    }

    public override string ToString() => $"{Width}x{Height}";

    private static int Read(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
