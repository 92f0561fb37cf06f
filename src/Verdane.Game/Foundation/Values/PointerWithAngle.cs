/*
 * Pairs a transform with an angle, both replaceable after construction.
 */
namespace Verdane.Game.Foundation;

public sealed class PointerWithAngle(Transform pointer, float angle)
{
    public Transform Pointer { get; set; } = pointer;

    public float Angle { get; set; } = angle;
}
