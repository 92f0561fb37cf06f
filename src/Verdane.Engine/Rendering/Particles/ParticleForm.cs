namespace Verdane.Engine.Rendering;

public enum ParticleForm
{
    /// <summary>A square that faces the camera.</summary>
    Facing,

    /// <summary>Drawn out along its motion: sparks, rain.</summary>
    Streak,

    /// <summary>A square that lies level: ripples, shock waves.</summary>
    Level,

    /// <summary>A tumbling copy of <see cref="ParticleStyle.Mesh"/>: debris, casings.</summary>
    Solid,

    /// <summary>A copy of <see cref="ParticleStyle.Mesh"/> that stands along its motion and turns about it: tongues of flame.</summary>
    Upright,
}
