/*
 * Gives the scene its PlayerSpawnController, with a point in the camp, a point on the shore and a
 * spawner for PVP, all spawning the front end's player template. Add must run before Regular,
 * which looks the controller up in the scene.
 */
namespace Verdane.Content.Scenes;

/// <summary>Where players appear: castaways on the shore, everyone else in the camp.</summary>
internal static class PlayerSpawns
{
    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("PlayerSpawns");
        var player = scene.FrontEnd.PlayerTemplate;
        root.Add(new PlayerSpawnController
        {
            regularSpawn = Point(root.Child("Camp").At(Places.Camp.Arrival.Pose), player),
            tutorialSpawn = Point(root.Child("Shore").At(Places.Shore.Arrival.Pose), player),
            pvpSpawn = root.Add(new PvpPlayerSpawner { objectToSpawn = player, minDistanceToOtherPlayer = 50 }),
            FinishTutoraialAreaState = TutorialProgressionState.EquipPistol,
        });
    }

    /// <summary>
    /// The cast holds because Add fills regularSpawn from Point; putting another kind of spawner
    /// there would make it throw.
    /// </summary>
    public static SpawnPoint Regular(SceneDraft scene) => (SpawnPoint)scene.Find<PlayerSpawnController>().regularSpawn;

    private static SpawnPoint Point(SceneObject root, Template player) => root.Add(new SpawnPoint
    {
        spawnType = SpawnPoint.InstantiateType.Network,
        objectToSpawn = player,
        layerMask = CollisionLayers.Scenery,
        radius = 0.8f,
        alignToGround = true,
    });
}
