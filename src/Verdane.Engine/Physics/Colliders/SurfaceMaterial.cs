namespace Verdane.Engine.Physics;

/// <summary>How a collider's surface grips and bounces. Shared between colliders, and compared by reference.</summary>
public sealed class SurfaceMaterial
{
    public static readonly SurfaceMaterial Default = new();

    public static readonly SurfaceMaterial Frictionless = new() { Friction = 0, FrictionMix = SurfaceMix.Least };

    public float Friction { get; init; } = 0.6f;

    /// <summary>The share of its approach speed that a body leaves with, from 0 to 1.</summary>
    public float Bounce { get; init; }

    public SurfaceMix FrictionMix { get; init; }

    public SurfaceMix BounceMix { get; init; }

    internal float FrictionAgainst(SurfaceMaterial other) => Mix(Friction, FrictionMix, other.Friction, other.FrictionMix);

    internal float BounceAgainst(SurfaceMaterial other) => Mix(Bounce, BounceMix, other.Bounce, other.BounceMix);

    private static float Mix(float a, SurfaceMix ruleA, float b, SurfaceMix ruleB) => (ruleA > ruleB ? ruleA : ruleB) switch
    {
        SurfaceMix.Least => MathF.Min(a, b),
        SurfaceMix.Product => a * b,
        SurfaceMix.Greatest => MathF.Max(a, b),
        _ => (a + b) / 2,
    };
}
