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

    public void InitNetworkStatePosition(Vector3 position) => NetworkPosition = position;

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
