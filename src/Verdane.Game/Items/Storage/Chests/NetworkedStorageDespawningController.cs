namespace Verdane.Game.Items;

/// <summary>Removes a chest when its time is up and nobody is near: sooner once it has been rummaged through, soonest when empty.</summary>
public sealed partial class NetworkedStorageDespawningController : NetComponent
{
    [Wired] internal NetworkedStorageItemsController storageItemsController;
    [Wired] internal SphereCollider playersTrigger;
    internal DespawningInfo fullDespawningInfo;
    internal DespawningInfo editedDespawningInfo;
    internal DespawningInfo emptyDespawningInfo;

    /// <summary>The time that the chest is given to sink.</summary>
    internal float despawnDelay;

    private readonly List<PlayerController> nearbyPlayers = [];
    private DespawningInfo currentDespawningInfo;

    public event Action? OnBeforeDespawn;

    [Synced(OnChange = nameof(OnDespawningChanged))] public partial bool IsDespawning { get; set; }

    [Synced] private partial NetTimer DespawnTimer { get; set; }

    [Synced] private partial bool WasStorageEdited { get; set; }

    [Synced(OnChange = nameof(ResizeTrigger))] private partial float MinDistanceFromPlayers { get; set; }

    public void InitNetworkState()
    {
        IsDespawning = false;
        Apply(fullDespawningInfo);
    }

    protected override void OnEnable()
    {
        storageItemsController.Closed += OnClosed;
        storageItemsController.OnItemsChanged += OnItemsChanged;
    }

    protected override void OnDisable()
    {
        storageItemsController.Closed -= OnClosed;
        storageItemsController.OnItemsChanged -= OnItemsChanged;
        nearbyPlayers.Clear();
    }

    /// <summary>Another player may have applied a preset since, and a copy from the pool remembers its last chest's.</summary>
    protected override void OnAuthorityChanged() => currentDespawningInfo = default;

    protected override void OnTick()
    {
        // Somebody who has been granted it may have yet to open it.
        if (!HasAuthority || !storageItemsController.CanBeOpened || !DespawnTimer.HasExpired(Runner))
            return;

        // A player who left the room sent no exit from the trigger.
        nearbyPlayers.RemoveAll(static player => !player.Exists() || !player.IsSpawned);
        IsDespawning = nearbyPlayers.Count == 0;
    }

    protected override void OnPlayerLeft(PlayerId player)
    {
        if (Authority == PlayerId.None || Authority == player)
            NetObject.RequestAuthority();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (PlayerOf(other) is { } player && !nearbyPlayers.Contains(player))
            nearbyPlayers.Add(player);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (PlayerOf(other) is { } player)
            nearbyPlayers.Remove(player);
    }

    /// <summary>A player's sensors reach far beyond their body, and do not count.</summary>
    private static PlayerController? PlayerOf(Collider other) => (other as CharacterCapsule)?.GetInParents<PlayerController>();

    private void Apply(DespawningInfo info)
    {
        DespawnTimer = NetTimer.After(Runner, info.Seconds);
        MinDistanceFromPlayers = info.MinDistanceFromPlayers;
        currentDespawningInfo = info;
    }

    private void OnItemsChanged()
    {
        if (IsSpawned && storageItemsController.IsEditable)
            WasStorageEdited = true;
    }

    private void OnClosed()
    {
        var isEmpty = storageItemsController.GetIsEmpty();
        if (isEmpty && currentDespawningInfo != emptyDespawningInfo)
            Apply(emptyDespawningInfo);
        else if (!isEmpty && WasStorageEdited)
            Apply(editedDespawningInfo);
        WasStorageEdited = false;
    }

    private void ResizeTrigger() => playersTrigger.Radius = MinDistanceFromPlayers;

    private void OnDespawningChanged()
    {
        if (!IsDespawning)
            return;
        OnBeforeDespawn?.Invoke();
        StartRoutine(DespawnLater());
    }

    private IEnumerator<Wait> DespawnLater()
    {
        yield return Wait.Seconds(despawnDelay);

        // A proxy stays ready, in case the authority leaves before it has removed the chest.
        yield return Wait.Until(() => HasAuthority);
        NetObject.Despawn();
    }
}
