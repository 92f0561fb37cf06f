namespace Verdane.Engine.Physics;

/// <summary>
/// How a collider's surface grips and bounces. Of two that touch, the smoother decides the grip, and the livelier the bounce. Shared between
/// colliders, and compared by reference.
/// </summary>
public sealed class SurfaceMaterial
{
    public static readonly SurfaceMaterial Default = new();

    public static readonly SurfaceMaterial Frictionless = new() { Friction = 0 };

    public float Friction { get; init; } = 0.6f;

    /// <summary>The share of its approach speed that a body leaves with, from 0 to 1.</summary>
    public float Bounce { get; init; }

    internal float FrictionAgainst(SurfaceMaterial other) => MathF.Min(Friction, other.Friction);

    internal float BounceAgainst(SurfaceMaterial other) => MathF.Max(Bounce, other.Bounce);
}
