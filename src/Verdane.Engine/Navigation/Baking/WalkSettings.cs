namespace Verdane.Engine.Navigation;

/// <summary>Who is to walk on a mesh, and how finely it is baked. Lengths are in metres.</summary>
public sealed record WalkSettings
{
    /// <summary>The mesh keeps this far from walls and drops.</summary>
    public float Radius { get; init; } = 0.3f;

    public float Headroom { get; init; } = 1.8f;

    public float StepHeight { get; init; } = 0.4f;

    public float SlopeDegrees { get; init; } = 46;

    /// <summary>Ground lower than this, such as the sea bed, is left out.</summary>
    public float LowestGround { get; init; } = float.NegativeInfinity;

    /// <summary>Islands with fewer square metres, such as table tops, are left out.</summary>
    public float SmallestIsland { get; init; } = 3;

    /// <summary>A gap needs to be about twice the radius plus four of these wide.</summary>
    public float CellSize { get; init; } = 0.15f;

    internal int RadiusInCells => (int)MathF.Ceiling(Radius / CellSize - 1e-3f);
}
