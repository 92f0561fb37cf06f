namespace Verdane.Game.Combat;

/// <summary>Draws a path on the ground, with a pulse of transparency running along it.</summary>
public sealed class PulsLine : Component, ILineEffect
{
    internal float distanceAboveGround = 0.1f;
    internal float minSegmentLength = 1;
    internal float pulsSpeed = 0.1f;
    [Wired] internal Curve pulsCurve;
    [Wired] internal LineVisual line;

    /// <summary>Keeps the texture where it is in the world while the path's start moves.</summary>
    internal bool staticTexturePosition;

    /// <summary>Spares the start of the line from the pulse.</summary>
    internal bool staticFirstkey;

    /// <summary>Lets the line run out into nothing, and keeps it out of fights.</summary>
    internal bool isDiscreet;

    private const float SecondsToStepBack = 0.5f;

    private Vector3 startPosition;
    private float presence = 1;
    private float pulseTime;

    public void RunEffect(Vector3[] points, Transform? target)
    {
        points = [.. Simplify(points)];
        line.Enabled = points.Length >= 2;
        startPosition = line.Enabled ? points[0] : Vector3.Zero;
        UpdatePoints(points);
    }

    public void UpdatePoints(Vector3[] points)
    {
        if (staticTexturePosition && points.Length >= 2)
            line.Material.TextureOffset = new Vector2(Vector3.Dot(points[0] - startPosition, (points[1] - startPosition).Normalized), 0);

        line.Points.Clear();
        foreach (var point in points)
            line.Points.Add(point + Vector3.Up * distanceAboveGround);
    }

    public void ForceUpdateEffect() { }

    protected override void OnFrame()
    {
        if (!line.Enabled)
            return;
        if (isDiscreet)
            presence = Scalar.Approach(presence, CloseQuarters.IsThreatened ? 0 : 1, Time.Delta / SecondsToStepBack);
        pulseTime = Scalar.Wrap(pulseTime + Time.Delta * pulsSpeed, 1);
        if (!staticFirstkey)
            line.StartColor = line.StartColor.WithAlpha(AlphaAt(0));
        line.EndColor = line.EndColor.WithAlpha(isDiscreet ? 0 : AlphaAt(1));
    }

    protected override void OnDisable() => line.Material.TextureOffset = Vector2.Zero;

    private float AlphaAt(float place) => presence * Scalar.Clamp01(pulsCurve.Evaluate(pulseTime + place) % 1);

    /// <summary>Drops the corners that stray less than the tolerance from a straight way.</summary>
    private List<Vector3> Simplify(ReadOnlySpan<Vector3> points)
    {
        if (points.Length <= 2)
            return [.. points];

        var (corner, farthest) = (0, minSegmentLength);
        for (var i = 1; i < points.Length - 1; i++)
        {
            var distance = VectorFunctions.DistanceFromPointToLine(points[i], points[0], points[^1]);
            if (distance > farthest)
                (corner, farthest) = (i, distance);
        }

        return corner == 0 ? [points[0], points[^1]] : [.. Simplify(points[..(corner + 1)]), .. Simplify(points[corner..]).Skip(1)];
    }
}
