namespace Verdane.Game.Enemies;

/// <summary>Has a collectible spawner tidy its items away before its zone switches it off.</summary>
public sealed class ZoneCollectibleSpawnerDisabler : ZoneObjectDisabler
{
    [Wired] internal RandomCollectibleSpawner randomCollectibleSpawner;

    protected override void Disable() => randomCollectibleSpawner.DeactivateSpawner();
}
