namespace Verdane.Engine.Rendering;

/// <summary>What a quality level means in numbers.</summary>
public sealed record QualityProfile
{
    private static readonly QualityProfile[] Profiles =
    [
        new()
        {
            Level = QualityLevel.Low, ShadowMapSize = 1024, ShadowDistance = 40, PointLights = 4, GrassDistance = 30, GrassShare = 0.4f,
            DetailScale = 0.75f, PoolsLamps = true, FineFigures = 20,
        },
        new()
        {
            Level = QualityLevel.Medium, ShadowMapSize = 1536, ShadowDistance = 55, PointLights = 8, GrassDistance = 38, GrassShare = 0.7f,
            DetailScale = 1, PoolsLamps = true, FineFigures = 36,
        },
        new()
        {
            Level = QualityLevel.High, ShadowMapSize = 2048, ShadowDistance = 80, PointLights = 16, GrassDistance = 50, GrassShare = 1,
            DetailScale = 1.4f, GroundCastsShadows = true,
        },
    ];

    public QualityLevel Level { get; init; }

    public int ShadowMapSize { get; init; }

    public float ShadowDistance { get; init; }

    public bool GroundCastsShadows { get; init; }

    public int PointLights { get; init; }

    /// <summary>Whether a camera with a focus draws lamps as pools on the ground, and so is not held to that number.</summary>
    public bool PoolsLamps { get; init; }

    /// <summary>How many skinned meshes around the focus keep their details.</summary>
    public int FineFigures { get; init; } = int.MaxValue;

    public float GrassDistance { get; init; }

    public float GrassShare { get; init; }

    /// <summary>Stretches every draw distance and detail level.</summary>
    public float DetailScale { get; init; }

    public static QualityProfile Of(QualityLevel level) => Profiles[Math.Clamp((int)level, 0, Profiles.Length - 1)];
}
