namespace Verdane.Content.Builds;

/// <summary>The entry into the game for every program around it.</summary>
public static class GameBuilds
{
    /// <summary>The scenes of a build. The first is the one it starts in.</summary>
    public static IReadOnlyList<SceneDefinition> Scenes(BuildKind build)
    {
        var frontEnd = FrontEnd.Of(build);
        return
        [
            GameAreas.BootScene(frontEnd),
            GameAreas.MenuScene(frontEnd),
            GameAreas.MapScene(frontEnd),
            PlatformScenes.Define(frontEnd.Graphics),
            StreamedLitter.Define(frontEnd.Graphics),
            StoneCircle.Define(frontEnd.Graphics),
        ];
    }

    /// <summary>Call it inside <see cref="EngineHost.Run"/>.</summary>
    public static void Boot(BuildKind build)
    {
        FrontEnd.Current = FrontEnd.Of(build);
        Inputs.MouseIsTouch = FrontEnd.Current.HasTouchScreen;
        UiCanvas.Magnification = FrontEnd.Current.Magnification;
        var scenes = Scenes(build);
        foreach (var scene in scenes)
            Stage.Define(scene);
        Stage.LoadNow(scenes[0].Name);
    }
}
