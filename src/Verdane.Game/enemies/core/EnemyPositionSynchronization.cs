/*
 * The authority writes its agent's position into NetworkPosition on each tick, and a proxy
 * compares its own with it as often as the throttle allows. A proxy jumps to the synced position
 * when it spawns; later, small drift is closed gradually and large drift by a teleport. Dead
 * enemies and those in a hit animation are not corrected.
 */
namespace Verdane.Game.Enemies;

/// <summary>Takes the drift out of a proxy, which otherwise walks by itself along the same routes as the authority.</summary>
public sealed partial class EnemyPositionSynchronization : NetComponent
{
    private const int FrameDelayBetweenFixedUpdates = 72;

    [Wired] internal WalkAgent agent;
    [Wired] internal EnemyStats enemyStats;
    [Wired] internal NPCAnimator nPCAnimator;
    internal float distanceToTeleport = 4;

    private FrequencyChecker throttle = null!;

    [Synced(Accuracy = 0.001f)] public partial Vector3 NetworkPosition { get; set; }

    public void InitNetworkStatePosition(Vector3 position) => NetworkPosition = position;

    protected override void OnCreate() => throttle = new FrequencyChecker(FrameDelayBetweenFixedUpdates);

    protected override void OnSpawned()
    {
        if (IsProxy)
            agent.Teleport(NetworkPosition);
    }

    protected override void OnTick()
    {
        if (HasAuthority)
            NetworkPosition = agent.Position;
    }

    protected override void OnFrame()
    {
        if (throttle.CanProcess && IsProxy && enemyStats.IsAlive && !nPCAnimator.IsInGetHitAnimation)
            CorrectDrift();
    }

    private void CorrectDrift()
    {
        // The step grows with the drift: at a tick of 0.02 seconds, 2 units shrink by 0.04 per
        // correction, while more than 4, by default, are bridged in one jump.
        var distance = Vector3.Distance(agent.Position, NetworkPosition);
        if (distance > distanceToTeleport)
            agent.Teleport(NetworkPosition);
        else
            agent.Position = Vector3.Approach(agent.Position, NetworkPosition, distance * NetRunner.TickSeconds);
    }
}
