/*
 * Pairs a position with a rotation, compared by value.
 */
namespace Verdane.Game.Foundation;

public record struct PositionWithRotation(Vector3 Position, Quaternion Rotation);
