/*
 * Turns a build kind into a running game: Scenes lists the scene definitions for that build, and
 * Boot publishes the front end, sets input and canvas globals from it, defines the scenes and
 * loads the first.
 */
namespace Verdane.Content.Builds;

/// <summary>The entry into the game for every program around it.</summary>
public static class GameBuilds
{
    /// <summary>The scenes of a build.</summary>
    public static IReadOnlyList<SceneDefinition> Scenes(BuildKind build)
    {
        var frontEnd = FrontEnd.Of(build);
        return
        [
            GameAreas.BootScene(SceneName.SplashScreen, frontEnd, StartUp.Begin),
            GameAreas.MenuScene(frontEnd),
            GameAreas.MapScene(SceneName.Verdane, frontEnd),
            PlatformScenes.Define(frontEnd.Graphics),
            StreamedLitter.Define(frontEnd.Graphics),
            StoneCircle.Define(frontEnd.Graphics),
            MineGallery.Define(),
            .. frontEnd.GameScenes,
            .. DevelopmentKit.Current?.Scenes(frontEnd) ?? [],
        ];
    }

    /// <summary>Call it inside <see cref="EngineHost.Run"/>.</summary>
    public static void Boot(BuildKind build, SceneName start = SceneName.SplashScreen)
    {
        // The two settings below read Current, so it has to be assigned first.
        FrontEnd.Current = FrontEnd.Of(build);
        Inputs.MouseIsTouch = FrontEnd.Current.HasTouchScreen;
        UiCanvas.LeastSize = FrontEnd.Current.Screens.LeastCanvas;
        foreach (var scene in Scenes(build))
            Stage.Define(scene);
        // Loads last, since the start scene must be defined by then.
        Stage.LoadNow(SceneNamesConverter.GetSceneName(start));
    }
}
