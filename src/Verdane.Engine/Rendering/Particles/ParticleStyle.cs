namespace Verdane.Engine.Rendering;

/// <summary>How particles are born, move and look. Emitters share a style; a variant is a <c>with</c> expression.</summary>
public sealed record ParticleStyle
{
    public Material Material { get; init; } = ParticleMaterials.Smoke;

    public ParticleForm Form { get; init; }

    /// <summary>For the solid and the upright form, about one unit across.</summary>
    public Mesh? Mesh { get; init; }

    /// <summary>For streaks, the seconds of motion that one covers.</summary>
    public float StreakTime { get; init; } = 0.04f;

    /// <summary>The most degrees that the width of a streak may take up in the view, for those that pass close by the eye.</summary>
    public float WidestSight { get; init; } = 180;

    /// <summary>Particles a second while playing.</summary>
    public float Rate { get; init; }

    /// <summary>Particles at once when play begins.</summary>
    public int Burst { get; init; }

    /// <summary>Seconds of steady emission; infinite for an effect that runs until stopped.</summary>
    public float Duration { get; init; }

    public int Capacity { get; init; } = 256;

    public Spread Life { get; init; } = 1;

    public Spread Speed { get; init; } = 1;

    public Spread Size { get; init; } = 0.2f;

    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; init; }

    /// <summary>The middle of the cone that particles leave in, in the emitter's space.</summary>
    public Vector3 Direction { get; init; } = Vector3.UnitY;

    /// <summary>Half the cone's angle in degrees; 180 is every way.</summary>
    public float Cone { get; init; } = 20;

    /// <summary>The half-sizes of the ellipsoid that particles are born in.</summary>
    public Vector3 Area { get; init; }

    /// <summary>Downward, in metres a second squared; negative rises.</summary>
    public float Gravity { get; init; }

    /// <summary>The share of its speed that a particle loses in a second, compounded.</summary>
    public float Drag { get; init; }

    /// <summary>How fast a breeze carries it along, in metres a second.</summary>
    public float Drift { get; init; }

    /// <summary>Particles bounce and settle this far below their birthplace.</summary>
    public float FloorBelow { get; init; } = float.PositiveInfinity;

    /// <summary>Particles move with the emitter, rather than stay behind in the world.</summary>
    public bool FollowsEmitter { get; init; }

    /// <summary>Particles end where they enter a <see cref="Shelter"/>. For those that do not follow the emitter.</summary>
    public bool StaysOutdoors { get; init; }

    /// <summary>Each particle draws one colour from it.</summary>
    public Gradient Colors { get; init; } = new();

    /// <summary>Multiplies the colour from birth (0) to death (1).</summary>
    public Gradient ColorOverLife { get; init; } = new((0.5f, Color.White), (1, Color.White.WithAlpha(0)));

    public Curve SizeOverLife { get; init; } = Curve.Constant(1);
}
