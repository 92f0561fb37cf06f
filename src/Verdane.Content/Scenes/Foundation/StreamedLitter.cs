/*
 * The town's litter is a single mesh in a scene of its own, shown by one visual that starts
 * disabled and without a mesh. A loader watches two player zones around the town, an inner one for
 * entering and an outer one for leaving, and holds references to the mesh and material. Both are
 * given as functions, so defining the scene strews nothing yet.
 */
namespace Verdane.Content.Scenes;

/// <summary>Papers and cans strewn over the town, which exist only while the player is near it.</summary>
internal static class StreamedLitter
{
    public const SceneName Name = SceneName.CityCenter_GS;

    /// <summary>
    /// The gap of 20 between the two margins keeps a player who wanders along one edge from loading
    /// and unloading over and over.
    /// </summary>
    private const float LoadMargin = 30;
    private const float UnloadMargin = 50;

    /// <summary>A scene of its own, which the map's loading does not wait for.</summary>
    public static SceneDefinition Define(GraphicPlatform platform) => new(
        SceneNamesConverter.GetSceneName(Name), scene => Add(scene.Child("Litter"), pieces: platform == GraphicPlatform.PC ? 40 : 16));

    private static void Add(SceneObject parent, int pieces)
    {
        var town = Places.Town;
        var root = parent.Child(town.Name).At(town.Center);
        var mesh = new AssetReference<Mesh>("TownLitter", () => Strew(town, pieces));
        var visual = root.Add(new MeshVisual { Enabled = false, CastsShadows = false });
        root.Add(new LocationLoader
        {
            collisionEventsEnter = root.Child("Load").AddPlayerZone(town.Radius + LoadMargin),
            collisionEventsExit = root.Child("Unload").AddPlayerZone(town.Radius + UnloadMargin),
            addressablesLocationReferences = root.Add(new AddressablesLocationReferences
            {
                renderers = [new(visual, [new AssetReference<Material>("Plain", () => Material.Default)])],
                meshFilters = [new(visual, mesh)],
            }),
        });
    }

    private static Mesh Strew(Place place, int pieces)
    {
        // The number of pieces is also the seed, so a platform gets the same litter on every run.
        // Adding or reordering draws from the stream shifts everything after them.
        var random = new RandomStream(pieces);
        var builder = new MeshBuilder();
        foreach (var spot in Island.ClearSpots(place.Center, place.Radius, pieces, seed: pieces))
        {
            // The visual's object already stands at the town's centre, so the mesh has to be
            // relative to it or the offset would count twice.
            var local = spot - place.Center;
            builder.Box(0.3f, 0.01f, 0.42f, Color.Hex(0xE4DDC8)).Turn(0, random.Range(0f, 360f), 0).At(local + new Vector3(0, 0.09f, 0));
            // Each spot gets a sheet and a can. The can is tipped by 90 degrees to lie on its side
            // and is scattered around the spot.
            builder.Cylinder(0.05f, 0.16f, Color.Hex(0xB8483A)).Turn(90, random.Range(0f, 360f), 0)
                .At(local + random.InCircle().OnGround(0.12f));
        }

        return builder.ToMesh("TownLitter");
    }
}
