/*
 * Turns fixed lists of flat spots into walks for PlayerPathTester. Add makes one inactive child
 * per path, AddPath gives it a tester, and Mark puts each spot on the terrain. The tester's start
 * and finish events drive the shared recording, so the figures cover just the walk.
 */
namespace Verdane.Development;

/// <summary>Walks that are the same on every run, and record what the frames cost on the way.</summary>
internal static class TestPaths
{
    /// <summary>
    /// Height of a mark above the ground found beneath its spot.
    /// </summary>
    private const float Lift = 1;

    /// <summary>Between the things that stand on the ground.</summary>
    private static readonly Vector2[] Round = [new(0, -1), new(7, -1), new(7, -8), new(0, -9), new(-4, -7), new(-3, -2), new(0, -1)];

    /// <summary>Along which nothing stands.</summary>
    private static readonly (string Name, Vector2[] Points)[] Paths =
    [
        ("Round the test ground", [.. Round.Select(point => TestGround.Center.XZ + point)]),
        ("Through the camp", [new(0, -222), new(0, -216), new(0, -195), new(0, -172), new(0, -156)]),
        ("To Millbrook", [.. Roads.Loop.Lane(1.75f).Select(point => point.XZ).Where(spot => spot is { X: > 2 and < 100, Y: < -80 })]),
    ];

    public static TestPathPanelController Add(SceneObject root, PerformanceMetricController recording) =>
        root.Add(new TestPathPanelController
        {
            playerPathTesters = [.. Paths.Select(path => AddPath(root.Child(path.Name).Inactive(), path.Points, recording))],
        });

    private static SceneObject AddPath(SceneObject path, Vector2[] points, PerformanceMetricController recording)
    {
        var walk = path.Add(new PlayerPathTester
        {
            pathPoints = [.. points.Select(spot => Mark(path, spot))],
            ground = CollisionLayers.Scenery,
        });
        // Every path is wired to the same recorder, so two walks at once would share one
        // recording.
        walk.OnStartRun.Wire(recording.StartRecord);
        walk.OnFinish.Wire(recording.FinishRecord);
        return path;
    }

    /// <summary>
    /// Only the flat position comes from the path, while the height is looked up on the island.
    /// </summary>
    private static Transform Mark(SceneObject path, Vector2 spot) =>
        path.Child("Point").At(Island.OnGround(spot.OnGround()) + Vector3.Up * Lift).Transform;
}
