namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Strings of coloured bulbs over the practice yard. Their lamps come on with all others of the island.</summary>
internal static class YardLights
{
    private const float Sag = 0.04f;
    private const float BulbDistance = 0.7f;

    private static readonly Color[] Bulbs = [Palette.Lamplight, Palette.Fire, Palette.Lamplight, Palette.Electric];

    /// <summary>Hangs a string from the top of one post to that of another.</summary>
    public static void Hang(IslandPlan plan, Vector3 from, Vector3 to) => plan.Scenery.Add(new PlacedProp(StringOf(to - from), new Pose(from)));

    private static Model StringOf(Vector3 way) => new("Yard lights", m =>
    {
        var length = way.Length();
        m.Tube([.. Enumerable.Range(0, 9).Select(point => (PointAt(point / 8f), 0.012f))], Palette.Gunmetal, 3);
        for (var bulb = 1; bulb * BulbDistance < length; bulb++)
            m.Blob(0.06f, Bulbs[bulb % Bulbs.Length], 0).Glow().At(PointAt(bulb * BulbDistance / length) + Vector3.Down * 0.06f);
        m.Mark(PropMarks.Lamp).At(PointAt(0.5f) + Vector3.Down * 0.3f);

        Vector3 PointAt(float share) => way * share + Vector3.Down * (Sag * length * 4 * share * (1 - share));
    });
}
