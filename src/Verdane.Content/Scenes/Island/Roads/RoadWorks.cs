using Verdane.Content.Models;

namespace Verdane.Content.Scenes;

/// <summary>Cuts roads into the ground and surfaces them.</summary>
internal static class RoadWorks
{
    private const float Embankment = 9;
    private const int PointsPerStretch = 8;
    private const float Lift = 0.04f;

    /// <summary>Levels the ground across a road and evens it out along it.</summary>
    public static void Grade(Ground ground, Road road)
    {
        var course = road.Course;
        var levels = course.Select((_, i) => Enumerable.Range(i - 4, 9).Average(near => ground.HeightAt(course[road.Step(near)]))).ToArray();
        var verge = road.Width / 2 + Ground.CellSize;
        var nearest = new Dictionary<int, (float Distance, float Level)>();
        for (var i = 1; i < course.Length; i++)
        {
            foreach (var index in Ground.Within(new Rect(course[i], Vector2.Zero).Grown(verge + Embankment + 3)))
            {
                var share = Ground.ShareAlong(course[i - 1], course[i], Ground.SpotOf(index));
                var distance = Vector2.Distance(Ground.SpotOf(index), Vector2.Lerp(course[i - 1], course[i], share));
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
            var halfWidth = road.Width / 2 + (road.IsPaved ? 0.8f : -0.3f);
            plan.Ground.Wear(course[i - 1], course[i], halfWidth, road.IsPaved ? Palette.Gravel.Mix(Palette.Dirt, 0.4f) : Palette.Dirt.Tone(1.1f));
            plan.Footprints.Stake(course[i], road.Width / 2 + 0.7f, road.IsPaved ? Claim.Used | Claim.Kept : Claim.Used);
        }

        for (var first = 0; road.IsPaved && first < course.Length - 1; first += PointsPerStretch)
        {
            var (from, origin) = (first, plan.Ground.PointAt(course[first]));
            var stretch = new Model($"{road.Name} {first}", m => m.Group(() => Pave(m, plan.Ground, road, from)).At(-origin), Finishes.Paving);
            plan.Scenery.Add(new Placement(stretch, new Pose(origin)));
        }
    }

    private static void Pave(MeshBuilder m, Ground ground, Road road, int first)
    {
        // The loop lies on top where a side road joins it.
        var lift = road.IsLoop ? Lift : Lift / 2;
        var half = road.Width / 2;
        for (var i = first; i < Math.Min(first + PointsPerStretch, road.Course.Length - 1); i++)
        {
            Vector3 At(float along, float across, int layer) =>
                ground.PointAt(Vector2.Lerp(road.Beside(i, across), road.Beside(i + 1, across), along)) + Vector3.Up * (lift + layer * 0.007f);

            Piece Strip(Color color, float left, float right, float from, float to, int layer) =>
                m.Face(color, At(from, left, layer), At(to, left, layer), At(to, right, layer), At(from, right, layer));

            for (var lane = 0; lane < 4; lane++)
                Strip(Palette.Asphalt.Tone(1.15f), half * (lane / 2f - 1), half * (lane / 2f - 0.5f), 0, 1, 0).Mottle(0.025f);
            if (road.IsLoop && m.Chance(0.9f))
                Strip(Palette.Yellow.Mix(Palette.Asphalt, m.Range(0.1f, 0.45f)), -0.08f, 0.08f, 0.2f, 0.75f, 2);
            foreach (var edge in (ReadOnlySpan<float>)[0.35f - half, half - 0.35f])
                Strip(Palette.White.Mix(Palette.Asphalt, m.Range(0.3f, 0.75f)), edge - 0.06f, edge + 0.06f, 0, 1, 2);

            var (across, along) = (m.Spread(half - 1.4f), m.Range(0, 0.4f));
            if (m.Chance(0.15f))
                Strip(Palette.Asphalt.Tone(0.95f), across - 0.6f, across + 0.6f, along, along + 0.55f, 1);
            for (var crack = m.Chance(0.4f) ? 0 : 4; crack < 4; crack++)
            {
                var next = across + m.Spread(0.35f);
                m.Face(Palette.Gunmetal, At(along, across, 1), At(along + 0.15f, next, 1), At(along + 0.15f, next + 0.05f, 1), At(along, across + 0.05f, 1));
                (across, along) = (next, along + 0.15f);
            }
        }
    }
}
