/*
 * Selects which thresholds PLMCollisionEvents tests: impulse, velocity, or both, where either
 * suffices.
 */
namespace Verdane.Game.Pellam;

public enum CollisionEventType
{
    Impulse = 0,
    Velocity = 1,
    ImpulseOrVelocity = 2,
}
