/*
 * Builds a raider camp: a spawner, a fire and a ring of points where raiders act something out.
 * The three public methods differ in spawner, raider or list of actions, and all go through Camp,
 * which calls Point for each action. The number of actions also caps the camp, so one list governs
 * both the places to stand and the raiders.
 */
namespace Verdane.Content.Scenes;

/// <summary>Raiders round a fire, each with something to do.</summary>
internal static class RaiderCamps
{
    private const float CircleRadius = 1.9f;

    private static readonly POIActions[][] Companies =
    [
        [POIActions.Sitting, POIActions.Drinking, POIActions.Arguing, POIActions.Standing],
        [POIActions.Sitting, POIActions.Dancing, POIActions.Yawning, POIActions.Texting],
    ];

    /// <summary>
    /// The company wraps round, so camps take turns: 0 and 2 get the first list, 1 and 3 the
    /// second. It must not be negative.
    /// </summary>
    public static RandomEnemySpawner Add(SceneObject parent, Anchor anchor, int company) =>
        Camp(parent, anchor, new RandomEnemySpawnerWithPOI(), EnemyTemplates.Raider, Companies[company % Companies.Length]);

    public static RandomEnemySpawner AddLookout(SceneObject parent, Anchor anchor) =>
        Camp(parent, anchor, new RandomEnemySpawnerWithPOI(), EnemyTemplates.Lookout, POIActions.Sitting);

    public static RandomEnemySpawner AddChief(SceneObject parent, Anchor anchor)
    {
        // The spawner and BossAbsence have to share this one variant, as both refer to the chief
        // by it.
        var chief = BossLairs.Variant("RaiderChief");
        var camp = Camp(parent, anchor, new BossRandomSpawner { Boss = chief }, EnemyTemplates.Raider, POIActions.Drinking);
        camp.Object.Add(new BossAbsence { area = camp, boss = chief });
        return camp;
    }

    private static RandomEnemySpawner Camp(
        SceneObject parent, Anchor anchor, RandomEnemySpawnerWithPOI area, Template raider, params POIActions[] actions)
    {
        // The cap allows one raider for each action: four for a company, one for the lookout's or
        // the chief's camp.
        var root = EnemyAreas.Add(parent, anchor, area, (raider, 1)).Capped(actions.Length).Object;
        var fire = root.Child("Fire");
        fire.Add(CampProps.Campfire);
        FireEffects.Campfire(fire.Child("Flames").At(0, 0.15f, 0));
        area.groupAggroCall = true;

        // A camp that has been cleared stays so while the player is looting it.
        area.minDistanceFromPlayer = 24;
        // Bearings start at 20 degrees and split the circle evenly: four actions give 20, 110, 200
        // and 290, a single one just 20.
        area.enemyPOIs =
        [
            root.Add(new EnemyPoiGroup
            {
                AvailableCharacters = [raider.Get<Enemy>()],
                pois = [.. actions.Select((action, index) => Point(fire, action, 20 + 360f * index / actions.Length))],
            }),
        ];
        return area;
    }

    private static PointOfInterestController Point(SceneObject fire, POIActions action, float bearing)
    {
        // The point lies CircleRadius out from the fire along the bearing and is then set on the
        // ground; the extra 180 in its pose makes it face the fire. At bearing 20 the raider looks
        // towards 200.
        var position = Island.OnGround(fire.Transform.Position + Quaternion.FromYaw(bearing) * Vector3.Forward * CircleRadius);
        var point = SpawnZones.Mark(fire, action.ToString(), new Pose(position, bearing + 180));
        if (action == POIActions.Sitting)
            point.Child("Seat").At(0, 0, -0.12f).Add(CampProps.LogSeat);

        point.OnLayer(LayerType.GameLogic).Add(new SphereCollider { Radius = 0.4f, Center = Vector3.Up * 0.5f, IsTrigger = true });

        // A trigger without a body would take a raider who has not moved yet for scenery.
        point.Add(new Body { IsKinematic = true });
        return point.Add(new PointOfInterestController
        {
            action = new EnemyAction(action),
            directionWhilePerformingAction = fire.Transform,
        });
    }
}
