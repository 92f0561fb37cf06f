/*
 * Spreads loot over the island: gatherables and herbs on each gathering ground, chests with
 * household goods beside them, salvage in two places and a ring of rare herbs. Add walks the
 * island's anchors and hands each to a helper, which makes a root object, its spawn points and a
 * spawner. Most spawners follow the player through a pair of zones, the inner for coming and the
 * outer for going. The chest spawners share one LootedSpots, which therefore has to be made before
 * them.
 */
using static Verdane.Content.Data.GameItems;

namespace Verdane.Content.Scenes;

/// <summary>What can be found about the island: chests, things in houses, and whatever grows or lies out of doors.</summary>
internal static class Foraging
{
    /// <summary>
    /// Less than ExitRadius, so a player who wavers on the edge does not enter and leave over and
    /// over.
    /// </summary>
    private const float EnterRadius = 22;
    private const float ExitRadius = 25;
    /// <summary>
    /// Measured at the middle of a group of chests, so the whole group is either rich or plain.
    /// </summary>
    private const float RichFromDanger = 0.6f;

    /// <summary>
    /// The order matters: AddHerbs turns danger into an index here, so red grows where it is
    /// calmest and yellow where it is most dangerous.
    /// </summary>
    private static readonly Item[] RareHerbs = [RedHerb, BlueHerb, YellowHerb];
    /// <summary>
    /// An item named twice has two entries in the pool. Mushrooms and berries fill four of the
    /// seven here.
    /// </summary>
    private static readonly SpawnPointItemsList Woodland = Pool(Mushroom, Mushroom, Berries, Berries, Apple, Firewood, Toadstool);
    private static readonly SpawnPointItemsList Crops = Pool(Corn, Potato, Carrot, Tomato, Egg);
    private static readonly SpawnPointItemsList Minerals = Pool(Stone, Stone, IronOre, Sulphur);
    private static readonly SpawnPointItemsList Flotsam = Pool(Planks, RopeCoil, Scrap, EmptyBottle, Firewood);
    private static readonly SpawnPointItemsList Household =
        Pool(CannedBeans, WaterBottle, Soda, Cloth, Tape, Glue, Nails, Wire, Battery, Pills);

    public static void Add(SceneObject parent)
    {
        foreach (var ground in Island.Anchors(AnchorKind.Gathering))
        {
            AddGatherables(parent, ground);
            AddHerbs(parent, ground);
        }

        var memory = parent.Child("Looted spots");
        memory.RunByMaster();
        var lootedSpots = memory.Add(new LootedSpots());
        // One group for each place, which a chunk of int.MaxValue leaves whole. In the wilds the
        // chunks hold one chest, so each chest gets its own spawner and zones.
        foreach (var chests in Island.Anchors(AnchorKind.Chest).GroupBy(anchor => anchor.Place))
        {
            // The chests of the wilds lie far apart, and each looks after itself.
            foreach (var group in chests.Chunk(chests.Key == Places.Wilds ? 1 : int.MaxValue))
                AddChests(parent, group, lootedSpots);
        }

        AddSalvage(parent, Places.Wreck);
        AddSalvage(parent, Places.FuelStop);
        AddHerbRing(parent.Child("Herb ring"), Places.Stones);
    }

    private static SpawnPointItemsList Pool(params Item[] items) =>
        new() { items = [.. items.Select(item => new ItemToSpawn { item = item.Prefab, randomizeYAxis = true })] };

    /// <summary>
    /// Woodland is the fallback, so a place that is not named here grows mushrooms and berries.
    /// </summary>
    private static SpawnPointItemsList PoolOf(Place place)
    {
        if (place == Places.Farm)
            return Crops;

        if (place == Places.Quarry || place == Places.RadioHill)
            return Minerals;

        return place == Places.Shore || place == Places.Wreck || place == Places.Lighthouse ? Flotsam : Woodland;
    }

    private static void AddGatherables(SceneObject parent, Anchor ground)
    {
        var root = parent.Child($"{ground.Place.Name} gatherables").At(ground.Position).Tagged(GameTags.CollectableSpawner);
        // Eight spots are asked for and at most six items lie out, which leaves room for the finds
        // to change places.
        var spots = Island.ClearSpots(ground.Position, ground.Radius, count: 8, seed: 11);
        root.Add(new MapAgent { showtype = MapAgent.ShowOn.MiniMap });
        root.Add(new GatherableItemsSpawner
        {
            spawnPoints = [.. spots.Select(spot => Point(root, spot, PoolOf(ground.Place)))],
            amountOfItemsOnStart = 4,
            maxItemsToSpawn = 6,
            playerEnterTriggerEvent = root.AddPlayerZone(EnterRadius),
            playerExitTriggerEvent = root.AddPlayerZone(ExitRadius),
        });
    }

    /// <summary>
    /// Raised by 0.3, so that an item does not start inside the ground.
    /// </summary>
    private static SpawnPointData Point(SceneObject parent, Vector3 spot, SpawnPointItemsList pool) =>
        new(SpawnZones.Mark(parent, "Point", new Pose(spot + Vector3.Up * 0.3f)).Transform, pool);

    private static void AddHerbs(SceneObject parent, Anchor ground)
    {
        // Danger is scaled to the three herbs and cut to a whole number: 0.5 gives 1.5, so index
        // 1, the blue herb. A danger of 1 would give 3, past the end, so Math.Min holds it at 2.
        var herb = RareHerbs[Math.Min(RareHerbs.Length - 1, (int)(Island.DangerAt(ground.Position) * RareHerbs.Length))];
        var root = parent.Child($"{ground.Place.Name} herbs").At(ground.Position);
        AddCollectibles(root, ground.Radius + 3, root.Add(new RandomSpawnPointGenerator()), (GreenHerb, 3), (herb, 2));
    }

    /// <summary>One of each rare herb, planted by hand. They do not grow back until the next visit to the island.</summary>
    private static void AddHerbRing(SceneObject ring, Place place)
    {
        // Zip stops at the shorter side, so if fewer than three clear spots are found, the last
        // herbs are left out.
        foreach (var (herb, spot) in RareHerbs.Zip(Island.ClearSpots(place.Center, radius: 6, RareHerbs.Length, seed: 14)))
        {
            var soil = ring.Child("Root").At(spot).Scaled(1.6f);
            soil.Add(ItemTemplates.SoilMound);
            var plant = ring.Child(herb.Prefab).At(spot + Vector3.Up * 0.05f);
            // Without physics at the start, the plant stays where it was set.
            plant.Require<ItemAfterDropStateChanger>().disablePhysicsOnStart = true;
            // The soil is the plant's sibling, not its child, so it would not go with the plant;
            // this component holds a reference to clear it away.
            plant.Add(new HerbRootDestroyer { objectDestroyer = plant.Require<ItemDestroyer>(), herbRoot = soil, timeToDestroy = 5 });
        }
    }

    private static void AddSalvage(SceneObject parent, Place place)
    {
        var root = parent.Child($"{place.Name} salvage").At(place.Center);
        // Kept 4 inside the place's edge, so the place needs a radius greater than that.
        var spots = Island.ClearSpots(place.Center, place.Radius - 4, count: 12, seed: 12);
        var markers = new PredefiniedSpawnPointGenerator
        {
            points = [.. spots.Select(spot => SpawnZones.Mark(root, "Point", new Pose(spot)).Transform)],
        };
        AddCollectibles(root, place.Radius, root.Add(markers), (Scrap, 4), (Wire, 2), (Gears, 1));
    }

    /// <summary>
    /// Shared by herbs and salvage, which differ in where the points come from: made at random, or
    /// picked from markers. Each kind spawns in a range from 1 to its Most.
    /// </summary>
    private static void AddCollectibles(SceneObject root, float radius, SpawnPointGenerator points, params (Item Item, int Most)[] kinds)
    {
        var spawner = root.Child("Spawner").Add(new RandomCollectibleSpawner
        {
            radius = radius,
            spawnPointGenerator = points,
            respawnIntervalRange = (90, 150),
            areSpawnedItemsKinematic = false,
            itemsToBeSpawned =
                [.. kinds.Select(kind => new ItemSpawnData { itemToSpawn = kind.Item.Prefab, amountToSpawnRange = (1, kind.Most) })],
        });
        var disabler = spawner.Object.Add(new ZoneCollectibleSpawnerDisabler { randomCollectibleSpawner = spawner });
        // The zones sit on the root and the spawner on a child, so they can still notice a player
        // while the child is off. With a radius of 20 the spawner wakes at 42 and rests at 64.
        root.AddPlayerZone(radius + EnterRadius).OnTriggerEnterEvent.Wire(disabler.EnableObject);
        root.AddPlayerZone(radius + 2 * EnterRadius).OnTriggerExitEvent.Wire(disabler.DisableObject);
    }

    /// <summary>
    /// Takes at least one chest, since it divides by the count and looks for the farthest. GroupBy
    /// and Chunk yield no empty groups, so the caller keeps to that.
    /// </summary>
    private static void AddChests(SceneObject parent, Anchor[] chests, LootedSpots lootedSpots)
    {
        var centre = chests.Aggregate(Vector3.Zero, (sum, chest) => sum + chest.Position) / chests.Length;
        // Zero for a lone chest, whose detector radii are then just 25 and 100.
        var reach = chests.Max(chest => Vector3.Distance(chest.Position, centre));
        var root = parent.Child($"{chests[0].Place.Name} chests").At(centre);
        root.RunByMaster();
        // Fills from half to two thirds of the spots, both rounded up: five chests give 3 to 4,
        // four give 2 to 3, and a lone chest gives 1 to 1, so it is not left out.
        root.Add(new NetworkObjectsSpawner
        {
            objectPrefab = Island.DangerAt(centre) >= RichFromDanger ? LootChests.Rich : LootChests.Plain,
            spawnPointsProvider = SpawnZones.Provider(root, chests.Select(chest => chest.Pose)),
            spawnsCountRange = ((chests.Length + 1) / 2, (2 * chests.Length + 2) / 3),
            lootedSpots = lootedSpots,
            playersDetector = SpawnZones.Detector(root, reach + ExitRadius, reach + 4 * ExitRadius),
        });
        AddHouseholdGoods(root.Child("Interiors"), chests, reach);
    }

    private static void AddHouseholdGoods(SceneObject root, Anchor[] chests, float reach)
    {
        foreach (var chest in chests)
        {
            // The layer matches the spawner's mask below, and the small trigger gives a search by
            // area something to hit. Change the layer in both places or the corners are not found.
            var corner = SpawnZones.Mark(root, "Corner", chest.Pose)
                .OnLayer(LayerType.CollideOnlyWithPlayer).Tagged(GameTags.SpawnpointsList);
            corner.Add(new SphereCollider { Radius = 0.1f, IsTrigger = true });
            corner.Add(new SpawnPointsList { spawnPoints = [Point(corner, chest.Pose * new Vector3(0.45f, 0, 1.1f), Household)] });
        }

        // The sphere is disabled because it only marks out the area. A corner lies at most reach
        // from the centre, so one unit more takes in them all.
        root.Add(new InteriorsItemsSpawner
        {
            spawnPointsArea = root.Add(new SphereCollider { Radius = reach + 1, Enabled = false }),
            spawnPointsLayer = LayersConverter.GetLayerMask(LayerType.CollideOnlyWithPlayer),
            amountOfItemsOnStart = (chests.Length + 1) / 2,
            playerEnterTriggerEvent = root.AddPlayerZone(reach + EnterRadius),
            playerExitTriggerEvent = root.AddPlayerZone(reach + ExitRadius),
        });
    }
}
