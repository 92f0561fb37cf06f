namespace Verdane.Engine.Rendering;

/// <summary>Light from one place, all around or in a cone. It casts no shadows; the lights nearest the action are the ones drawn.</summary>
public sealed class PointLight : Light
{
    /// <summary>The distance at which it has faded to nothing.</summary>
    public float Range { get; set; } = 8;

    /// <summary>The full angle of the beam around the object's forward direction, in degrees; 360 shines all around.</summary>
    public float ConeAngle { get; set; } = 360;
}
