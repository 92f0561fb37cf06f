namespace Verdane.Content.Builds;

/// <summary>The entry into the game for every program around it.</summary>
public static class GameBuilds
{
    /// <summary>The scenes of a build. The first is the one it starts in.</summary>
    public static IReadOnlyList<SceneDefinition> Scenes(BuildKind build) =>
    [
        GameAreas.BootScene(build),
        GameAreas.MenuScene(build),
        GameAreas.MapScene(build),
        PlatformScenes.Define(BuildSettings.GraphicsOf(build)),
        StreamedLitter.Define(BuildSettings.GraphicsOf(build)),
        StoneCircle.Define(BuildSettings.GraphicsOf(build)),
    ];

    /// <summary>Call it inside <see cref="EngineHost.Run"/>.</summary>
    public static void Boot(BuildKind build)
    {
        Inputs.MouseIsTouch = build == BuildKind.Phone;
        var scenes = Scenes(build);
        foreach (var scene in scenes)
            Stage.Define(scene);
        Stage.LoadNow(scenes[0].Name);
    }
}
