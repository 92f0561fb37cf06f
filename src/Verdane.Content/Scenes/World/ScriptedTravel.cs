/*
 * Makes a spawn point at the arrival pose of each of five places and hands them, paired with their
 * FastTravelLocations values, to a FastTravelController.
 */
namespace Verdane.Content.Scenes;

/// <summary>The fixed points that the player can be sent to at once.</summary>
internal static class ScriptedTravel
{
    /// <summary>
    /// The enum value says nothing about where the player lands; this table decides it, so
    /// TutorialSpawn leads to the shore.
    /// </summary>
    private static readonly (FastTravelLocations Name, Place Place)[] Points =
    [
        (FastTravelLocations.TutorialSpawn, Places.Shore),
        (FastTravelLocations.PunkCitySpawn, Places.Camp),
        (FastTravelLocations.CityCenter, Places.Town),
        (FastTravelLocations.Slams, Places.Wreck),
        (FastTravelLocations.Capitol, Places.PowerStation),
    ];

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Scripted travel");
        root.Add(new FastTravelController
        {
            locations = [.. Points.Select(point => new FastTravelController.NamedSpawner(
                point.Name, root.Child(point.Place.Name).At(point.Place.Arrival.Pose).Add(new SpawnPoint())))],
        });
    }
}
