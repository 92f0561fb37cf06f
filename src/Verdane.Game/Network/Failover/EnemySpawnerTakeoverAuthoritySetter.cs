namespace Verdane.Game.Network;

/// <summary>Claims a spawner, and with it the enemies that the old owner was running.</summary>
public sealed class EnemySpawnerTakeoverAuthoritySetter : TakeoverAuthoritySetter
{
    [Wired] internal RandomEnemySpawner spawner;

    public override void RequestAuthority(PlayerId oldOwner, PlayerId newOwner)
    {
        base.RequestAuthority(oldOwner, newOwner);
        RequestEnemiesOf(oldOwner);
    }

    protected override void RequestIfGivenUp()
    {
        base.RequestIfGivenUp();
        RequestEnemiesOf(PlayerId.None);
    }

    private void RequestEnemiesOf(PlayerId owner)
    {
        foreach (var enemy in spawner.SpawnedZombies)
        {
            if (enemy.Exists() && enemy.Authority == owner)
                enemy.RequestAuthority();
        }
    }
}
