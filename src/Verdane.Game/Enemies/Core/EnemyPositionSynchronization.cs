namespace Verdane.Game.Enemies;

/// <summary>Takes the drift out of a proxy, which otherwise walks by itself along the same routes as the authority.</summary>
public sealed partial class EnemyPositionSynchronization : NetComponent
{
    /// <summary>Less than this cannot be seen, and is not worth a step on the mesh.</summary>
    private const float NegligibleDrift = 0.2f;

    [Wired] internal WalkAgent agent;
    [Wired] internal EnemyStats enemyStats;
    [Wired] internal NPCAnimator nPCAnimator;
    internal float distanceToTeleport = 4;

    [Synced(Accuracy = 0.001f)] public partial Vector3 NetworkPosition { get; set; }

    /// <summary>In degrees, for those who join while it stands: whoever sees it walk sees it turn.</summary>
    [Synced(Accuracy = 5)] public partial float NetworkYaw { get; set; }

    public void InitNetworkStatePosition(Vector3 position) => NetworkPosition = position;

    protected override void OnSpawned()
    {
        if (!IsProxy)
            return;

        agent.Teleport(NetworkPosition);
        Transform.Rotation = Quaternion.FromYaw(NetworkYaw);
    }

    protected override void OnTick()
    {
        if (HasAuthority)
            (NetworkPosition, NetworkYaw) = (agent.Position, Transform.Forward.Yaw);
    }

    protected override void OnFrame()
    {
        if (IsProxy && enemyStats.IsAlive && !nPCAnimator.IsInGetHitAnimation)
            CorrectDrift();
    }

    private void CorrectDrift()
    {
        var distance = Vector3.Distance(agent.Position, NetworkPosition);
        if (distance > distanceToTeleport)
            agent.Teleport(NetworkPosition);
        else if (distance > NegligibleDrift)
            agent.Position = Vector3.Approach(agent.Position, NetworkPosition, distance * Time.Delta);
    }
}
