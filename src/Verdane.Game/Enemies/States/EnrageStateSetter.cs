namespace Verdane.Game.Enemies;

/// <summary>Makes an enemy run from the start, when its spawner or a burning nest says so.</summary>
public sealed class EnrageStateSetter : NetComponent
{
    [Wired] internal ChaseEnragedState chaseEnragedState;

    public void EnrageEnemy() => chaseEnragedState.shouldEnrageOnEncounter = true;

    protected override void OnSpawned() => chaseEnragedState.shouldEnrageOnEncounter = Require<EnemyInstantationData>().EnrageAggroCall;
}
