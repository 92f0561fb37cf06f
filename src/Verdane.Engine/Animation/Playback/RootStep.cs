namespace Verdane.Engine.Animation;

/// <summary>One frame of root motion.</summary>
/// <param name="Offset">In world space.</param>
/// <param name="Turn">About the object's own up axis.</param>
/// <param name="Seconds">The frame's length.</param>
public readonly record struct RootStep(Vector3 Offset, Quaternion Turn, float Seconds)
{
    public Vector3 Velocity => Seconds > 0 ? Offset / Seconds : Vector3.Zero;
}
