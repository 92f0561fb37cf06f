namespace Verdane.Content.Scenes;

/// <summary>The lighthouse keeper's boat, which takes the player round the island to the shore where the story began.</summary>
internal static class Ferry
{
    public static void Add(SceneDraft scene)
    {
        var mooring = Island.PosesOf(ShoreProps.Rowboats[1]).MinBy(boat => Vector3.Distance(boat.Position, Places.Lighthouse.Center));
        var boat = scene.Child("Ferry").At(mooring);
        var crossing = boat.Add(new FastTravelActivity { location = FastTravelLocations.TutorialSpawn });
        boat.AddUsable(new PointerTarget(), "Travel_Rowboat", Icons.Compass, InteractionType.FastTravel, height: 1.6f)
            .WhenUsed(crossing.RunActivity);
    }
}
