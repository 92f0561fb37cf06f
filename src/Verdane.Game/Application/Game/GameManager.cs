namespace Verdane.Game.Application;

/// <summary>The manager of a map scene: it has the local player spawned, declares the game ready, and says where to respawn.</summary>
public sealed class GameManager : SceneSingleton<GameManager>
{
    private const float SecondsOfArrival = 2;

    /// <summary>Whoever is killed so soon after waking up would be killed there again.</summary>
    private const float LeastPeace = 60;

    [Wired] internal SpawnPoint playerSpawner;

    /// <summary>Creates the player when the map starts: a new character begins somewhere else than one who respawns.</summary>
    [Wired] internal Spawner firstSpawner;
    [Wired] internal MultipleBuffAplicator RespawnDebuff;
    [Wired] internal PvpController pvpController;
    [Wired] internal WorldCycle worldCycle;
    [Wired] internal RuntimeValuesGetter runtimeValues;
    [Wired] internal MasterClientTimeoutController masterTimeoutController;
    [Wired] internal GameLoadingSequenceController loadingSequence;
    internal List<MapData> mapsdata = [];
    internal bool shouldEnableAttackBonus = true;

    private MapData? mapdataCache;
    private List<PlayerLocationSpawn> playerSpawners = [];
    private List<PlayerLocationSpawn> unlockedLocations = [];

    /// <summary>Where the player woke up last, and when.</summary>
    private (PlayerLocationSpawn? Place, float Time) lastWaking;

    /// <summary>Raised once a map scene. Listeners remove themselves.</summary>
    public static event Action? OnGameReady;

    /// <summary>A manager that the room has lost gets nothing ready any more, so nobody is to wait for it.</summary>
    public static bool IsGettingReady => Current is { IsLive: true, IsGameReady: false };

    public event Action<int>? OnQualityChanged;

    public bool IsGameReady { get; private set; }

    public MapData Mapdata => mapdataCache ??= mapsdata.Find(map => map.SceneName == Room.SceneName) ?? mapsdata[0];

    public PvpController PvpController => pvpController;

    public WorldCycle WorldCycle => worldCycle;

    public RuntimeValuesGetter RuntimeValues => runtimeValues;

    public MasterClientTimeoutController MasterTimeoutController => masterTimeoutController;

    private static RoomSettings Room => RoomSettingsController.Instance.CurrentRoomSettings;

    private static PlayerController LocalPlayer => PlayerIdentity.LocalPlayerInstance!;

    /// <summary>Drops the listeners of a map that was left before it became ready.</summary>
    public static void ClearGameReadyListeners() => OnGameReady = null;

    public void SendQualityChanged(int newQuality) => OnQualityChanged?.Invoke(newQuality);

    public void LocalPlayerPassOut() => HUDManager.Controls?.EnableAttackButtons(false);

    /// <param name="here">Stays where the player died, and spares them the debuff.</param>
    public void LocalPlayerRespawn(bool here)
    {
        LocalPlayer.ResetPlayer();
        if (!here)
        {
            LocalPlayer.MoveToPosition(GetClosestLocationSpawner());
            lastWaking = (FindClosestHaven(), Time.Now);
            playerSpawner.onSpawn.Raise();
            if (GlobalSettings.applicationSettings.DebuffEnabled && !PlayerSaveController.CurrentPlayerSave.IsPvp)
            {
                HUDManager.Current?.ShowDebuff(true);
                RespawnDebuff.ApplyBuffs(LocalPlayer.Require<IBuffsReceiver>());
            }
        }

        if (shouldEnableAttackBonus)
            HUDManager.Controls?.EnableAttackButtons(true);
    }

    public Vector3 GetClosestLocationSpawner()
    {
        if (RoomSettingsController.Instance.IsRoomPVP)
            return pvpController.playerSpawn.GetPlayerSpawnPosition();
        return FindClosestHaven()?.GetSpawnPoint() ?? playerSpawner.GetNewSpawnPosition();
    }

    public void AddUnlockedLocation(int id)
    {
        if (playerSpawners.Find(spawn => spawn.location.LocationData.Id == id) is { } unlocked)
            unlockedLocations.Add(unlocked);
    }

    protected override void OnStart()
    {
        PlayerSpawnController.ShouldRandomSpawnInPvp = false;
        if (playerSpawner is null)
        {
            Log.Error("The playerSpawner reference is missing. Set it on the game manager.", this);
            return;
        }

        firstSpawner.Spawn();
        StartRoutine(WaitForReadiness());
        PlayerSaveController.OnLocationUnlocked += AddUnlockedLocation;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        PlayerSaveController.OnLocationUnlocked -= AddUnlockedLocation;
    }

    private IEnumerator<Wait> WaitForReadiness()
    {
        yield return Wait.Frame;
        if (Mapdata.RequiredGameScene)
        {
            yield return Wait.Until(() => loadingSequence.IsComplete && LocalPlayer.Exists());
            yield return Wait.Frame;
            yield return Wait.Frame;
        }

        GameSceneManager.ClearUnusedAssets();
        GameIsReady();
        SetupAfterGameIsReady();
    }

    private void GameIsReady()
    {
        IsGameReady = true;
        OnGameReady?.Invoke();
    }

    private PlayerLocationSpawn? FindClosestHaven()
    {
        var position = LocalPlayer.movementTransformRoot.Position;
        return unlockedLocations
            .MinBy(spawn => (spawn.IsBeset || IsTrap(spawn), Vector3.DistanceSquared(position, spawn.location.LocationData.Position)));
    }

    private bool IsTrap(PlayerLocationSpawn spawn) => spawn == lastWaking.Place && Time.Now - lastWaking.Time < LeastPeace;

    private void SetupAfterGameIsReady()
    {
        SetUnlockedLocationsFromSave();
        var haven = GetClosestLocationSpawner();
        if (IsShutOffFrom(haven))
            LocalPlayer.MoveToPosition(haven);
        else
            playerSpawner.SnapPlayerToGround();
        StartRoutine(StepAside());
    }

    /// <summary>
    /// Who has followed a friend past what their own story still bars would find no way out. They start where they would come back to life.
    /// </summary>
    private bool IsShutOffFrom(Vector3 haven)
    {
        var way = new Route();
        WalkWorld.FindRoute(haven, LocalPlayer.MovementTransformRoot.Position, way);
        return Stage.FindAll<StoryBarrier>().Exists(barrier => barrier.Bars(way));
    }

    /// <summary>Moves the player off the spot if a friend has arrived there too. They see each other only a moment later.</summary>
    private static IEnumerator<Wait> StepAside()
    {
        // Whoever wears a headset is moved only then.
        yield return Wait.PhysicsStep;
        if (!LocalPlayer.Exists())
            yield break;

        var arrival = LocalPlayer.MovementTransformRoot.Position;
        for (var end = Time.Now + SecondsOfArrival; Time.Now < end && LocalPlayer.Exists();)
        {
            var position = LocalPlayer.MovementTransformRoot.Position;
            if (Vector3.Distance(position, arrival) > 1)
                yield break;

            if (Elbowroom.IsShort(LocalPlayer))
            {
                LocalPlayer.MoveToPosition(Elbowroom.Beside(position, LocalPlayer));
                yield break;
            }

            yield return Wait.Frame;
        }
    }

    private void SetUnlockedLocationsFromSave()
    {
        playerSpawners = Stage.FindAll<PlayerLocationSpawn>();
        unlockedLocations = playerSpawners.FindAll(spawn =>
            PlayerSaveController.CurrentPlayerSave.IsUnlockedLocation(spawn.location.LocationData.Id));
    }
}
