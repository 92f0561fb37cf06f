namespace Verdane.Game.Enemies;

/// <summary>In PVP rooms a nest burns for everyone, leaves a chest to fight over, and grows back.</summary>
public sealed partial class EnemyNestPvpController : NetComponent
{
    [Wired] internal EnemyNestController nestController;
    [Wired] internal RandomEnemySpawner spawner;
    [Wired] internal ItemsRandomizer itemsRandomizer;
    [Wired] internal Template storagePrefab;
    internal MinMax<int> zombieLevels;
    internal float nestRespawnTime;

    [Synced(OnChange = nameof(OnBurnedStateChanged))] public partial bool IsNestBurned { get; set; }

    [Synced] public partial NetTimer NestRespawnTimer { get; set; }

    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    public void RPC_ActivateNest()
    {
        if (!Enabled || IsNestBurned)
            return;

        if (nestController.Object.IsActiveInHierarchy)
            nestController.StartBurn();
        else
            nestController.InvokeOnNestBurned();
    }

    protected override void OnCreate()
    {
        Enabled = RoomSettingsController.Instance.IsRoomPVP;
        if (!Enabled)
            return;

        nestController.OnNestBurned += OnNestBurned;
        nestController.OnNestActivated += () => RPC_ActivateNest();
        spawner.minLevel = zombieLevels.Min;
        spawner.levelRange = zombieLevels.Max - zombieLevels.Min + 1;
    }

    protected override void OnFrame()
    {
        if (HasAuthority && IsNestBurned && NestRespawnTimer.HasExpired(Runner))
            IsNestBurned = false;
    }

    private void OnNestBurned(EnemyNestController nest)
    {
        if (!HasAuthority || IsNestBurned)
            return;

        NestRespawnTimer = NetTimer.After(Runner, nestRespawnTime);
        IsNestBurned = true;
        Runner.SpawnStorage(storagePrefab, itemsRandomizer, new PointWithIndexAndRotation(0, Transform.Position, Quaternion.Identity));
    }

    private void OnBurnedStateChanged()
    {
        if (IsNestBurned)
            nestController.SetNestAsBurned();
        else
            nestController.RespawnNest();
    }
}
