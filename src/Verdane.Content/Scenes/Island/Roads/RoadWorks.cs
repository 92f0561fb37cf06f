/*
 * Grade reshapes the height grid under a road, and Surface then colours the ground, stakes the
 * footprint and adds the road's models to the scenery. Surface reads heights for the origin of
 * each model, so grading has to be finished by then. Lay does the modelling, one RoadSection for
 * each pair of neighbouring points.
 */
namespace Verdane.Content.Scenes;

/// <summary>Cuts roads into the ground and surfaces them.</summary>
internal static class RoadWorks
{
    private const float Embankment = 9;
    private const int PointsPerStretch = 40;

    /// <summary>Levels the ground across a road and evens it out along it.</summary>
    public static void Grade(Ground ground, Road road)
    {
        var course = road.Course;
        // Averages nine points, four to each side. At the end of an open road the end point counts
        // five times, which holds the level close to the ground there.
        var levels = course.Select((_, i) => Enumerable.Range(i - 4, 9).Average(near => ground.HeightAt(course[road.Step(near)])))
            .ToArray();
        var verge = road.Width / 2 + Ground.CellSize;
        var nearest = new Dictionary<int, (float Distance, float Level)>();
        for (var i = 1; i < course.Length; i++)
        {
            foreach (var index in Ground.Within(new Rect(course[i], Vector2.Zero).Grown(verge + Embankment + 3)))
            {
                var share = Ground.ShareAlong(course[i - 1], course[i], Ground.SpotOf(index));
                var distance = Vector2.Distance(Ground.SpotOf(index), Vector2.Lerp(course[i - 1], course[i], share));
                // A grid point can lie near several stretches, above all in a bend, and the
                // closest one sets its level. Heights are written only after this search.
                if (!nearest.TryGetValue(index, out var best) || distance < best.Distance)
                    nearest[index] = (distance, float.Lerp(levels[i - 1], levels[i], share));
            }
        }

        foreach (var (index, (distance, level)) in nearest)
            ground.Heights[index] = float.Lerp(level, ground.Heights[index], Scalar.Smooth(verge, verge + Embankment, distance));
    }

    public static void Surface(IslandPlan plan, Road road)
    {
        var course = road.Course;
        for (var i = 1; i < course.Length; i++)
        {
            var halfWidth = road.Width / 2 + (road.IsPaved ? 0.8f : 0.1f);
            plan.Ground.Wear(course[i - 1], course[i], halfWidth,
                road.IsPaved ? Palette.Gravel.Mix(Palette.Dirt, 0.4f) : Palette.Dirt.Tone(1.05f));
            plan.Footprints.Stake(course[i], road.Width / 2 + 0.7f, road.IsPaved ? Claim.Used | Claim.Kept : Claim.Used);
        }

        for (var first = 0; first < course.Length - 1; first += PointsPerStretch)
        {
            // The lambda needs its own copy of the loop variable, which goes on changing. Moving
            // the model by -origin and posing it at origin leaves it in place, with its vertices
            // near zero.
            var (from, origin) = (first, plan.Ground.PointAt(course[first]));
            var stretch = new Model($"{road.Name} {first}", m => Lay(m, plan.Ground, road, from).At(-origin), Finishes.Paving);
            plan.Scenery.Add(new PlacedProp(stretch, new Pose(origin)));
        }
    }

    /// <summary>Models up to forty points of a road, in world space.</summary>
    public static Piece Lay(MeshBuilder m, Ground ground, Road road, int first = 0)
    {
        for (var i = first; i < Math.Min(first + PointsPerStretch, road.Course.Length - 1); i++)
            new RoadSection(m, ground, road, i).Build();
        return m.All;
    }
}
