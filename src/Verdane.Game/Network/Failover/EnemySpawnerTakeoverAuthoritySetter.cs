namespace Verdane.Game.Network;

/// <summary>Claims a spawner, and with it the enemies that the old owner was running.</summary>
public sealed class EnemySpawnerTakeoverAuthoritySetter : TakeoverAuthoritySetter
{
    [Wired] internal RandomEnemySpawner spawner;

    public override void RequestAuthority(PlayerId oldOwner, PlayerId newOwner)
    {
        base.RequestAuthority(oldOwner, newOwner);
        foreach (var enemy in spawner.SpawnedZombies)
        {
            if (enemy.Exists() && enemy.Authority == oldOwner)
                enemy.RequestAuthority();
        }
    }
}
