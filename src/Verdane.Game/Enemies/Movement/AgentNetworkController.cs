/*
 * A destination set on the authority goes from AgentController's event through Publish into the
 * synced CurrentTarget, whose change makes proxies set the same property on their own
 * AgentController. That raises the event there too, but Publish ignores it without authority, so
 * nothing echoes back.
 */
namespace Verdane.Game.Enemies;

/// <summary>Lets only the authority choose an enemy's destinations, and carries them to the proxies.</summary>
public sealed partial class AgentNetworkController : NetComponent
{
    [Wired] internal AgentController agentController;

    [Synced(Accuracy = 0.001f, OnChange = nameof(FollowAuthority), ProxiesOnly = true)] public partial Vector3 CurrentTarget { get; set; }

    protected override void OnCreate() => agentController.CurrentTargetChanged += Publish;

    protected override void OnSpawned()
    {
        agentController.ShouldUpdatePathDestination = true;
        agentController.ShouldUpdateCurrentTarget = HasAuthority;
        // Gives the synced value a real place to start from, the enemy's own position.
        Publish(Transform.Position);
    }

    protected override void OnAuthorityChanged() => agentController.ShouldUpdateCurrentTarget = HasAuthority;

    protected override void OnDespawned()
    {
        agentController.ShouldUpdatePathDestination = false;
        agentController.ShouldUpdateCurrentTarget = false;
    }

    private void Publish(Vector3 destination)
    {
        if (HasAuthority)
            CurrentTarget = destination;
    }

    private void FollowAuthority() => agentController.CurrentTarget = CurrentTarget;
}
