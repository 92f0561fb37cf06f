using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>The fonts installed on this machine. On Linux the font manager knows none of them, so their files are searched.</summary>
internal static class SystemFonts
{
    private const string LinuxFolder = "/usr/share/fonts";

    private static readonly Lazy<Lazy<SKFont?>[]> Files = new(() => [.. FontFiles().Select(path => new Lazy<SKFont?>(() => Open(path)))]);

    public static SKTypeface? Having(int codePoint) =>
        SKFontManager.Default.MatchCharacter(codePoint)
        ?? Array.Find(Files.Value, font => font.Value?.ContainsGlyph(codePoint) == true)?.Value?.Typeface;

    /// <summary>Plain sans-serif faces first: those have the shortest names of their families.</summary>
    private static IEnumerable<string> FontFiles() => !Directory.Exists(LinuxFolder) ? [] : Directory
        .EnumerateFiles(LinuxFolder, "*", new EnumerationOptions { RecurseSubdirectories = true })
        .Where(path => Path.GetExtension(path) is ".ttf" or ".otf" or ".ttc")
        .OrderByDescending(path => path.Contains("Sans", StringComparison.Ordinal))
        .ThenBy(path => Path.GetFileName(path).Length);

    private static SKFont? Open(string path) => SKTypeface.FromFile(path) is { } face ? new SKFont(face) : null;
}
