using System.Diagnostics;
using Verdane.Desktop;

namespace Verdane.Scenarios;

[Collection(nameof(WindowTest))]
public sealed class LaunchTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("verdane-launch").FullName;
    private readonly StringWriter errors = new();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("--fast", "--fast")]
    [InlineData("--build 7", "pc, phone or vr")]
    [InlineData("--size 0x720", "1280x720")]
    [InlineData("--relay host:port", "HOST:PORT")]
    [InlineData("--size", "--size")]
    [InlineData("--data FILE/inside", "cannot be written")]
    public void BadInputGetsOneSentence(string commandLine, string expected)
    {
        var file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");

        var exitCode = Launcher.Run([.. commandLine.Split(' ').Select(word => word.Replace("FILE", file))], errors, _ => { });

        Assert.Equal(Launcher.CannotStart, exitCode);
        Assert.Contains(expected, Assert.Single(errors.ToString().Trim().Split('\n')));
    }

    [Theory]
    [InlineData("menu", false, ".")]
    [InlineData("test", true, "development")]
    [InlineData("map", true, "development")]
    public void WhoStartsOnTheTestMapLeavesTheRealSaveAlone(string start, bool isDevelopmentBuild, string subfolder)
    {
        LaunchOptions? given = null;
        Assert.Equal(0, Launcher.Run(["--data", folder, "--start", start], errors, options => given = options));

        Assert.Equal(isDevelopmentBuild, given!.IsDevelopmentBuild);
        Assert.Equal(Path.GetFullPath(Path.Combine(folder, subfolder)), Path.GetFullPath(given.DataFolder));
    }

    [Fact]
    public void ACrashNamesTheLogThatDescribesIt()
    {
        var exitCode = Launcher.Run(["--data", folder], errors, _ => throw new InvalidOperationException("The roof fell in."));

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
        exitCodes.Add(Launcher.Run(["--data", folder], errors, _ =>
        {
            Assert.False(File.Exists(draft));
            exitCodes.Add(Launcher.Run(["--data", folder], errors, _ => Assert.Fail("It started.")));
        }));

        Assert.Equal([Launcher.CannotStart, 0], exitCodes);
        Assert.Contains("--data", errors.ToString());
        Assert.Single(Directory.GetFiles(Path.Combine(folder, "logs")));
    }

    [Fact]
    public void OnlyAWholeRecordOfTheLastLaunchIsUsed()
    {
        var profile = Path.Combine(folder, "launch.profile");
        File.WriteAllBytes(profile, [.. Enumerable.Repeat((byte)0x41, 5000)]);
        using (new WarmStart(folder))
            Assert.False(File.Exists(profile));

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
        if (!program.WaitForExit(TimeSpan.FromSeconds(60)))
            program.Kill();

        Assert.Contains(expected, await program.StandardError.ReadToEndAsync());
        Assert.Equal(Launcher.CannotStart, program.ExitCode);
    }
}
