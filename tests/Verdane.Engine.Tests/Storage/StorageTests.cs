/*
 * Checks what the storage code does with files that are damaged, stale or left behind, and which
 * links the app opens. The tests work on real files in the test's data and cache folders.
 */
namespace Verdane.Engine.Tests.Storage;

public class StorageTests : EngineTest
{
    [Theory]
    [InlineData("{\"volume\": 0.")]
    [InlineData("[1]")]
    [InlineData("")]
    [InlineData("{\"name\": \"\\ud800\"}")]
    public void DamagedPreferencesAreSetAside(string contents)
    {
        var file = Path.Combine(DataFolder, "preferences.json");
        File.WriteAllText(file, contents);
        Preferences.Open(file);
        Assert.Equal(0.5f, Preferences.GetFloat("volume", 0.5f));
        // The damaged file is kept beside the original under a new name with its contents
        // unchanged, and reading falls back to the given default.
        Assert.Equal(contents, File.ReadAllText(file + ".damaged"));

        Preferences.SetFloat("volume", 1);
        Preferences.Flush();
        // Opening the file again proves that the value came from disk.
        Preferences.Open(file);
        Assert.Equal(1, Preferences.GetFloat("volume"));
    }

    [Fact]
    public void TheCacheRebuildsWhatIsStaleOrDamaged()
    {
        byte builds = 0;
        byte Get(string inputs) => DiskCache.GetOrCreate("thing", inputs, () => [++builds])[0];
        // The builder returns its call count, so a repeated number is a cache hit: the second "a"
        // is served from disk, and "b" rebuilds.
        Assert.Equal<byte[]>([1, 1, 2], [Get("a"), Get("a"), Get("b")]);

        File.AppendAllText(Path.Combine(App.CacheFolder, "thing.bin"), "junk");
        Assert.Equal(3, Get("b"));
    }

    [Fact]
    public void OnlyWhatKilledWritesLeaveIsDeleted()
    {
        string[] files = [.. new[] { "save.trs", "save.trs.12-3.tmp", "notes.tmp" }.Select(name => Path.Combine(DataFolder, name))];
        Array.ForEach(files, file => File.WriteAllText(file, ""));
        AtomicFile.DeleteDrafts(DataFolder);
        // Only the name with the number pair before .tmp counts as a draft; an ordinary .tmp file
        // stays.
        Assert.Equal([true, false, true], files.Select(File.Exists));
    }

    [Theory]
    [InlineData("https://example.org/news", true)]
    [InlineData("market://details?id=game.verdane", true)]
    [InlineData("file:///etc/passwd", false)]
    public void OnlyPagesAreOpened(string address, bool isPage)
    {
        App.OpenLink(address);
        Assert.Equal(isPage, OpenedLink is not null);
    }
}
