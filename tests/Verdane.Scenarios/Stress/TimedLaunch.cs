using System.Diagnostics;

namespace Verdane.Scenarios;

/// <summary>Times the way from the start of the process to the menu, and from there onto the island, with every frame drawn.</summary>
public static class TimedLaunch
{
    /// <summary>Leaves the data folder and the cache of somebody who has played before.</summary>
    public static Task FirstVisit(PlayedGame game) => game.PlaySolo();

    public static async Task Return(PlayedGame game)
    {
        game.Host.Drawing += game.Window!.Draw;
        var waits = IntendedWaits();
        await game.Until(() => Stage.Find<LobbyMainView>() is not null, timeout: 120);
        await game.Frames();
        var menu = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds - waits;

        await game.ReachMenu();
        await game.Click("Lobby_PlaySolo");
        var loading = Stopwatch.StartNew();
        await game.Until(() => game.IsOnIsland && !LoadingScreenController.IsLoadingScreenEnabled, timeout: 240);
        game.Report(("menu_s", menu), ("island_s", loading.Elapsed.TotalSeconds));
    }

    /// <summary>The splash, the notice about saving, the fade, and the loading bar's run at its top speed.</summary>
    private static float IntendedWaits() =>
        Stage.Find<SplashScreenVideoController>()!.videosOnSplashScreen.Sum(film => film.Seconds)
        + Stage.Find<TimedShowMessageStep>()!.showTime
        + CompletedInitSequenceEvent.ScreenFadeDelay
        + 1 / Stage.Find<CompletedInitSequenceEvent>()!.loadingScreen.maximumUploadSpeed;
}
