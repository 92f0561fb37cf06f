using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>Takes the real game, headless, from launch onto the island.</summary>
internal static class SoloGame
{
    public static void Start(EngineHost host)
    {
        File.WriteAllText(Launch.RemoteConfigPath, """{ "TutorialState": false }""");
        Display.Size = new Vector2(1280, 720);
        host.Run(() => GameBuilds.Boot(BuildKind.Pc));
        StepUntil(host, Launch.PassStartUp);
        host.Run(() => Stage.Find<CharacterSelectionWindow>()?.OnCustomizationFinishedButton());
        host.Run(LobbyManager.Instance.JoinSinglePlayer);
        StepUntil(host, () => !Launch.SkipFilm() && GameManager.Current is { IsGameReady: true });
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
