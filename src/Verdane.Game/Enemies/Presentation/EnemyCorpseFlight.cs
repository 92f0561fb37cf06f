/*
 * Turns the force of the killing hit into a starting velocity and moves the model by it frame by
 * frame. The death event calls Throw, which starts Fly only for a hit with a direction and enough
 * force. Fly applies gravity, stops at walls and brakes on the ground until nothing is left of the
 * velocity, or gives way once the animator is disabled.
 */
namespace Verdane.Game.Enemies;

/// <summary>Lets a killing blow as hard as a blast's throw the body, which slides to rest where nothing stops it sooner.</summary>
public sealed class EnemyCorpseFlight : Component
{
    private const float Mass = 80;
    private const float SlowestThrow = 3;
    private const float FastestThrow = 9;
    private const float Lift = 0.35f;
    private const float Friction = 14;
    private const float ChestHeight = 0.8f;
    private const float DeepestDrop = 80;

    [Wired] internal EnemyStats enemyStats;
    [Wired] internal MotionPlayer animator;
    internal LayerMask groundLayers;

    protected override void OnCreate() => enemyStats.OnDeath += Throw;

    private void Throw(DamageInfo hit)
    {
        if (!IsLive || hit.direction is not { } direction)
            return;

        // A force of 400 gives 400 / 80 = 5, a throw. 240 gives exactly 3, which is not above
        // SlowestThrow, and from 720 on the speed stays at 9.
        var speed = MathF.Min(FastestThrow, hit.forceValue / Mass);
        if (speed > SlowestThrow)
            StartRoutine(Fly(direction.Flat.Normalized * speed + Vector3.Up * speed * Lift));
    }

    private IEnumerator<Wait> Fly(Vector3 velocity)
    {
        var model = animator.Transform;
        yield return Wait.Frame;

        // A ragdoll flies by itself.
        while (animator.Enabled && velocity != Vector3.Zero)
        {
            var chest = model.Position + Vector3.Up * ChestHeight;
            // Looks two frames ahead. A wall takes only the horizontal part, so that the body
            // still falls.
            if (Probe.CastLine(chest, chest + velocity.Flat * 2 * Time.Delta, out _, groundLayers, triggers: false))
                velocity = Vector3.Up * velocity.Y;

            velocity += PhysicsWorld.Gravity * Time.Delta;
            var next = model.Position + velocity * Time.Delta;
            if (!Probe.CastRay(next + Vector3.Up * ChestHeight, Vector3.Down, out var ground, DeepestDrop, groundLayers, triggers: false))
                yield break;

            if (next.Y <= ground.Point.Y)
            {
                next.Y = ground.Point.Y;
                // Flattening drops the fall speed. Friction takes 14 a second, so a slide at 7
                // lasts half a second, and reaching zero ends the loop.
                velocity = Vector3.Approach(velocity.Flat, Vector3.Zero, Friction * Time.Delta);
            }

            model.Position = next;
            yield return Wait.Frame;
        }
    }
}
