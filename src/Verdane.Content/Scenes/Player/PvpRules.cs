/*
 * Sets up the PVP mode: where players appear, the bounds of the arena, the rewards for kills and
 * the safe areas with their visible rims. Add creates the objects, and Link later hands the
 * controller the things in the scene that need setting up for PVP. Link must follow Add, and also
 * whatever adds such things, because it lists only what it finds at that moment.
 */
namespace Verdane.Content.Scenes;

/// <summary>The PVP arena, which is the whole island, with its spawn points, safe areas and rewards.</summary>
internal static class PvpRules
{
    /// <summary>
    /// In metres, for the camp; the hunter's area gets a third of it, a little over 7.
    /// </summary>
    private const float SafeRadius = 22;

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("PVP");
        var spots = root.Child("SpawnPoints");
        // Skips the camp and any place whose arrival point lies in or right beside an enemy area,
        // so nobody appears among the infected.
        var arrivals = Island.Anchors(AnchorKind.Arrival).Where(arrival => arrival.Place != Places.Camp && !IsAmongEnemies(arrival));
        var points = spots.Add(new TransformSpawnPointsContainer
        {
            spawnPointTransforms = [.. arrivals.Select(arrival => spots.Child(arrival.Place.Name).At(arrival.Pose).Transform)],
        });

        // The island's area is flat, so its Y size becomes the Z size of the bounds, and their
        // height is 0.
        root.Add(new PvpController
        {
            pvpArea = Bounds.Around(Vector3.Zero, new Vector3(Island.Area.Size.X, 0, Island.Area.Size.Y)),
            playerSpawn = root.Add(new PvpPlayerSpawn
            {
                spawnPointsProvider = spots.Add(new RandomSpawnPoints { spawnPointsContainer = points }),
            }),
        });
        root.Add(new PVPKillsCounter());
        root.Add(new PvpSkillsManager { zombiesToKillForSkillPointSetup = [(4, 5), (8, 8), (12, 12), (16, 18)] });

        // Both areas hang under one inactive parent, which is listed for PVP only, so the story
        // starts without them.
        var safeAreas = root.Child("SafeAreas").Inactive();
        AddSafeArea(safeAreas.Child("Camp").At(Places.Camp.Anchor(AnchorKind.Campfire).Position), SafeRadius);
        AddSafeArea(safeAreas.Child("Hunter").At(Island.Anchor(AnchorKind.Merchant, "Hunter").Position), SafeRadius / 3);
        root.Add(new GameModeDependantObjectEnabler { gameModeObjectsToEnable = new(story: [], pvp: [safeAreas]) });
    }

    /// <summary>
    /// Random enemy spawners are left out even though they can be set up for PVP.
    /// </summary>
    public static void Link(SceneDraft scene) => scene.Find<PvpController>().pvpSetupables =
        [.. scene.FindAll<IPvpSetupable>().Where(setupable => setupable is not RandomEnemySpawner)];

    /// <summary>
    /// Adds a margin of 2 to the area: with a radius of 10, an arrival 11 away is refused and one
    /// 12 away is kept.
    /// </summary>
    private static bool IsAmongEnemies(Anchor arrival) =>
        arrival.Place.Anchors(AnchorKind.Enemies).Any(ground => Vector3.Distance(ground.Position, arrival.Position) < ground.Radius + 2);

    private static void AddSafeArea(SceneObject area, float radius)
    {
        area.OnLayer(LayerType.GameLogic).AddTrigger(radius);
        area.Add(new SafeAreaController { triggerDelegate = area.Add(new LocalPlayerTriggerEvents()) });

        // The rim is worked out in world space, so the area must already be in position, as it is
        // in both calls.
        var centre = area.Transform.Position;
        // Steps of 5 degrees need 73 points, not 72: the last, at 360, falls on the first and
        // closes the ring. Each point is then set just above the ground beneath it, so the line
        // follows the slopes.
        var rim = Enumerable.Range(0, 73).Select(step => centre + Quaternion.FromYaw(step * 5) * Vector3.Forward * radius);
        area.Child("Rim").OnLayer(LayerType.Default).Add(new LineVisual
        {
            Points = [.. rim.Select(point => Island.OnGround(point) + Vector3.Up * 0.15f)],
            Material = ParticleMaterials.Flat,
            Color = new Color(0.4f, 0.85f, 1, 0.8f),
            Width = 0.22f,
            IsLevel = true,
        });
    }
}
