namespace Verdane.Engine.Rendering;

/// <summary>
/// Parallel light along its object's forward direction. The brightest that a camera sees is its sun (or moon): it casts shadows and shows
/// in the sky, unless its intensity is zero.
/// </summary>
public sealed class SunLight : Light
{
    /// <summary>
    /// Degrees above the horizon from which it shines at the least, though it stands lower. One on the horizon would leave the ground dark.
    /// </summary>
    public float LowestShine { get; set; } = -90;

    /// <summary>The way in which its light falls.</summary>
    public Vector3 Direction
    {
        get
        {
            var forward = Transform.Forward;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(LowestShine));
            return -forward.Y >= sin ? forward : forward.Flat.Normalized * cos + Vector3.Down * sin;
        }
    }
}
