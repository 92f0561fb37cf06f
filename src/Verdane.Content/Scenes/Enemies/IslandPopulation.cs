/*
 * Fills the island's anchors with spawners. Add sorts the enemy grounds by danger, sets some of
 * the wild ones aside as raider camps, turns the rest into infected areas, and then adds the
 * groups with spots of their own: wanderers, miners, bosses and rabbits. The sorted order carries
 * through to the camps, so it decides who gets the lookout and who the chief. AddPvpChests stands
 * apart and reads the anchors anew.
 */
namespace Verdane.Content.Scenes;

/// <summary>Settles the island: infected, raiders, bosses and animals, from harmless by the camp to deadly at the far end.</summary>
internal static class IslandPopulation
{
    private const float CampPrivacy = 20;

    /// <summary>Whoever is met this close to the way into a place has to be one of its own, as a hunt there counts only those.</summary>
    private const float Doorstep = 24;

    /// <summary>Returns the areas that quests and PVP may send players to.</summary>
    public static List<RandomEnemySpawner> Add(SceneObject root)
    {
        var grounds = Island.Anchors(AnchorKind.Enemies).OrderBy(anchor => Island.DangerAt(anchor.Position)).ToList();
        // The index counts the grounds left by the first filter, not all grounds: eight candidates
        // give 1, 4 and 7, so three camps, still from least to most dangerous.
        var camps = grounds.Where(anchor => anchor.Place == Places.Wilds && EnemyAreas.DistanceToHaven(anchor.Position) > CampPrivacy)
            .Where((_, index) => index % 3 == 1).ToList();
        // Just these areas are returned. Raiders, wanderers, miners and bosses are added further
        // down without joining the list.
        List<RandomEnemySpawner> areas =
        [
            .. grounds.Except(camps).Where(ground => !IsOnDoorstep(ground)).Select(ground => EnemyAreas.AddInfected(root, ground)),
            .. Island.Anchors(AnchorKind.Animals).Select(ground => EnemyAreas.AddAnimals(root, ground)),
        ];
        // The first and last camps are taken out of the run, so there have to be two at least,
        // which takes five candidates above; with one, the range 1..^1 would have a negative
        // length and throw.
        RaiderCamps.AddLookout(root, camps[0]);
        RaiderCamps.AddChief(root, camps[^1]);
        foreach (var (index, camp) in camps[1..^1].Index())
            RaiderCamps.Add(root, camp, index);

        AddWanderers(root);
        AddMiners(root);
        AddBosses(root);
        AddRabbits(root, Places.Camp.Center, Places.Camp.Radius);
        foreach (var ground in Island.Anchors(AnchorKind.Gathering).Where(ground => ground.Place == Places.Wilds))
            AddRabbits(root, ground.Position, ground.Radius);

        EnemyAreas.AddHavens(root);
        var shore = Places.Shore.Anchor(AnchorKind.Enemies);
        root.Child(LocalCreatures.PracticeZombie).At(new Pose(shore.Position, 180));
        return areas;
    }

    /// <summary>The loot chests of PVP rooms stand where the infected are.</summary>
    public static void AddPvpChests(SceneObject root)
    {
        var places = Island.Anchors(AnchorKind.Enemies).Where(anchor => anchor.Place != Places.Wilds && anchor.Place != Places.Shore);
        root.RunByMaster();
        root.Add(new RandomStoragesSpawner
        {
            itemsRandomizer = LootTables.RichChest,
            storagePrefab = StorageTemplates.RichChest,
            SpawnPointsProvider = SpawnZones.Provider(root, places.Select(anchor => anchor.Pose)),
        });
    }

    private static bool IsOnDoorstep(Anchor ground) =>
        ground.Place == Places.Wilds && Places.All.Any(place => Vector3.Distance(place.Arrival.Position, ground.Position) < Doorstep);

    /// <summary>A few of the dead on the road to the farm, the story's first long walk.</summary>
    private static void AddWanderers(SceneObject root)
    {
        // The midpoint of the two centres may lie off the road, so it is moved to the nearest
        // point of the loop.
        var halfway = (Places.FuelStop.Center + Places.Farm.Center) / 2;
        var spot = Roads.Loop.Points.MinBy(point => Vector3.Distance(point, halfway));
        EnemyAreas.AddInfected(root, new Anchor(Places.Wilds, AnchorKind.Enemies, "Road", new Pose(spot), Radius: 10)).Capped(4);
    }

    /// <summary>The last shift of the amber mine.</summary>
    private static void AddMiners(SceneObject root)
    {
        // The room brings its own mix of three to two, so the Quarry's row in Populations, with
        // its Colossus, does not apply down here.
        var room = new Anchor(Places.Quarry, AnchorKind.Enemies, "Mine", new Pose(MineGallery.At(AmberMine.Bend)), Radius: 5);
        var area = EnemyAreas.Add(root, room, new RandomEnemySpawner(), (EnemyTemplates.Basic, 3), (EnemyTemplates.Crawler, 2)).Capped(4);
        // Set after EnemyAreas.Add so that these four chosen spots are what remains, both as the
        // points and as the ring. MineGallery.At turns them from the mine's plan into world
        // positions.
        area.spawnPoints = area.spawnPointsOnRing =
            [.. new[] { AmberMine.Sump, AmberMine.Bend, AmberMine.Vein, AmberMine.Vein + Vector2.UnitX * 2 }.Select(MineGallery.At)];
    }

    private static void AddBosses(SceneObject root)
    {
        BossLairs.Add(root, Lair(Places.Town), EnemyTemplates.Basic, "Mayor");
        BossLairs.Add(root, Lair(Places.Wreck), EnemyTemplates.Spitter, "Purser");
        BossLairs.Add(root, Lair(Places.Stones), EnemyTemplates.Colossus, "Elder");

        // A place without an arena falls back on its enemy ground furthest from a haven. It needs
        // one of the two, as MaxBy gives null for an empty list.
        static Anchor Lair(Place place) =>
            place.Anchors(AnchorKind.BossArena).FirstOrDefault()
            ?? place.Anchors(AnchorKind.Enemies).MaxBy(ground => EnemyAreas.DistanceToHaven(ground.Position))!;
    }

    private static void AddRabbits(SceneObject parent, Vector3 centre, float radius)
    {
        var root = parent.Child("Rabbits").At(centre);
        var burrows = Island.ClearSpots(centre, radius, count: 8, seed: 13)
            .Select(spot => new PositionWithRotation(spot, Quaternion.Identity));
        root.Add(new LocalObjectsSpawner
        {
            prefab = LocalCreatures.Rabbit,
            spawnsCountRange = (1, 3),
            playersDetector = SpawnZones.Detector(root, 30, 34),
            spawnPointsProvider = root.Add(new RandomSpawnPoints
            {
                spawnPointsContainer = root.Add(new RandomInCircleSpawnPointGenerator { spawnPoints = [.. burrows] }),
            }),
        });
    }
}
