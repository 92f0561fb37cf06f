namespace Verdane.Content.Builds;

/// <summary>The entry into the game for every program around it.</summary>
public static class GameBuilds
{
    /// <summary>The scenes of a build. The first is the one it starts in.</summary>
    public static IReadOnlyList<SceneDefinition> Scenes(BuildKind build) =>
    [
        new SceneDefinition("SplashScreen", scene => scene.Child(build.ToString())),
    ];

    /// <summary>Call it inside <see cref="EngineHost.Run"/>.</summary>
    public static void Boot(BuildKind build)
    {
        var scenes = Scenes(build);
        foreach (var scene in scenes)
            Stage.Define(scene);
        Stage.LoadNow(scenes[0].Name);
    }
}
