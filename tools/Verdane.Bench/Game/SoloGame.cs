using Verdane.Content.Builds;

namespace Verdane.Bench;

/// <summary>Takes the real game, headless, from launch onto the island.</summary>
internal static class SoloGame
{
    public static void Start(EngineHost host)
    {
        File.WriteAllText(Path.Combine(App.DataFolder, ServiceRemoteConfigController.FileName), """{ "TutorialState": false }""");
        GamePrefs.DevicePerformanceTested = true;
        Display.Size = new Vector2(1280, 720);
        host.Run(() => GameBuilds.Boot(BuildKind.Pc));
        StepUntil(host, PassStartUp);
        host.Run(() => Stage.Find<CharacterSelectionWindow>()?.OnCustomizationFinishedButton());
        host.Run(LobbyManager.Instance.JoinSinglePlayer);
        StepUntil(host, SkipFilms);
    }

    private static bool PassStartUp()
    {
        if (Stage.Find<TermsOfUsePanelController>() is { StepState: InitSequenceStepState.Running } terms)
            terms.AcceptPolicy();

        return Stage.Find<LobbyMenuController>() is not null;
    }

    private static bool SkipFilms()
    {
        if (Stage.Find<CutsceneWindowController>() is not { videoPlayer: { IsPlaying: true, Film: { } film } player })
            return GameManager.Current is { IsGameReady: true };

        player.Position = film.Seconds;
        return false;
    }

    /// <summary>Loading waits for other threads, which a clock at full tilt would time out.</summary>
    private static void StepUntil(EngineHost host, Func<bool> isDone)
    {
        for (var done = false; !done; host.Run(() => done = isDone()))
        {
            host.Step(Measure.Frame);
            Thread.Sleep(4);
        }
    }
}
