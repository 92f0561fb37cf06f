/*
 * Fills drop-down lists with destinations and moves the local player to the chosen one. OnCreate
 * wraps the lists, which OnEnable needs before it can fill them. Each entry keeps a function
 * instead of a position, and Go calls it only when the button is pressed. All the teleports then
 * pass through TeleportToDestination, while MoveToScene leaves the move to the fast travel
 * controller.
 */
namespace Verdane.Development;

/// <summary>Takes the local player anywhere at once. The lists are made anew whenever their page opens.</summary>
public sealed class DevTravelTools : Component
{
    private const string SideActivityPrefix = "SideActivity";
    private const float MeshReach = 100;

    [Wired] internal DropDown ScenesDropdown;
    [Wired] internal DropDown teleportPlacesDropdown;
    [Wired] internal DropDown teleportSpawnersDropdown;
    [Wired] internal DropDown teleportToPlayersDropdown;
    [Wired] internal DropDown teleportSideActivityDropdown;
    [Wired] internal TeleportPointsContainer teleportPoints;

    private DevDestinations places = null!;
    private DevDestinations players = null!;
    private DevDestinations spawners = null!;
    private DevDestinations sideActivities = null!;

    /// <summary>All of these lie on the island, so there is no scene to load for them.</summary>
    public void MoveToScene()
    {
        // Parse throws on text that is no member's name, so the options must stay the enum's own
        // names, as OnCreate sets them.
        var location = Enum.Parse<FastTravelLocations>(ScenesDropdown.Text);
        FastTravelController.Instance.MovePlayerToLocation(location);
        DevReport.Say($"You are at {location}.");
    }

    public void TeleportToPlace() => Go(places);

    public void TeleportToPlayer() => Go(players);

    /// <summary>Goes to any of the areas where that kind of creature lives.</summary>
    public void TeleportToSpawner() => Go(spawners);

    public void TeleportPlayerToSideActivity() => Go(sideActivities);

    public static void TeleportToDestination(Vector3 destination)
    {
        // Snaps to the nearest walkable point within reach. If there is none, the destination is
        // used as given.
        if (WalkWorld.TryNearest(destination, MeshReach, out var onMesh))
            destination = onMesh;
        // Without a local player nothing moves.
        PlayerIdentity.LocalPlayerInstance?.MoveToPosition(destination);
    }

    protected override void OnCreate()
    {
        ScenesDropdown.SetOptions(Enum.GetNames<FastTravelLocations>());
        places = new DevDestinations(teleportPlacesDropdown);
        players = new DevDestinations(teleportToPlayersDropdown);
        spawners = new DevDestinations(teleportSpawnersDropdown);
        sideActivities = new DevDestinations(teleportSideActivityDropdown);
    }

    protected override void OnEnable()
    {
        Fill(places, teleportPoints.teleportPoints.Select(point => (point.Object.Name, Point(point))));
        RefreshTeleportPlayerList();
        // Turns areas with their creatures into creatures with their areas. If two areas hold the
        // same unit, it gets one entry, and each reading of that entry draws one of the two
        // centres.
        Fill(spawners, Stage.FindAll<RandomEnemySpawner>()
            .SelectMany(area => area.unitTypes.Select(unit => (Unit: unit, area.centerSpawnPoint)))
            .GroupBy(home => home.Unit, home => home.centerSpawnPoint)
            .Select(homes => ($"{homes.Key}", (Func<Vector3>)(() => Rng.Pick(homes.ToList())))));
        // Sorted by place in the hierarchy. An object called "SideActivity Fishing" would be
        // listed as "Fishing".
        Fill(sideActivities, Stage.FindAll<SideActivityAreaController>()
            .OrderBy(area => area.Object.SiblingIndex)
            .Select(area => (area.Object.Name.Replace(SideActivityPrefix, "", StringComparison.Ordinal).Trim(), Point(area.Transform))));
    }

    /// <summary>
    /// Reads the position when called, so a player who has walked on since the list was filled is
    /// still found.
    /// </summary>
    private static Func<Vector3> Point(Transform transform) => () => transform.Position;

    private static void Fill(DevDestinations list, IEnumerable<(string Name, Func<Vector3> Place)> entries)
    {
        list.Clear();
        foreach (var (name, place) in entries)
            list.Add(name, place);
        list.Show();
    }

    private static void Go(DevDestinations list)
    {
        // Selected is read just once, because a second reading could draw another area for a
        // creature.
        if (list.Selected is not { } destination)
        {
            DevReport.Say("There is nowhere to go.");
            return;
        }

        TeleportToDestination(destination);
        DevReport.Say($"You are at {list.Name}.");
    }

    /// <summary>
    /// Leaves out the local player, and falls back on PlayerName where there is no nickname.
    /// </summary>
    private void RefreshTeleportPlayerList() => Fill(players, NetworkPool.Instance.PlayerControllers
        .Where(player => player != PlayerIdentity.LocalPlayerInstance)
        .Select(player => (
            PlayerCustomPropertiesController.GetProperties(player.Authority)?.Nickname ?? player.PlayerName,
            Point(player.MovementTransformRoot))));
}
