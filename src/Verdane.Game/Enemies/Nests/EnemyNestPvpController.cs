/*
 * RPC_ActivateNest makes each peer burn its own copy of the nest. When a copy burns down,
 * isToBeCounted is set, and the peer with authority turns that into IsNestBurned, a respawn timer
 * and one chest. The synced flag then removes the nest on the peers, and OnFrame clears it when
 * the timer runs out, which brings the nest back.
 */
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

    /// <summary>This peer has seen it burn down, and whoever is in charge has yet to say so.</summary>
    private bool isToBeCounted;

    [Synced(OnChange = nameof(OnBurnedStateChanged))] public partial bool IsNestBurned { get; set; }

    [Synced] public partial NetTimer NestRespawnTimer { get; set; }

    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    public void RPC_ActivateNest()
    {
        if (!Enabled || IsNestBurned)
            return;

        // An inactive nest can't play out its fire, so it counts as burned down at once.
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
        // Both ends are included: levels 3 to 5 make a range of 3.
        spawner.levelRange = zombieLevels.Max - zombieLevels.Min + 1;
    }

    protected override void OnFrame()
    {
        if (HasAuthority && IsNestBurned && NestRespawnTimer.HasExpired(Runner))
            IsNestBurned = false;
    }

    /// <summary>The last one in charge may have been gone by the time it burned down.</summary>
    protected override void OnAuthorityChanged()
    {
        CountIfBurned();
        // The new authority keeps a running timer but caps it at a full respawn time, and starts
        // one if none was set, as otherwise the nest might not grow back.
        if (HasAuthority && IsNestBurned)
            NestRespawnTimer = NestRespawnTimer.IsSet ? NestRespawnTimer.AtMost(Runner, nestRespawnTime) : NetTimer.After(Runner, nestRespawnTime);
    }

    private void OnNestBurned(EnemyNestController nest)
    {
        // If the burnt state has already arrived, somebody else has counted this fire.
        isToBeCounted = !IsNestBurned;
        CountIfBurned();
    }

    private void CountIfBurned()
    {
        // Without authority the mark stays set, and OnAuthorityChanged tries again should this
        // peer take over.
        if (!HasAuthority || !isToBeCounted)
            return;

        NestRespawnTimer = NetTimer.After(Runner, nestRespawnTime);
        IsNestBurned = true;
        Runner.SpawnStorage(storagePrefab, itemsRandomizer, new PointWithIndexAndRotation(0, Transform.Position, Quaternion.Identity));
    }

    private void OnBurnedStateChanged()
    {
        // The fire has been dealt with, so a peer that takes charge later must not spawn a second
        // chest for it.
        isToBeCounted = false;
        if (IsNestBurned)
            nestController.SetNestAsBurned();
        else
            nestController.RespawnNest();
    }
}
