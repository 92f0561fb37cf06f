namespace Verdane.Game.Combat;

/// <summary>Leads from a networked object to its health.</summary>
public sealed class HealthRpcsCaller : NetComponent
{
    public Health? healthController { get; private set; }

    protected override void OnCreate() => healthController = Get<Health>();
}
