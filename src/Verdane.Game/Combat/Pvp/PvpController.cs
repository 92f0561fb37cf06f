namespace Verdane.Game.Combat;

/// <summary>In a PVP room, fences the arena and sets up the spawners in it, and what a PVP character plays by.</summary>
public sealed class PvpController : Component, ISpawnPointsProvider
{
    private const float AreaHeight = 1000;
    private const float BorderHeight = 200;

    [Wired] internal PvpPlayerSpawn playerSpawn;

    /// <summary>Where players fight each other. Its height does not matter.</summary>
    internal Bounds pvpArea;

    internal bool shouldCreateDebugBorders;

    /// <summary>What counts, pays and teaches the player, which a story character who is here alone does without.</summary>
    internal List<IPvpSetupable> pvpSetupables = [];

    public PvpPlayerSpawn PlayerSpawn => playerSpawn;

    private List<RandomEnemySpawner> RandomEnemySpawners =>
        field ??= EnemySpawnersController.Instance.GetSpawnersInArea(Bounds.Around(pvpArea.Center, pvpArea.Size with { Y = AreaHeight }));

    /// <summary>Replaces a PVP character with a new one. A story character is never touched.</summary>
    public static void ResetPVPAcount()
    {
        var fallen = PlayerSaveController.CurrentPlayerSave;
        if (!fallen.IsPvp)
            return;

        // The same player takes up the same kind of weapon.
        var successor = UserSaveManager.CreatePlayerCharacterSave(CharacterSaveType.PVP);
        successor.LastWeaponSlot = fallen.LastWeaponSlot;
        UserSaveManager.LoadCharacterSave(successor);
        UserSaveManager.RemoveCharacterSave(fallen);
    }

    public PointWithIndexAndRotation GetSpawnPoint()
    {
        var index = Rng.Range(0, RandomEnemySpawners.Count);
        return new PointWithIndexAndRotation(index, RandomEnemySpawners[index].centerSpawnPoint, Quaternion.Identity);
    }

    protected override void OnStart()
    {
        Enabled = RoomSettingsController.Instance.IsRoomPVP;
        if (!Enabled)
            return;

        if (shouldCreateDebugBorders)
            CreateBorders();
        RandomEnemySpawners.ForEach(static spawner => spawner.SetupForPvp());

        // Raiders and bosses keep their numbers, and the broods of nests have levels of their own.
        foreach (var lair in Stage.FindAll<RandomEnemySpawner>().Except(RandomEnemySpawners).Where(static area => area is not ManualRandomEnemySpawner))
            lair.SetPvpLevels();
        if (PlayerSaveController.CurrentPlayerSave.IsPvp)
            pvpSetupables.ForEach(setupable => setupable.SetupForPvp());
    }

    private void CreateBorders()
    {
        var size = pvpArea.Size;
        foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.5f])
        {
            CreateBorder(Vector3.Right * (size.X * side), new Vector3(1, BorderHeight, size.Z));
            CreateBorder(Vector3.Forward * (size.Z * side), new Vector3(size.X, BorderHeight, 1));
        }
    }

    private void CreateBorder(Vector3 offset, Vector3 size) =>
        new SceneObject("Border").At(pvpArea.Center + offset).OnLayer(LayerType.WorldCollision).Add(new BoxCollider { Size = size });
}
