namespace Verdane.Content.Scenes;

/// <summary>The fixed points that the player can be sent to at once, and the boat that takes them from the wreck to the shore.</summary>
internal static class ScriptedTravel
{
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

        var mooring = Island.PosesOf(ShoreProps.Rowboats[1]).MinBy(pose => Vector3.Distance(pose.Position, Places.Wreck.Center));
        var boat = root.Child("Boat").At(mooring);
        var crossing = boat.Add(new FastTravelActivity { location = FastTravelLocations.TutorialSpawn });
        boat.AddUsable(new PointerTarget(), "Travel_Boat", Icons.Compass, InteractionType.FastTravel, height: 2.2f)
            .OnInteractEvent += isPressed =>
            {
                if (isPressed)
                    crossing.RunActivity();
            };
    }
}
