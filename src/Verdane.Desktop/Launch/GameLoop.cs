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

    /// <summary>The first signal lets the game save; a second one ends a game that hangs.</summary>
    private static void QuitInGoodOrder(PosixSignalContext signal)
    {
        signal.Cancel = !App.IsQuitting;
        App.Quit();
    }
}
