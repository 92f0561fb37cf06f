/*
 * Keeps the sorted list of locations and runs the one journey that may be under way at a time.
 * Once the game is ready, Init fills the list, subscribes to unlocks and raises OnInit for the
 * views. Spots in the world report visitors and button presses here, and these go on to the panel
 * or to the save. A journey passes through TryTeleportTo, a wait and the move, between
 * OnBeforeTeleport and OnAfterTeleport.
 */
namespace Verdane.Game.World;

/// <summary>Knows the map's locations and takes the local player between them.</summary>
public sealed class FastTravelManager : SceneSingleton<FastTravelManager>
{
    [Wired] internal FastTravelUIController fastTravelUIController;
    internal float maxDistanceForTeleport = 5;
    internal float waitBeforeTeleportTime = 2.5f;
    internal List<DynamicLocation> dynamicLocations = [];

    private bool isTeleporting;
    private CharacterSubscription? character;

    /// <summary>Raised once the locations have been listed.</summary>
    public event Action? OnInit;

    public event Action? OnBeforeTeleport;

    public event Action? OnAfterTeleport;

    /// <summary>By ascending id.</summary>
    public List<Location> AllDestinations { get; private set; } = [];

    /// <summary>Whether the fast-travel spots are there at all.</summary>
    public bool IsActive
    {
        // The initial value does not pass through the setter, so the locations are first switched
        // in Init or by a later assignment.
        get;
        set
        {
            field = value;
            SetLocationsVisibility();
        }
    } = true;

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    /// <summary>Starts a journey, unless the player is dead or already on one.</summary>
    public bool TryTeleportTo(LocationData destination)
    {
        if (isTeleporting || PlayerIdentity.LocalPlayerInstance is not { IsAlive: true })
            return false;

        // Set before the event, so that a handler that asks for another journey is refused.
        isTeleporting = true;
        OnBeforeTeleport?.Invoke();
        StartRoutine(Teleport(destination));
        return true;
    }

    public void TeleportTo(LocationData destination) => TryTeleportTo(destination);

    public void TeleportTo(string locationName)
    {
        // Compares with the translated name, exactly. Where two locations share a name, the lower
        // id wins; an unknown name does nothing.
        if (AllDestinations.Find(location => location.LocationData.Name == locationName) is { } named)
            TeleportTo(named.LocationData);
    }

    /// <summary>
    /// Inactive objects are included because IsActive may have switched them off. Of two locations
    /// with one id the one found in the scene stays: 4 and 2 from the scene with 2 and 7 from the
    /// list give 2, 4, 7.
    /// </summary>
    public void UpdateLocations() => AllDestinations =
        [.. Stage.FindAll<Location>(includeInactive: true).Concat(dynamicLocations).DistinctBy(Id).OrderBy(Id)];

    /// <summary>The open destination nearest to a place.</summary>
    public Location? GetClosestLocationFromTarget(Vector3 position)
    {
        var closest = (Location?)null;
        var closestDistance = float.MaxValue;
        foreach (var location in AllDestinations)
        {
            // Squares keep the order of distances, which is enough to compare. At equal distance
            // the lower id stays, and with nothing unlocked the result is null.
            var distance = Vector3.DistanceSquared(location.LocationData.Position, position);
            if (distance < closestDistance && location.IsUnlocked)
                (closest, closestDistance) = (location, distance);
        }

        return closest;
    }

    public void UnlockAllLocations() => AllDestinations.ForEach(location => Save.TryUnlockLocation(location.Id, true));

    /// <summary>The first use of a spot unlocks it; later ones list the destinations.</summary>
    public void OnInteraction(LocationData spot)
    {
        // Read before unlocking, so the press that unlocks a spot leaves the list closed and the
        // next one opens it.
        var isUnlocked = Save.IsUnlockedLocation(spot.Id);
        fastTravelUIController.SetTeleportSelectionVisibility(isUnlocked);
        if (isUnlocked)
            fastTravelUIController.SetupButtons(spot.Id);
        else
            Save.TryUnlockLocation(spot.Id, true);
    }

    public void ShowBadge(Transform anchor, LocationData spot) => fastTravelUIController.ShowBadge(anchor, spot);

    public void HideBadge() => fastTravelUIController.ChangeVisibility(false);

    public void ShowInteractions(LocationData spot) => fastTravelUIController.ShowInteractions(spot);

    public void HideInteractions() => fastTravelUIController.HideInteractions();

    /// <summary>
    /// Takes the nearest walkable point within reach, or the location's own position if there is
    /// none.
    /// </summary>
    public Vector3 GetAccessibleTeleportPoint(LocationData destination) =>
        WalkWorld.TryNearest(destination.Position, maxDistanceForTeleport, out var onMesh) ? onMesh : destination.Position;

    protected override void OnStart()
    {
        // The game may be ready before or after this object starts; either way Init runs.
        if (GameManager.Instance.IsGameReady)
            Init();
        else
            GameManager.OnGameReady += Init;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        GameManager.OnGameReady -= Init;
        PlayerSaveController.OnLocationUnlocked -= OnLocationUnlocked;
        character?.Dispose();
    }

    private static int Id(Location location) => location.Id;

    private void Init()
    {
        // Leaves the event first, so that a second signal cannot subscribe everything twice.
        GameManager.OnGameReady -= Init;
        UpdateLocations();
        // The location with the lowest id is unlocked for the save that the subscription hands
        // over, which gives it one destination. An empty list makes no subscription.
        if (AllDestinations is [var first, ..])
            character = new CharacterSubscription(save => save.TryUnlockLocation(first.Id, false), static _ => { });

        PlayerSaveController.OnLocationUnlocked += OnLocationUnlocked;
        SetLocationsVisibility();
        // Comes last, since listeners read AllDestinations.
        OnInit?.Invoke();
    }

    private void SetLocationsVisibility()
    {
        // Before Init the list is empty, and a change of IsActive then just hides the
        // interactions.
        AllDestinations.ForEach(location => location.Object.SetActive(IsActive));
        HideInteractions();
    }

    private void OnLocationUnlocked(int id) => AllDestinations.Find(location => location.Id == id)?.MapAgent.Enabled = true;

    private IEnumerator<Wait> Teleport(LocationData destination)
    {
        yield return Wait.Seconds(waitBeforeTeleportTime);
        // Asked again because the player may have died or gone during the wait. The journey then
        // ends without a move.
        if (PlayerIdentity.LocalPlayerInstance is { IsAlive: true } player)
            player.MoveToPosition(Elbowroom.At(GetAccessibleTeleportPoint(destination), player));

        // Cleared before the event, so a handler may start the next journey. Both steps also run
        // when nobody was moved, or waiting controls would stay locked.
        isTeleporting = false;
        OnAfterTeleport?.Invoke();
    }
}
