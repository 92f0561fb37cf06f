/*
 * Checks what the launcher answers to bad arguments, crashes, folders in use and machines that
 * lack something. Most tests call Launcher.Run in this process, with a callback standing where the
 * game would start, and then look at the exit code, the lines in errors and the files left in
 * folder. xUnit makes a new instance for each test case, so these two fields are not shared
 * between cases.
 */
using System.Diagnostics;
using Verdane.Desktop;
using Verdane.Development;

namespace Verdane.Scenarios;

/// <summary>
/// xUnit runs the tests of one collection one after another, so these do not overlap with others in
/// the collection of this name.
/// </summary>
[Collection(nameof(WindowTest))]
public sealed class LaunchTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("verdane-launch").FullName;
    private readonly StringWriter errors = new();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// The words are split at spaces, so "--data " passes an empty folder name, while "--size"
    /// alone passes no value at all.
    /// </summary>
    [Theory]
    [InlineData("--fast", "--fast")]
    [InlineData("--build 7", "pc, phone or vr")]
    [InlineData("--size 0x720", "1280x720")]
    [InlineData("--relay host:port", "HOST:PORT")]
    [InlineData("--size", "--size")]
    [InlineData("--data FILE/inside", "cannot be written")]
    [InlineData("--data ", "takes a folder")]
    public void BadInputGetsOneSentence(string commandLine, string expected)
    {
        // A plain file cannot contain anything, so FILE/inside can never become a folder.
        var file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");

        var exitCode = Launcher.Run([.. commandLine.Split(' ').Select(word => word.Replace("FILE", file))], errors.WriteLine, _ => { });

        Assert.Equal(Launcher.CannotStart, exitCode);
        // Trim takes off the last line break, so a second line of output would fail Single.
        Assert.Contains(expected, Assert.Single(errors.ToString().Trim().Split('\n')));
    }

    [Fact]
    public void DevelopersToolsAndSavesAreTheirOwn()
    {
        var starts = new List<LaunchOptions>();
        string[] arguments = ["--data", folder, "--start", "map"];

        // The same arguments are refused here and accepted two lines below, where the development
        // option is handed in. The run between them passes only the folder.
        Assert.Equal(Launcher.CannotStart, Launcher.Run(arguments, errors.WriteLine, starts.Add));
        Assert.Equal(0, Launcher.Run(arguments[..2], errors.WriteLine, starts.Add));
        Assert.Equal(0, Launcher.Run(arguments, errors.WriteLine, starts.Add, DevelopmentStarts.Option));

        // Two starts and not three, as the refused run must not reach the callback.
        Assert.Equal([(false, SceneName.SplashScreen), (true, SceneName.DevTestPlayer_GS)],
            starts.Select(options => (options.IsDevelopmentBuild, options.Start)));
        // Both runs were given the same folder, yet each kind of build gets a data folder of its
        // own.
        Assert.NotEqual(starts[0].DataFolder, starts[1].DataFolder);
    }

    [Fact]
    public void ACrashNamesTheLogThatDescribesIt()
    {
        // Run has to catch what the callback throws, return its crash code, and print the path of
        // a log that holds the exception's message.
        var exitCode = Launcher.Run(["--data", folder], errors.WriteLine, _ => throw new InvalidOperationException("The roof fell in."));

        var log = Assert.Single(Directory.GetFiles(Path.Combine(folder, "logs")));
        Assert.Equal(Launcher.Crashed, exitCode);
        Assert.Contains(log, errors.ToString());
        Assert.Contains("The roof fell in.", File.ReadAllText(log));
    }

    [Fact]
    public void ASecondCopyIsSentToAFolderOfItsOwn()
    {
        var draft = Path.Combine(folder, "localSave_New.trs.71-4.tmp");
        File.WriteAllText(draft, "from a copy that was killed");

        var exitCodes = new List<int>();
        // The second run happens inside the first one's callback, while the first still holds the
        // folder. It therefore finishes first, and its refusal comes before the zero in the list.
        exitCodes.Add(Launcher.Run(["--data", folder], errors.WriteLine, _ =>
        {
            Assert.False(File.Exists(draft));
            exitCodes.Add(Launcher.Run(["--data", folder], errors.WriteLine, _ => Assert.Fail("It started.")));
        }));

        Assert.Equal([Launcher.CannotStart, 0], exitCodes);
        Assert.Contains("Another copy", errors.ToString());
        // The two runs together leave a single log.
        Assert.Single(Directory.GetFiles(Path.Combine(folder, "logs")));
    }

    [Fact]
    public void AFolderThatTakesNoWritesIsNotTakenForOneInUse()
    {
        // No program can be written to while it runs, as if the disk were read-only.
        var claim = Path.Combine(folder, "in-use");
        File.Copy("/bin/sleep", claim);
        // The program has to be running still when the launcher tries the file, and sixty seconds
        // leave time for that.
        using var program = Process.Start(claim, "60");
        try
        {
            Assert.Equal(Launcher.CannotStart, Launcher.Run(["--data", folder], errors.WriteLine, _ => Assert.Fail("It started.")));
            Assert.Contains("cannot be written", errors.ToString());
        }
        finally
        {
            program.Kill();
        }
    }

    [Fact]
    public void OnlyAWholeRecordOfTheLastLaunchIsUsed()
    {
        var profile = Path.Combine(folder, "launch.profile");
        // These bytes are no whole record, so the file has to be gone while the first WarmStart
        // lives, and a new one has to be there for the second.
        File.WriteAllBytes(profile, [.. Enumerable.Repeat((byte)0x41, 5000)]);
        using (new WarmStart(folder))
            Assert.False(File.Exists(profile));

        using (new WarmStart(folder))
            Assert.True(File.Exists(profile));

        // A virus scanner may hold it.
        using (File.Open(profile, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        using (new WarmStart(folder))
            Assert.True(File.Exists(profile));
    }

    [Theory]
    [InlineData("SDL_VIDEO_DRIVER", "offscreen", "no display")]
    [InlineData("MESA_GL_VERSION_OVERRIDE", "2.1", "OpenGL 3.3")]
    public async Task TheProgramSaysWhatTheMachineLacks(string variable, string value, string expected)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(GameWindow).Assembly.Location, "--data", folder]);
        start.RedirectStandardError = true;
        start.Environment[variable] = value;
        using var program = Process.Start(start)!;
        try
        {
            // The system's own libraries may have a word to say first.
            string? line;
            // Reads on until a line has the expected words or the output ends. At the end the line
            // is null, the comparison is false and the loop stops, so the assertion below fails. A
            // silence of 60 seconds ends in a timeout.
            do
                line = await program.StandardError.ReadLineAsync().WaitAsync(TimeSpan.FromSeconds(60));
            while (line?.Contains(expected, StringComparison.Ordinal) == false);
            Assert.NotNull(line);
        }
        finally
        {
            // Where there is a display, the same words wait in a box.
            program.Kill();
        }
    }
}
