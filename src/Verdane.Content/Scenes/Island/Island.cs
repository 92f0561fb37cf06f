namespace Verdane.Content.Scenes;

/// <summary>
/// The island of Verdane. Every question can be asked at any time and on any thread; the first one plans the island, which
/// <see cref="Prepare"/> does ahead of time. The answers are the same on every machine.
/// </summary>
public static class Island
{
    public const float SeaLevel = 0;

    private const float DeadliestDistance = 420;

    private static readonly Lock Gate = new();
    private static readonly Lazy<WalkMesh> Walkable = new(() => IslandWalkMesh.Load(Plan));
    private static IslandPlan? plan;

    /// <summary>The ground, in X and Z, that the terrain and the map picture cover.</summary>
    public static Rect Area { get; } = new(-Ground.HalfSize, -Ground.HalfSize, Ground.HalfSize * 2, Ground.HalfSize * 2);

    internal static IslandPlan Plan => plan ?? Planned(_ => { });

    /// <summary>The slow part of building, for a scene's <see cref="SceneDefinition.Prepare"/>.</summary>
    public static void Prepare(Action<float> report)
    {
        Planned(share => report(share * 0.4f)).Scenery.BakeMeshes();
        report(0.5f);

        // The baker cannot say how far it has come, so the share creeps towards the end for as long as it runs.
        var baking = Task.Run(() => Walkable.Value);
        for (var share = 0.5f; !baking.Wait(TimeSpan.FromSeconds(0.05)); share = float.Lerp(share, 1, 0.02f))
            report(share);
        report(1);
    }

    /// <summary>Puts land, water, scenery, colliders and the walk mesh under an object at the origin. It has no sun or sky.</summary>
    public static BuiltIsland Build(SceneObject root) => IslandAssembly.Build(root, Plan, Walkable.Value);

    /// <summary>From 0 in the camp to 1 at the far end of the island.</summary>
    public static float DangerAt(Vector3 position) =>
        Scalar.Share(Places.Camp.Radius, DeadliestDistance, Vector2.Distance(position.XZ, Places.Camp.Spot));

    /// <summary>The point of the terrain below or above a position.</summary>
    public static Vector3 OnGround(Vector3 position) => Plan.Ground.PointAt(position.XZ);

    public static IReadOnlyList<Anchor> Anchors(AnchorKind kind) => [.. Plan.Anchors.Where(anchor => anchor.Kind == kind)];

    /// <summary>The anchor of that name, in whichever place it is: <c>Island.Anchor(AnchorKind.Person, "Riley")</c>.</summary>
    public static Anchor Anchor(AnchorKind kind, string name) =>
        Anchors(kind).FirstOrDefault(anchor => anchor.Name == name) ?? throw new KeyNotFoundException($"No anchor is {kind} {name}.");

    /// <summary>Everywhere that a model stands as scenery, such as the dustbins that flies should buzz around.</summary>
    public static IReadOnlyList<Pose> PosesOf(Model model) =>
        [.. Plan.Scenery.Props.Where(prop => prop.Model == model).Select(prop => prop.Pose)];

    /// <summary>Whether the ground is dry and gentle here, with nothing solid within <paramref name="clearance"/> metres.</summary>
    public static bool IsClear(Vector3 position, float clearance = 0.8f) =>
        Plan.Ground.IsWalkable(position.XZ) && !Plan.Footprints.Touches(position.XZ, clearance, Claim.Solid);

    /// <summary>Whether something that can be walked through hides the ground within <paramref name="clearance"/> metres.</summary>
    public static bool IsCovered(Vector3 position, float clearance) => Plan.Footprints.Touches(position.XZ, clearance, Claim.Covered);

    /// <summary>Notes that the game has stood something of its own here.</summary>
    public static void Cover(Vector3 position, float radius) => Plan.Footprints.Stake(position.XZ, radius, Claim.Covered);

    /// <summary>
    /// Up to <paramref name="count"/> clear spots out of doors, spread over a circle and away from anchors and paved roads.
    /// Callers that share a circle get different spots by passing different seeds.
    /// </summary>
    public static IReadOnlyList<Vector3> ClearSpots(Vector3 center, float radius, int count, int seed = 0)
    {
        var spots = new List<Vector3>();
        var random = new RandomStream(seed);
        for (var attempt = 0; attempt < count * 60 && spots.Count < count; attempt++)
        {
            var spot = OnGround(center + random.InCircle().OnGround() * radius);
            var isTaken = Plan.Footprints.Touches(spot.XZ, 0.5f, Claim.Kept) || spots.Any(other => Vector3.Distance(other, spot) < 1.6f);
            if (!isTaken && IsClear(spot))
                spots.Add(spot);
        }

        return spots;
    }

    private static IslandPlan Planned(Action<float> report)
    {
        lock (Gate)
            return plan ??= IslandPlan.Draw(report);
    }
}
