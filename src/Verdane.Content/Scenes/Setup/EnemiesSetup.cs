/*
 * Gives the map its enemies, nests, chests, foraging and air drops, and the player an AggroTarget.
 * GameAreas gathers the templates listed here and SessionSetup registers them at boot, so whatever
 * this area spawns over the network has to be in that list.
 */
namespace Verdane.Content.Scenes;

/// <summary>Enemies and everything that spawns.</summary>
internal sealed class EnemiesSetup : AreaSetup
{
    public override IEnumerable<Template> NetTemplates() =>
        [.. EnemyTemplates.All, HordeEvents.Destroy, HordeEvents.Protect, LootChests.Plain, LootChests.Rich, LootChests.Parachuted];

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        // Undivided, the allowance lets a first wave fill its area; twelve near one player stays the limit.
        scene.Add(new ZombieManager { maxSpawnsLimitMultiplier = 1 });
        scene.Add(new EnemySpawnersController { randomEnemySpawners = IslandPopulation.Add(scene.Child("Population")) });
        PlayerSpawns.Add(scene);
        FloatingNumbers.Add(scene);
        Nests.AddAll(scene.Child("Nests"));
        Foraging.Add(scene.Child("Foraging"));
        IslandPopulation.AddPvpChests(scene.Child("PvpChests"));
        AirDrops.Add(scene);
    }

    public override void Link(SceneDraft scene)
    {
        // Link runs for the boot and menu scenes too, and Find throws where a component is
        // missing, so only a map gets this far.
        if (scene.IsMap)
            scene.Find<PvpPlayerSpawn>().storagesSpawner = scene.Find<RandomStoragesSpawner>();
    }

    /// <summary>
    /// PlayerHealth and the walker's capsule must already be on the player, from an area listed
    /// earlier, or Find throws.
    /// </summary>
    public override void Player(PlayerDraft player) => player.Root.Add(new AggroTarget
    {
        health = player.Find<PlayerHealth>(),
        targetTransform = player.Walker.Child("AggroPoint").At(0, 0.5f, 0).Transform,
        floorTransform = player.Walker.Transform,
    });
}
