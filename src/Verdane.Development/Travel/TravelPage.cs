/*
 * Builds the travel page of the developer panel. It first makes a marker object for every known
 * place, posed where one arrives, and then a page whose drop-downs and buttons belong to one
 * DevTravelTools.
 */
namespace Verdane.Development;

/// <summary>Ways to be elsewhere at once.</summary>
internal static class TravelPage
{
    public static void Add(DevPanel panel)
    {
        var points = panel.Root.Child("Teleport points").Add(new TeleportPointsContainer());
        foreach (var place in Places.All)
            points.Object.Child(place.Name).At(place.Arrival.Pose);

        // The tools come first because the out arguments fill their fields, and With attaches them
        // only after that.
        var travel = new DevTravelTools { teleportPoints = points };
        panel.Page("Travel", Icons.Compass, Ui.Tools(
            "Go at once",
            Ui.Pick("Place", out travel.teleportPlacesDropdown, "Go", travel.TeleportToPlace),
            Ui.Pick("Player", out travel.teleportToPlayersDropdown, "Go", travel.TeleportToPlayer),
            Ui.Pick("Creatures", out travel.teleportSpawnersDropdown, "Go", travel.TeleportToSpawner),
            Ui.Pick("Activity", out travel.teleportSideActivityDropdown, "Go", travel.TeleportPlayerToSideActivity),
            Ui.Pick("Scene", out travel.ScenesDropdown, "Go", travel.MoveToScene))).With(travel);
    }
}
