namespace Verdane.Content.Scenes;

/// <summary>Builds spawner areas, and fills the island's enemy and animal grounds with them.</summary>
internal static class EnemyAreas
{
    /// <summary>Packs rise while the player is still well outside the picture.</summary>
    private const float Approach = 28;
    private const float Hysteresis = 8;
    private const float PeaceRadius = 14;
    private const float RingRadius = 19;
    private const int LevelRange = 3;

    /// <summary>The middle belongs to the target of a daily quest, and who digs up a find beside it must not start that instead.</summary>
    private const float MiddleRadius = 2.4f;

    /// <summary>
    /// The outermost reaches to the gates, the only way in. Whoever is struck past it fights back, but follows no further than to the next.
    /// </summary>
    private static readonly float[] StockadeRadii = [20, 14, 8];

    /// <summary>Where people stand and players arrive or rest.</summary>
    private static List<Anchor> Havens => field ??=
    [
        .. Island.Anchors(AnchorKind.Person), .. Island.Anchors(AnchorKind.Merchant),
        .. Island.Anchors(AnchorKind.Arrival), .. Island.Anchors(AnchorKind.Campfire),
    ];

    public static RandomEnemySpawner AddInfected(SceneObject parent, Anchor anchor)
    {
        var isMild = anchor.Place == Places.Shore;
        var crowd = 3 + Scalar.Round(5 * Island.DangerAt(anchor.Position));
        var area = Add(parent, anchor, new RandomEnemySpawner(), Populations.InfectedAt(anchor.Place, anchor.Position));
        area.groupAggroCall = !isMild;
        area.enemyCountSpawnConfiguration = new()
        {
            minZombieCountForRandom = isMild ? 2 : crowd,
            minLvlZombiesCountForPlayers = isMild ? (3, 4) : (5, 10),
            maxLvlZombiesCountForPlayers = (11, 16),
        };
        return area;
    }

    public static RandomEnemySpawner AddAnimals(SceneObject parent, Anchor anchor)
    {
        var area = Add(parent, anchor, new RandomEnemySpawner(), Populations.AnimalsAt(anchor.Position)).Capped(3);
        area.minPackSize = area.maxPackSize = 1;
        area.spawnIntervals = [new(1, 60)];
        area.Object.Child("Sign").Tagged(GameTags.HuntingSpot).Add(new MapAgent());
        return area;
    }

    /// <summary>Puts an area of any kind on an anchor, at the level of its part of the island.</summary>
    public static T Add<T>(SceneObject parent, Anchor anchor, T area, params (Template Enemy, int Weight)[] population)
        where T : RandomEnemySpawner
    {
        var root = SpawnZones.Mark(parent, $"{anchor.Place.Name} {anchor.Kind}", new Pose(anchor.Position));
        var level = EnemyBalance.LevelAt(anchor.Position);
        root.Add(new NetObject());
        area.radius = anchor.Radius;
        area.playerEnterColliderRadius = anchor.Radius + Approach;
        area.playersDetector = SpawnZones.Detector(root, area.playerEnterColliderRadius, area.playerEnterColliderRadius + Hysteresis);
        area.centerSpawnPoint = anchor.Position;
        area.spawnPoints = SpawnPoints(anchor);
        area.spawnPointsOnRing = RingPoints(anchor.Position);
        area.minLevel = level;
        area.levelRange = level == 1 ? 1 : LevelRange;
        area.useSameWeightedRandomCurve = true;
        root.AddRegional(new ChinaReleaseEnemySpawnerChanger
        {
            spawnsToChange = [new(area, Table(population.Where(entry => entry.Enemy != EnemyTemplates.Crawler)), Table(population))],
        });
        area.unitTypes = [.. population.Select(entry => entry.Enemy.Get<EnemyStats>().EnemyType).Distinct()];
        area.aggroOnSight = true;
        area.minPackSize = 2;
        area.maxPackSize = 3;
        area.percentageSpawnOnEnable = 1;
        area.spawnIntervals = [new(1, 40), new(2, 30), new(4, 20)];
        area.spawnIntervalOnQuest = 6;
        area.wishes = root.Add(new AreaWishes { area = area });
        area.additionalSpawnerConditions = [root.Add(new CameraFrustumSpawnCondition { randomEnemySpawner = area })];
        root.Add(area);
        root.Add(new SpawnerEnabler { randomEnemySpawner = area });

        // A third player's area may be sending them the brood of the nest that they are burning.
        root.Add(new EnemySpawnerTakeoverAuthoritySetter { spawner = area, claimsOnlyFromOldOwner = true });
        return area;

        ZombieSpawn[] Table(IEnumerable<(Template Enemy, int Weight)> entries) =>
            [.. entries.Select(entry => Entry(entry.Enemy, entry.Weight, level))];
    }

    public static float DistanceToHaven(Vector3 spot) => Havens.Min(haven => Vector3.Distance(haven.Position, spot));

    public static T Capped<T>(this T area, int cap) where T : RandomEnemySpawner
    {
        area.enemyCountSpawnConfiguration = new() { automaticMaxZombieCount = false, maxZombieCount = cap };
        return area;
    }

    /// <summary>Has enemies give up a chase that leads into the camp or up to someone the player has to talk to.</summary>
    public static void AddHavens(SceneObject parent)
    {
        foreach (var radius in StockadeRadii)
            AddHaven(parent, Places.Camp.Center, radius);
        foreach (var person in Island.Anchors(AnchorKind.Person).Where(person => person.Place != Places.Camp))
            AddHaven(parent, person.Position, 5);
    }

    public static void AddHaven(SceneObject parent, Vector3 centre, float radius)
    {
        var zone = parent.Child("Haven").OnLayer(LayerType.GameLogic);
        zone.Transform.Position = centre;
        zone.Add(new SphereCollider { Radius = radius, IsTrigger = true });
        zone.Add(new LoseAggroController { triggerEvents = zone.Add(new TriggerEvents()) });
    }

    private static ZombieSpawn Entry(Template enemy, int weight, int level) => new()
    {
        zombieToSpawn = enemy.Get<Enemy>(),
        weight = weight,
        zombieLevelCurve = new WeightedRandomCurve(Curve.Linear((0, level), (1, level + LevelRange - 1))),
    };

    private static List<Vector3> SpawnPoints(Anchor anchor)
    {
        var spots = Island.ClearSpots(anchor.Position, anchor.Radius, count: 14)
            .Where(spot => Vector3.Distance(spot, anchor.Position) > MiddleRadius).DefaultIfEmpty(anchor.Position)
            .OrderByDescending(DistanceToHaven).ToList();
        return [.. spots.Where((spot, rank) => rank < 4 || DistanceToHaven(spot) > PeaceRadius)];
    }

    private static List<Vector3> RingPoints(Vector3 centre) =>
        [.. Island.ClearSpots(centre, RingRadius, count: 30).OrderByDescending(spot => Vector3.Distance(spot, centre)).Take(8)];
}
