namespace Verdane.Content.Scenes;

/// <summary>
/// The inside of the Old Stones, a game scene of its own. It loads as the player comes near, and its lights wake and the fog lifts for
/// whoever steps in through the gap that faces the road.
/// </summary>
internal static class StoneCircle
{
    public const SceneName Name = SceneName.Alien;

    private const float RingRadius = 7.5f;
    private const float DoorwayRadius = 2.2f;
    private const float LoadDistance = 45;
    private const float UnloadDistance = 55;

    /// <summary>Whoever leaves between the other stones, or travels away, is out again this far beyond them.</summary>
    private const float StrayDistance = 5;

    private static readonly Color Glow = Color.Hex(0x8CF5D8);

    public static Vector3 Inwards => (Places.Stones.Center - Places.Stones.Arrival.Position).Flat.Normalized;

    public static Vector3 Doorway => Island.OnGround(Places.Stones.Center - Inwards * RingRadius);

    public static void AddEntrance(SceneObject root)
    {
        var passage = AddPassage(root, Name, Inwards);
        root.AddPlayerZone(LoadDistance).OnTriggerEnterEvent.Wire(passage.LoadNextScene);
    }

    public static SceneDefinition Define(GraphicPlatform platform) => new(SceneNamesConverter.GetSceneName(Name), scene =>
    {
        var exit = AddPassage(scene.Child("Exit"), PlatformScenes.NameOf(platform), -Inwards);
        exit.Object.AddPlayerZone(UnloadDistance).OnTriggerExitEvent.Wire(exit.UnloadThisScene);

        // Whoever left the game in here comes back through no gap.
        var root = scene.Child("Circle").At(Island.OnGround(Places.Stones.Center));
        root.AddPlayerZone(RingRadius - DoorwayRadius).OnTriggerEnterEvent.Wire(ChangeTo(Name));
        root.AddPlayerZone(RingRadius + StrayDistance).OnTriggerExitEvent.Wire(ChangeTo(PlatformScenes.NameOf(platform)));
        var lights = root.Child("Lights").Inactive();
        lights.Child("Glow").At(0, 3, 0).Add(new PointLight { Color = Glow, Range = 14, Intensity = 2.5f });
        lights.AddLayers("Wisps", EffectLayers.Motes(Glow, 0, 0.16f).Endless(40).Over(RingRadius - 1));
        lights.Add(new FogDisabler());
        root.Add(new GameSceneLightController { environmentLight = lights });

        Action ChangeTo(SceneName sceneToLoad) =>
            root.Add(new LoadGameSceneActivity { sceneToLoad = sceneToLoad, removeRemainingScenes = false }).RunActivity;
    });

    private static GameScenePassageToNext AddPassage(SceneObject root, SceneName beyond, Vector3 direction) =>
        root.At(Doorway).Add(new GameScenePassageToNext
        {
            activationTrigger = root.AddPlayerZone(DoorwayRadius),
            sceneToLoad = beyond,
            directionToNextScene = direction,
        });
}
