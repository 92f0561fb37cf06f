namespace Verdane.Engine.Rendering;

/// <summary>The lights that matter most to one view.</summary>
public sealed class ViewLights
{
    private const int MostPools = 16;

    private readonly List<(PointLight Light, float Distance)> candidates = [];
    private readonly List<(PointLight Light, float Strength)> points = [];

    public SunLight? Sun { get; private set; }

    public FillLight? Fill { get; private set; }

    /// <summary>A light's strength falls to zero just before a nearer one takes its place, so that none goes out with a jump.</summary>
    public IReadOnlyList<(PointLight Light, float Strength)> Points => points;

    /// <summary>Seen from above, lamps may be drawn as pools of light on the ground, which cost the same however many they are.</summary>
    public bool ArePooled { get; private set; }

    /// <summary>Where a light shines from. The height of a pooled one is measured from the ground under it.</summary>
    public Vector3 PlaceOf(PointLight light, CameraView view)
    {
        var place = light.Transform.Position;
        return ArePooled ? place with { Y = Scalar.Clamp(HeightOf(place, light.Range / 2, view), 0.5f, light.Range / 2 + 0.5f) } : place;
    }

    internal void Choose(CameraView view, in Frustum frustum)
    {
        (Sun, Fill) = (null, null);
        ArePooled = view.Quality.PoolsLamps && view.Focus is not null;
        candidates.Clear();
        var action = view.Focus ?? view.Position;
        foreach (var light in RenderWorld.Current.Lights)
        {
            if (!view.Camera.Layers.Contains(light.Object.Layer))
                continue;

            if (light is SunLight sun)
            {
                Sun = Brighter(Sun, sun, view);
            }
            else if (light is FillLight fill)
            {
                Fill = Brighter(Fill, fill, view);
            }
            else if (light is PointLight { Intensity: > 0 } point
                && frustum.Touches(Bounds.Around(point.Transform.Position, new Vector3(point.Range * 2))))
            {
                candidates.Add((point, Vector3.Distance(point.Transform.Position, action) - point.Range / 2));
            }
        }

        candidates.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        var limit = ArePooled ? MostPools : view.Quality.PointLights;
        var firstDropped = candidates.Count > limit ? candidates[limit].Distance : float.PositiveInfinity;
        points.Clear();
        for (var i = 0; i < Math.Min(limit, candidates.Count); i++)
            points.Add((candidates[i].Light, MathF.Min(1, (firstDropped - candidates[i].Distance) / 2)));
    }

    /// <summary>A light that is too far above the terrain, or under it, is taken to hang over the floor that the focus is on.</summary>
    private static float HeightOf(Vector3 place, float greatest, CameraView view)
    {
        foreach (var terrain in RenderWorld.Current.Terrains)
        {
            if (place.Y - terrain.HeightAt(place) is > 0 and var height && height < greatest)
                return height;
        }

        return place.Y - view.Camera.Focus!.Position.Y;
    }

    private static T? Brighter<T>(T? chosen, T light, CameraView view)
        where T : Light =>
        view.Atmosphere.Sunlight > 0 && (chosen is null || light.Intensity > chosen.Intensity) ? light : chosen;
}
