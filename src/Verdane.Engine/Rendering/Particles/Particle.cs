/*
 * State that ParticleEmitter moves in place; Position, Velocity and FloorHeight are in the
 * emitter's space when the style follows it.
 */
namespace Verdane.Engine.Rendering;

/// <summary>One living particle of an emitter.</summary>
internal struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public Vector3 SpinAxis;
    public Color Color;
    public float Angle;
    public float Spin;
    public float Size;
    public float Age;
    public float Life;
    public float FloorHeight;
}
