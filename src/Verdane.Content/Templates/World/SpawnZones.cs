/*
 * Builds the child objects spawners rely on: spheres that notice players, and marks at given poses
 * to spawn at.
 */
namespace Verdane.Content.Templates;

/// <summary>The volumes and points that spawners are made of.</summary>
internal static class SpawnZones
{
    /// <summary>
    /// With two volumes, the distance for leaving can differ from the one for coming. The radii are
    /// not compared here.
    /// </summary>
    public static PlayersDetector Detector(SceneObject root, float enterRadius, float exitRadius) => root.Add(new PlayersDetector
    {
        playerEnterTrigger = Volume(root, "Enter", enterRadius),
        playerExitTrigger = Volume(root, "Exit", exitRadius),
    });

    /// <summary>A child that stands at a place in the world, wherever its parent is.</summary>
    public static SceneObject Mark(SceneObject parent, string name, Pose pose)
    {
        var mark = parent.Child(name);
        // Set once the child has its parent, so that the pose holds in the world.
        mark.Transform.Pose = pose;
        return mark;
    }

    public static RandomSpawnPoints Provider(SceneObject root, IEnumerable<Pose> poses) => root.Add(new RandomSpawnPoints
    {
        spawnPointsContainer = root.Add(new TransformSpawnPointsContainer
        {
            spawnPointTransforms = [.. poses.Select(pose => Mark(root, "Point", pose).Transform)],
        }),
    });

    /// <summary>
    /// Each volume is a child of its own, so its layer leaves the root's alone.
    /// </summary>
    private static TriggerEvents Volume(SceneObject root, string name, float radius)
    {
        var volume = root.Child(name).OnLayer(LayerType.CollideOnlyWithPlayer);
        volume.AddTrigger(radius);
        return volume.Add(new TriggerEvents());
    }
}
