/*
 * Maps each graphic platform to a scene name and defines that scene: dressing for the platform,
 * litter loaded as it starts, and the entrances to the stone circle and the mine. ByPlatform is
 * the one table behind the names; MineGallery and MapFrame ask NameOf too, so they mean the same
 * scene.
 */
namespace Verdane.Content.Scenes;

/// <summary>The game scene that each graphic platform loads on top of the island: decoration that weaker devices do without.</summary>
internal static class PlatformScenes
{
    public static List<EnumToData<GraphicPlatform, SceneName>> ByPlatform { get; } =
        [new(GraphicPlatform.PC, SceneName.Verdane_PC_GS), new(GraphicPlatform.Android, SceneName.Verdane_AND_GS)];

    /// <summary>
    /// Throws for a platform without a row, so a new one has to be added to ByPlatform first.
    /// </summary>
    public static SceneName NameOf(GraphicPlatform platform) => ByPlatform.First(row => row.Platform == platform).Data;

    public static SceneDefinition Define(GraphicPlatform platform) => new(SceneNamesConverter.GetSceneName(NameOf(platform)), scene =>
    {
        var root = scene.Child("Decoration");
        root.Add(new GraphicPlatformSwitcher { CurrentPlatform = platform });
        PlatformDressing.Add(root, platform);
        root.Add(new LoadAdditiveSceneActivity { sceneToLoad = StreamedLitter.Name, runOnStart = true });
        StoneCircle.AddEntrance(scene.Child("StoneCircleEntrance"));
        MineGallery.AddEntrance(scene.Child("MineEntrance"), platform);
    });
}
