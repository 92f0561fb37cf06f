namespace Verdane.Content.Scenes;

/// <summary>The island's navigation mesh. It is baked from the plan rather than from colliders, so a worker thread can do it.</summary>
internal static class IslandWalkMesh
{
    private const float DeepestWade = 1.3f;

    private static readonly int[] CellTriangles = [0, 1, 2, 0, 2, 3];

    /// <summary>Boxes, half sunk in the ground, around the solid things that the game puts on anchors for good.</summary>
    private static readonly Dictionary<AnchorKind, Vector3> Fixtures = new()
    {
        [AnchorKind.Stash] = new(1.6f, 2, 0.9f),
        [AnchorKind.Campfire] = new(1, 2, 1),
        [AnchorKind.Safe] = new(0.8f, 2, 0.8f),
        [AnchorKind.WaterBarrel] = new(0.8f, 2, 0.8f),
    };

    /// <summary>Reads it from the cache, or bakes it. Doors are left out: they open.</summary>
    public static WalkMesh Load(IslandPlan plan)
    {
        var geometry = new WalkGeometry();
        AddTerrain(geometry, plan.Ground);

        var cube = new MeshBuilder().Box(1, 1, 1, Color.White).Builder.ToMesh("Cube");
        void AddBox(Pose pose, Vector3 size) =>
            geometry.Add([.. cube.Positions.Select(corner => pose * (corner * size))], cube.Indices, isConvexSolid: true);

        foreach (var solid in plan.Scenery.MarksNamed(Mark.Solid).Concat(plan.Scenery.MarksNamed(PropMarks.Floor)))
            AddBox(new Pose(solid.Position, solid.Rotation), solid.Size);
        foreach (var anchor in plan.Anchors.Where(anchor => Fixtures.ContainsKey(anchor.Kind)))
            AddBox(anchor.Pose, Fixtures[anchor.Kind]);

        return WalkMeshCache.GetOrBake("island-walk", geometry, new WalkSettings { LowestGround = Island.SeaLevel - 0.8f });
    }

    private static void AddTerrain(WalkGeometry geometry, Ground ground)
    {
        Vector3 Point(int index) => Ground.SpotOf(index).OnGround(ground.Heights[index]);

        for (var index = 0; index < ground.Heights.Length; index++)
        {
            if (ground.Heights[index] > Island.SeaLevel - DeepestWade)
            {
                geometry.Add([Point(index), Point(index + Ground.Points), Point(index + Ground.Points + 1), Point(index + 1)],
                    CellTriangles);
            }
        }
    }
}
