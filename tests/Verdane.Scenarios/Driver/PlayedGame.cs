using System.Diagnostics;
using System.Runtime.CompilerServices;
using Verdane.Desktop;
using Verdane.Engine.Tests.Net;

namespace Verdane.Scenarios;

/// <summary>The running game as a script sees it. What a player's hands do is added by extensions.</summary>
public sealed class PlayedGame
{
    private const float DefaultTimeout = 30;
    private const float LongestFrame = 0.05f;

    /// <summary>Other players may still be starting up or loading the map.</summary>
    private const float HearingTimeout = 240;

    /// <summary>The clock of a lone player runs far ahead of the threads that make sounds and scenes, so a long wait lasts this long too.</summary>
    private static readonly TimeSpan ThreadsTimeout = TimeSpan.FromSeconds(15);

    private readonly GameOrder order;
    private readonly List<string> expectedErrors = [];
    private readonly List<string> screenshotsDue = [];

    internal PlayedGame(GameOrder order, EngineHost host, LogRecorder log)
    {
        this.order = order;
        Host = host;
        Logged = log;
        host.Drawing += SaveScreenshots;
    }

    public event Action<FrameCost>? FrameEnded;

    public EngineHost Host { get; }

    public LogRecorder Logged { get; }

    /// <summary>
    /// Seconds of play, for time-outs. Long frames count for less, since the game and its hands get less done in them, and time in which
    /// another player's game is held up counts for nothing.
    /// </summary>
    public float Played { get; private set; }

    public GameSetup Setup => order.Setup;

    /// <summary>Which of the scenario's players this is, from 0.</summary>
    public int Peer => order.Peer;

    public int PlayerCount => order.PlayerCount;

    /// <summary>Null for a headless game.</summary>
    public GameWindow? Window { get; init; }

    /// <summary>Null unless the setup asks for a bad line or for an address.</summary>
    internal BadLine? Line { get; init; }

    /// <summary>Null for somebody who plays alone.</summary>
    internal Pulses? Pulses { get; init; }

    internal string? ScreenshotFolder { get; init; }

    /// <summary>Null unless sounds were asked for.</summary>
    internal SoundTape? SoundTape { get; init; }

    internal bool AwaitsScreenshots => screenshotsDue.Count > 0;

    public async Task Until(
        Func<bool> condition, float timeout = DefaultTimeout, [CallerArgumentExpression(nameof(condition))] string description = "")
    {
        var deadline = Played + timeout;
        var begun = Stopwatch.GetTimestamp();
        while (!condition())
        {
            if (Played > deadline && (timeout < DefaultTimeout || Stopwatch.GetElapsedTime(begun) > ThreadsTimeout))
            {
                Screenshot($"timeout-{Peer}");
                throw new TimeoutException($"Still false after {timeout} s: {description}");
            }

            await Wait.Frame;
        }
    }

    /// <summary>Waits for what takes the game this long. It passes over most of a hitch, and so does this.</summary>
    public async Task Seconds(float seconds)
    {
        var end = Time.PreciseSteadyNow + seconds;
        do
            await Wait.Frame;
        while (Time.PreciseSteadyNow < end);
    }

    public async Task Frames(int count = 1)
    {
        for (var frame = 0; frame < count; frame++)
            await Wait.Frame;
    }

    /// <summary>Saves the picture that this frame draws. Does nothing unless screenshots were asked for.</summary>
    public void Screenshot(string name)
    {
        if (ScreenshotFolder is not null)
            screenshotsDue.Add(Path.Combine(Directory.CreateDirectory(ScreenshotFolder).FullName, name + ".png"));
    }

    /// <summary>Saves what is heard from now until the next tape or the end of the script. Does nothing unless sounds were asked for.</summary>
    public void Tape(string name) => SoundTape?.Begin(name);

    /// <summary>From now on, logged errors that contain the text do not fail the scenario.</summary>
    public void ExpectError(string text) => expectedErrors.Add(text);

    /// <summary>Leaves a note for the scenario's other games, running now or later.</summary>
    public void Tell(string topic, string value = "") => AtomicFile.Write(NotePath(topic), System.Text.Encoding.UTF8.GetBytes(value));

    public bool HasHeard(string topic) => File.Exists(NotePath(topic));

    public async Task<string> Hear(string topic)
    {
        await Until(() => HasHeard(topic), HearingTimeout, $"another player tells '{topic}'");
        return File.ReadAllText(NotePath(topic));
    }

    /// <summary>Waits for the other of two players to get as far, and returns what they said.</summary>
    public Task<string> Meet(string topic, string value = "")
    {
        Tell($"{topic}-{Peer}", value);
        return Hear($"{topic}-{1 - Peer}");
    }

    public void StopRelay() => Tell(Scenario.StopRelayTopic);

    /// <summary>Starts an empty relay at the address of the one that was stopped.</summary>
    public void RestartRelay() => Tell(Scenario.RestartRelayTopic);

    /// <summary>Ends the process on the spot, as a crash or a power cut would. The script counts as passed.</summary>
    public void Crash() => Environment.Exit(0);

    /// <summary>Has the process killed, with no word to anybody, and the script run again in a new one.</summary>
    public void KillAndRelaunch()
    {
        Tell(Scenario.RelaunchTopic(Peer));
        Process.GetCurrentProcess().Kill();
    }

    internal void Step(float elapsed)
    {
        if (Pulses?.Beat() != false)
            Played += MathF.Min(elapsed, LongestFrame);
        var (started, startedOnCore, allocated) = (Stopwatch.GetTimestamp(), ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());

        // Software drawing is slow, so the window draws only for screenshots, unless a script has it do more.
        Window?.PumpEvents();
        Host.Step(elapsed);
        SoundTape?.Record(elapsed);
        FrameEnded?.Invoke(new FrameCost(
            Stopwatch.GetElapsedTime(started).TotalMilliseconds,
            ThreadClock.Milliseconds - startedOnCore,
            GC.GetAllocatedBytesForCurrentThread() - allocated,
            RenderStats.Last.DrawCalls));
    }

    internal List<LogEntry> TakeUnexpectedErrors() =>
        Logged.Take(LogLevel.Error).FindAll(error => !expectedErrors.Exists(error.Message.Contains));

    private void SaveScreenshots()
    {
        foreach (var path in screenshotsDue)
            Window?.SaveScreenshot(path);
        screenshotsDue.Clear();
    }

    private string NotePath(string topic) => Scenario.NotePath(order.Folder, topic);
}
