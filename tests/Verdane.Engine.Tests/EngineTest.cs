/*
 * Gives derived tests an engine host they advance by hand, with helpers to step, wait and assert.
 * The log recorder and data folder are created before the host, which the constructor makes last,
 * and Dispose takes them down again after it.
 */
namespace Verdane.Engine.Tests;

/// <summary>A fresh headless host for each test. An error that the test does not take from <see cref="Logged"/> fails it.</summary>
public abstract class EngineTest : IDisposable
{
    protected EngineTest(bool isDevelopmentBuild = false) => Host = new EngineHost(new HostOptions(DataFolder)
    {
        IsDevelopmentBuild = isDevelopmentBuild, VirtualClock = true, Seed = 1, OpenLink = link => OpenedLink = link,
    });

    protected string DataFolder { get; } = Directory.CreateTempSubdirectory("verdane-test").FullName;

    protected LogRecorder Logged { get; } = new();

    protected EngineHost Host { get; }

    protected Uri? OpenedLink { get; private set; }

    public virtual void Dispose()
    {
        // The host goes first, so errors from its shutdown are still recorded. The assertion comes
        // last, so a failure does not leave the folder behind.
        Host.Dispose();
        Logged.Dispose();
        Directory.Delete(DataFolder, recursive: true);
        var errors = Logged.Take(LogLevel.Error);
        Assert.True(errors.Count == 0, string.Join('\n', errors.Take(5)));
    }

    protected void Step(int frames = 1, float fps = 60)
    {
        for (var frame = 0; frame < frames; frame++)
            Host.Step(1 / fps);
    }

    /// <summary>
    /// Rounds to whole frames: 0.25 s at 60 fps is 15.
    /// </summary>
    protected void Run(float seconds, float fps = 60) => Step(Scalar.Round(seconds * fps), fps);

    protected void RunUntil(Func<bool> condition, float timeout = 10)
    {
        // The condition is tested before any step. Unscaled time lets the wait end even when the
        // time scale is zero.
        for (var deadline = Time.UnscaledNow + timeout; !condition(); Step())
            Assert.True(Time.UnscaledNow < deadline, $"The condition did not hold within {timeout} s.");
    }

    /// <summary>
    /// Taking the error also keeps Dispose from failing the test over it.
    /// </summary>
    protected void AssertError(string text) => Assert.NotEmpty(Logged.Take(LogLevel.Error, text));

    protected static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected} but was {actual}.");
}
