/*
 * Runs one player's game in a process of its own, told by a JSON order what to set up and which
 * script to play. Main turns the outcome into an exit code: Play prepares host, network and
 * settings, boots the build and starts the script, and Follow then steps frames until the script
 * ends. The script advances just as the game is stepped, so both share one loop. Logged errors are
 * looked for after each frame and once more after the host is shut down.
 */
using System.Diagnostics;
using System.Net;
using System.Text.Json;
using Verdane.Desktop;
using Verdane.Development;
using Verdane.Engine.Tests.Net;
using Verdane.Headset;
using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>The process of one scripted game.</summary>
internal static class GameProcess
{
    /// <summary>
    /// Counts separately for information and for warnings, up to 30 lines together, so that chatter
    /// cannot crowd the warnings out.
    /// </summary>
    private const int LogLinesShown = 15;

    /// <summary>Shared by all scenarios of this build, so that the island is generated once.</summary>
    private static readonly string CacheFolder = Path.Combine(AppContext.BaseDirectory, "cache");

    /// <summary>
    /// Null if the variable is missing or empty. With a folder, a window is opened even for a game
    /// that did not ask for one.
    /// </summary>
    private static readonly string? ScreenshotFolder = AskedFolder("VERDANE_SCREENSHOTS");

    /// <summary>In seconds. A script can make it longer, as on a slow machine.</summary>
    public static float FrameLength { get; set; } = 1 / 60f;

    /// <summary>
    /// Whatever Play throws ends up on the error stream with exit code 1. Play has by then disposed
    /// of what it opened, but the log lives on out here and can still be printed.
    /// </summary>
    public static int Main(string[] arguments)
    {
        using var log = new LogRecorder();
        try
        {
            Play(JsonSerializer.Deserialize<GameOrder>(arguments[0])!, log);
            return 0;
        }
        catch (Exception exception)
        {
            Console.Error.WriteLine(exception);
            Console.Error.WriteLine($"At {Time.UnscaledNow:0.0} s of play. The log's last lines:");
            foreach (var entry in log.Take(LogLevel.Info).TakeLast(LogLinesShown)
                .Concat(log.Take(LogLevel.Warning).TakeLast(LogLinesShown)))
                Console.Error.WriteLine(entry);
            return 1;
        }
    }

    /// <summary>
    /// The order matters: the host comes first, then the relay's address and the settings, and the
    /// build is booted last, when it can find them in place.
    /// </summary>
    private static void Play(GameOrder order, LogRecorder log)
    {
        var setup = order.Setup;
        var dataFolder = Scenario.DataFolder(order.Folder, order.Peer);
        using var warmStart = setup.Windowed ? new WarmStart(Path.Combine(dataFolder, "cache")) : null;
        using var host = new EngineHost(new HostOptions(dataFolder)
        {
            CacheFolder = CacheFolder,
            IsDevelopmentBuild = setup.IsDevelopmentBuild,
            VirtualClock = !order.RealTime,
            Seed = setup.Seed + order.Peer,
            LanguageTag = setup.LanguageTag,
        });
        using var window = setup.Windowed || ScreenshotFolder is not null ? new GameWindow("Verdane", setup.Width, setup.Height) : null;
        var relay = RelayAddress.Loopback(order.RelayPort);
        // One line serves both purposes. Loss and delay are set for a bad line, the source address
        // for a player with an address of their own; otherwise the game talks to the relay
        // directly.
        using var line = setup.HasBadLine || setup.HasOwnAddress ? new BadLine(relay) : null;
        if (setup.HasBadLine)
            (line!.Loss, line.DelayMs) = (0.05, 50);
        if (setup.HasOwnAddress)
            line!.Source = AddressOf(order.Peer);
        NetSettings.Relay = line?.Address ?? relay;
        Configure(setup);
        // A game on its own has nobody to keep step with.
        using var pulses = order.PlayerCount > 1 ? new Pulses(order.Folder, order.Peer, order.PlayerCount) : null;
        using var tape = AskedFolder("VERDANE_SOUNDS") is { } sounds ? new SoundTape(sounds) : null;
        var game = new PlayedGame(order, host, log)
        {
            Window = window, Line = line, Pulses = pulses, ScreenshotFolder = ScreenshotFolder, SoundTape = tape,
        };
        var script = Task.CompletedTask;
        // The script runs up to its first unfinished await in here. Its task is kept, not waited
        // for, because frames have to be stepped for it to go on.
        host.Run(() =>
        {
            if (setup.Build is { } build)
                GameBuilds.Boot(build, setup.Start);
            script = order.ResolveScript()(game);
        });
        Follow(script, game, order);
        // Disposed before the last look at the log, so that errors during shutdown fail the game
        // too. The using disposes of it again, which it has to bear.
        host.Dispose();
        FailOnErrors(game);
    }

    /// <summary>All that begin with 127 lead to this machine.</summary>
    internal static IPAddress AddressOf(int peer) => new([127, 0, 1, (byte)(peer + 1)]);

    private static string? AskedFolder(string variable) =>
        Environment.GetEnvironmentVariable(variable) is { Length: > 0 } folder ? folder : null;

    private static void Configure(GameSetup setup)
    {
        Display.Size = new Vector2(setup.Width, setup.Height);
        RegionalRelease.IsChinese = setup.IsChineseRelease;
        // A configuration that is already in place, as from an earlier play, is left alone.
        if (!setup.HasTutorial && !File.Exists(Launch.RemoteConfigPath))
            File.WriteAllText(Launch.RemoteConfigPath, """{ "TutorialState": false }""");
        if (setup.Build == BuildKind.Vr)
            XrSession.Available = new SimulatedHeadset();
        DevelopmentKit.Install(new DevelopmentSetup());
    }

    /// <summary>Runs the game until the script is over.</summary>
    private static void Follow(Task script, PlayedGame game, GameOrder order)
    {
        var frameClock = Stopwatch.StartNew();
        while (!script.IsCompleted && !App.IsQuitting)
        {
            // Games that share the wall clock step by the time that has really passed, the others
            // by a fixed length without waiting.
            game.Step(order.RealTime ? WaitForFrame(frameClock) : FrameLength);
            FailOnErrors(game);

            // Start-up and the lobby wait for threads and sockets, which a clock at full tilt would time out.
            if (order.Setup.Build is not null && !SceneNamesConverter.IsPlayScene(Stage.ActiveScene.Name))
                Thread.Sleep(2);
        }

        // A script that waits for the game to quit sees it in the next frame.
        if (!script.IsCompleted)
            game.Step(FrameLength);
        if (!script.IsCompleted)
            throw new InvalidOperationException("The game quit in the middle of the script.");
        // The task is complete, so this does not block. It rethrows what the script threw,
        // unwrapped, so that a failed check is reported as itself.
        script.GetAwaiter().GetResult();
        if (game.AwaitsScreenshots)
            game.Step(FrameLength);
    }

    /// <summary>
    /// Sleeps off what is left of the frame and returns the time really taken. At 1/60 s, a frame
    /// that took 10 ms waits about 6.7 ms more; one that took 40 ms does not wait and returns 0.04.
    /// </summary>
    private static float WaitForFrame(Stopwatch clock)
    {
        Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, FrameLength - clock.Elapsed.TotalSeconds)));
        var elapsed = (float)clock.Elapsed.TotalSeconds;
        clock.Restart();
        return elapsed;
    }

    /// <summary>
    /// An error repeated frame after frame is shown once, and at most eight different ones are
    /// listed.
    /// </summary>
    private static void FailOnErrors(PlayedGame game)
    {
        if (game.TakeUnexpectedErrors() is { Count: > 0 } errors)
            throw new InvalidOperationException(
                $"The game logged errors:\n{string.Join('\n', errors.Select(error => $"{error}").Distinct().Take(8))}");
    }
}
