using System.Diagnostics;
using System.Runtime.InteropServices;
using Verdane.Content.Builds;
using Verdane.Headset;
using Verdane.Relay;
using static SDL.SDL3;

namespace Verdane.Desktop;

/// <summary>Joins the engine to a window and runs frames until the game quits.</summary>
internal static class GameLoop
{
    /// <summary>After a signal, how long a frame may take before the game counts as hanging.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    /// <summary>When the first signal came that the game has not heard of yet, or 0.</summary>
    private static long unheardSignal;

    public static void Play(LaunchOptions options)
    {
        using var warmStart = new WarmStart(DataFolder.CacheIn(options.DataFolder));
        using var host = new EngineHost(new HostOptions(Path.GetFullPath(options.DataFolder))
        {
            IsDevelopmentBuild = options.IsDevelopmentBuild,
            LanguageTag = PlayersLanguage(),
            OpenLink = link => SDL_OpenURL(link.AbsoluteUri),
        });
        using var window = new GameWindow("Verdane", options.Size.Width, options.Size.Height);
        using var localRelay = options.Relay is null ? new LocalRelay(message => Log.Info(message)) : null;
        NetSettings.Relay = options.Relay ?? localRelay!.Address;
        NetSettings.IsHosting = () => localRelay is { HasPlayers: true };
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInGoodOrder);
        using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInGoodOrder);
        using var closedTerminal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitInGoodOrder);
        window.CloseRequested += () => host.Run(App.RequestQuit);
        window.FocusChanged += host.SetFocused;
        window.MinimizedChanged += host.SetPaused;
        host.Drawing += window.Draw;

        Log.Info($"Verdane {App.Version}, {options.Build} build, drawing with {window.Renderer.Device.Name}.");
        foreach (var loss in DesktopLibraries.Losses)
        {
            Log.Warning(loss);
            Console.Error.WriteLine(loss);
        }

        RegionalRelease.IsChinese = options.IsChineseRelease;
        if (options.Build == BuildKind.Vr)
        {
            // Whoever turns to another window has taken it off.
            var headset = new SimulatedHeadset();
            window.FocusChanged += headset.SetWorn;
            XrSession.Available = headset;
        }

        host.Run(() => GameBuilds.Boot(options.Build, options.Start));
        RunFrames(host, window);

        // The game's quit hooks run while the window and its devices are still there.
        host.Dispose();
    }

    private static unsafe string PlayersLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        if (locales is not { Count: > 0 })
            return "";

        var first = locales[0];
        var (language, country) = (Marshal.PtrToStringUTF8((nint)first.language)!, Marshal.PtrToStringUTF8((nint)first.country));
        return country is null ? language : $"{language}-{country}";
    }

    private static void RunFrames(EngineHost host, GameWindow window)
    {
        var previous = Stopwatch.GetTimestamp();
        while (!App.IsQuitting)
        {
            window.PumpEvents();
            var now = Stopwatch.GetTimestamp();
            host.Step((float)Stopwatch.GetElapsedTime(previous, now).TotalSeconds);
            previous = now;
        }
    }

    /// <summary>
    /// Has the game quit as if the window were closed. Another signal ends a game that hangs, but not at once: a system that shuts down sends
    /// two in a row, and so does a terminal that is closed.
    /// </summary>
    internal static void QuitInGoodOrder(PosixSignalContext signal)
    {
        var earlier = Interlocked.CompareExchange(ref unheardSignal, Stopwatch.GetTimestamp(), 0);
        signal.Cancel = earlier == 0 || Stopwatch.GetElapsedTime(earlier) < Patience;
        MainThread.Post(static () =>
        {
            unheardSignal = 0;
            App.RequestQuit();
        });
    }
}
