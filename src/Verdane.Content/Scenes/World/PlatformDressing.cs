namespace Verdane.Content.Scenes;

/// <summary>What a graphic platform adds to the island's look: a fill light, and thicker undergrowth.</summary>
internal static class PlatformDressing
{
    private const int FernSeed = 75;

    private static readonly Template Undergrowth = new("Undergrowth", root =>
    {
        foreach (var place in new[] { Places.HuntingWood, Places.Lake, Places.Graveyard })
        {
            foreach (var (index, spot) in Island.ClearSpots(place.Center, place.Radius, count: 30, FernSeed).Index())
                root.Child("Fern").At(spot).Turned(index * 137).Add(Plants.Fern).CastsShadows = false;
        }

        root.Add(new StaticBatch());
    });

    public static void Add(SceneObject root, GraphicPlatform platform)
    {
        // From the camera's side, so that faces and fronts in shadow keep their shape. The brighter sun casts the shadows.
        var rig = root.Child("Light rig");
        var fill = rig.Child("Fill light").Turned(0, pitch: 40);
        fill.Add(new SunLight { Color = Color.Hex(0xC4D4FF), Intensity = 0.1f });
        root.Add(new GameSceneLightController { environmentLight = rig });
        root.Add(new GameObjectjGraphicPlatformChanger { platforms = [new(GraphicPlatform.Android, [fill])] });
        root.Add(new PrefabGraphicPlatformChanger
        {
            containerForInstances = root.Child("Undergrowth"),
            platforms = [new(GraphicPlatform.PC, [Undergrowth])],
        });

        foreach (var changer in root.GetAll<IGraphicPlatformChanger>().Where(changer => changer is not GraphicPlatformSwitcher))
            changer.ChangeGraphicPlatform(platform);
    }
}
