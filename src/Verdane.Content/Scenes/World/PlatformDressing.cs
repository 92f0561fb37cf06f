/*
 * Hangs a light rig and ferns under one root, governed by changers that choose by graphic
 * platform. Add first registers the changers and then runs them through Prepare, once for the root
 * and once for the undergrowth. The first run lets the prefab changer plant one of the two fern
 * templates, whose ferns come with changers of their own for shadows and material.
 */
namespace Verdane.Content.Scenes;

/// <summary>What a graphic platform adds to the island's look: a fill light, and thicker undergrowth.</summary>
internal static class PlatformDressing
{
    private const int FernSeed = 75;

    /// <summary>
    /// Static fields are set in the order they are written, so the material stands above the two
    /// templates whose builder uses it.
    /// </summary>
    private static readonly Material StillFoliage = new() { Name = "Still foliage" };
    private static readonly Template ThickFerns = Ferns(perPlace: 30);
    private static readonly Template ThinFerns = Ferns(perPlace: 10);

    public static void Add(SceneObject root, GraphicPlatform platform)
    {
        // From the camera's side, so that faces and fronts in shadow keep their shape.
        var rig = root.Child("Light rig");
        var fill = rig.Child("Fill light").Turned(0, pitch: 40);
        fill.Add(new FillLight { Color = Color.Hex(0xC4D4FF), Intensity = 0.1f });
        root.Add(new GameSceneLightController { environmentLight = rig });
        root.Add(new GameObjectjGraphicPlatformChanger { platforms = [new(GraphicPlatform.Android, [fill])] });
        var undergrowth = root.Child("Undergrowth");
        root.Add(new PrefabGraphicPlatformChanger
        {
            containerForInstances = undergrowth,
            platforms = [new(GraphicPlatform.PC, [ThickFerns]), new(GraphicPlatform.Android, [ThinFerns])],
        });

        // The second round prepares what the first has planted.
        Prepare(root, platform);
        Prepare(undergrowth, platform);
    }

    private static void Prepare(SceneObject root, GraphicPlatform platform)
    {
        // The list is complete before the loop starts, so changers that arrive with newly planted
        // ferns are not in it and need a further call.
        var changers = root.GetAllInChildren<IGraphicPlatformChanger>(includeInactive: true);
        foreach (var changer in changers.Where(changer => changer is not GraphicPlatformSwitcher))
            changer.ChangeGraphicPlatform(platform);
    }

    /// <summary>
    /// With 30 per place the three places ask for 90 ferns, with 10 only for 30. The index runs on
    /// across the places, so the turns do too.
    /// </summary>
    private static Template Ferns(int perPlace) => new("Ferns", root =>
    {
        List<Visual> ferns =
        [
            .. new[] { Places.HuntingWood, Places.Lake, Places.Graveyard }
                .SelectMany(place => Island.ClearSpots(place.Center, place.Radius, perPlace, FernSeed))
                .Select((spot, index) => root.Child("Fern").At(spot).Turned(index * 137).Add(Plants.Fern)),
        ];
        root.Add(new LightPropertiesGraphicPlatformChanger
        {
            renderersToChange = ferns,
            platforms = [new(GraphicPlatform.PC, new(CastsShadows: true)), new(GraphicPlatform.Android, new(CastsShadows: false))],
        });
        root.Add(new MaterialGraphicPlatformChanger
        {
            renderersToChange = ferns,
            platforms = [new(GraphicPlatform.Android, [StillFoliage])],
        });
        root.Add(new StaticBatch { CellSize = 150 });
    });
}
