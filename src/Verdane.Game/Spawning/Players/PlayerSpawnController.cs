namespace Verdane.Game.Spawning;

/// <summary>Chooses where the local player appears, and gives them a new body if the room has left them without one.</summary>
public sealed class PlayerSpawnController : Spawner
{
    [Wired] internal Spawner regularSpawn;
    [Wired] internal Spawner pvpSpawn;
    [Wired] internal Spawner tutorialSpawn;
    internal TutorialProgressionState FinishTutoraialAreaState = (TutorialProgressionState)~0;

    /// <summary>Set by a death, so that only the first spawn in a PVP room is at the regular place.</summary>
    public static bool ShouldRandomSpawnInPvp { get; set; } = true;

    public static bool IsPlayerSpawned => PlayerIdentity.LocalPlayerInstance.OrNull() is { IsSpawned: true };

    public Spawner SelectSpawner()
    {
        var hasLeftTutorialArea = PlayerSaveController.CurrentPlayerSave.TutorialProgress.HasFlag(FinishTutoraialAreaState);
        if (!hasLeftTutorialArea && !GlobalSettings.applicationSettings.SkipVRTutorialWindows)
            return tutorialSpawn;

        return RoomSettingsController.Instance.IsRoomPVP && ShouldRandomSpawnInPvp ? pvpSpawn : regularSpawn;
    }

    public override void Spawn()
    {
        if (!IsPlayerSpawned)
            SelectSpawner().Spawn();
    }

    public override void Spawn(SceneObject obj) => SelectSpawner().Spawn(obj);

    public override Vector3 GetNewSpawnPosition() => SelectSpawner().GetNewSpawnPosition();

    protected override void OnCreate()
    {
        LobbyManager.Instance.OnFinishJoinSession += SpawnSoon;
        NetworkPool.Instance.OnPlayerDestroyed += OnPlayerDestroyed;
    }

    protected override void OnDestroy()
    {
        LobbyManager.Current?.OnFinishJoinSession -= SpawnSoon;
        NetworkPool.Current?.OnPlayerDestroyed -= OnPlayerDestroyed;
    }

    private void OnPlayerDestroyed(PlayerController player)
    {
        if (RelayNetworkConnection.Runner is { IsRunning: true })
            SpawnSoon();
    }

    private void SpawnSoon() => StartRoutine(SpawnNextFrame());

    private IEnumerator<Wait> SpawnNextFrame()
    {
        yield return Wait.Frame;
        Spawn();
    }
}
