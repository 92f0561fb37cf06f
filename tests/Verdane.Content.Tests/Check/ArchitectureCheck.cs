using System.Text.RegularExpressions;

namespace Verdane.Content.Tests;

/// <summary>
/// Keeps each front-end replaceable, as only its own files know its types, the saves free of screens, and the foundation free of all else.
/// </summary>
public partial class ArchitectureCheck
{
    /// <summary>The last parts of each front-end's namespaces, which are also its folders.</summary>
    private static readonly string[][] FrontEnds = [["TopDown"], ["Vr", "VrPlayer", "VrWeapons", "Pellam"]];

    [Fact]
    public void NoFileUsesAFrontEndOfOthers()
    {
        var sources = Path.Combine(Repository(), "src");
        var files = new[] { "Verdane.Game", "Verdane.Content" }
            .SelectMany(project => Directory.EnumerateFiles(Path.Combine(sources, project), "*.cs", SearchOption.AllDirectories))
            .Select(file => Path.GetRelativePath(sources, file))

            // It chooses which one runs.
            .Where(file => Path.GetFileName(file) != $"{nameof(FrontEnd)}.cs")
            .ToList();
        Assert.Contains(files, file => OwnNamespaces(file).Length > 0);
        var trespassers = files.FindAll(file => UsesOf(File.ReadAllText(Path.Combine(sources, file))).Except(OwnNamespaces(file)).Any());
        Assert.Empty(trespassers);
    }

    [Fact]
    public void NoSaveKnowsAScreen() => Assert.Empty(TypesThatAreaUses("Save", ["UI", "Hud"]));

    [Fact]
    public void TheFoundationKnowsNoOtherArea()
    {
        var areas = Directory.GetDirectories(GameFolder()).Select(folder => Path.GetFileName(folder));
        Assert.Empty(TypesThatAreaUses("Foundation", areas.Except(["Foundation"])));
    }

    private static IEnumerable<string> TypesThatAreaUses(string area, IEnumerable<string> others)
    {
        var types = others.SelectMany(FilesOf).Select(Path.GetFileNameWithoutExtension).ToHashSet();
        Assert.NotEmpty(types);
        return FilesOf(area).SelectMany(file => Names().Matches(File.ReadAllText(file)).Select(match => match.Value)).Intersect(types)!;

        static string[] FilesOf(string area) => Directory.GetFiles(Path.Combine(GameFolder(), area), "*.cs", SearchOption.AllDirectories);
    }

    private static string[] OwnNamespaces(string file) =>
        FrontEnds.FirstOrDefault(names => names.Intersect(file.Split(Path.DirectorySeparatorChar)).Any()) ?? [];

    private static IEnumerable<string> UsesOf(string code) =>
        Qualifiers().Matches(code).Select(match => match.Groups["name"].Value).Intersect(FrontEnds.SelectMany(names => names));

    /// <summary>Finds the end of a using directive's namespace, and what a type's name is qualified with.</summary>
    [GeneratedRegex(@"^using [\w.]*\.(?<name>\w+);|(?<![.\w""])((Verdane|Game|Content|FrontEnds)\.)*(?<name>\w+)\.(?=[A-Z])", RegexOptions.Multiline)]
    private static partial Regex Qualifiers();

    /// <summary>Finds whatever may be a type. What is called is a method; a name alone on its line, or with a value, belongs to an enum.</summary>
    [GeneratedRegex(@"\b[A-Z]\w+(?=[.<>?\[\]]| \w)|(?<=new )[A-Z]\w+")]
    private static partial Regex Names();

    private static string GameFolder() => Path.Combine(Repository(), "src", "Verdane.Game");

    private static string Repository()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Verdane.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("The tests run outside of the repository.");
        return folder;
    }
}
