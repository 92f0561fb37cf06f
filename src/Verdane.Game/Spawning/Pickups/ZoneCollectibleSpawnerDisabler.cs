namespace Verdane.Game.Spawning;

/// <summary>Has a collectible spawner tidy its items away before its zone switches it off.</summary>
public sealed class ZoneCollectibleSpawnerDisabler : ZoneObjectDisabler
{
    [Wired] internal RandomCollectibleSpawner randomCollectibleSpawner;

    /// <summary>The spawner has filled the item pools, and sleeps until the player comes.</summary>
    protected override void OnStart() => base.Disable();

    protected override void Disable() => randomCollectibleSpawner.DeactivateSpawner();
}
