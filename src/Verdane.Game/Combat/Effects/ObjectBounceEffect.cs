/*
 * Pushes a target that has a Body with a blast from a slightly random point, then with a plain
 * upward impulse. Targets without one are left alone.
 */
namespace Verdane.Game.Combat;

/// <summary>Makes dropped loot hop away.</summary>
public sealed class ObjectBounceEffect : Component, IEffect
{
    private const float VerticalForceOffset = 0.25f;

    internal float force = 4;
    internal float range = 4;
    internal Vector3 direction = Vector3.Up;
    internal float randomDirectionCoefficient = 0.2f;
    internal float additionalUpForce;

    public EffectTag Type => EffectTag.DropObject;

    public void RunEffect(Transform? target)
    {
        if (target?.Object.Get<Body>() is not { } body)
            return;
        // The blast starts one unit from the loot, against direction, before the random shift.
        var origin = target.Position - direction.Normalized + Rng.InSphere() * randomDirectionCoefficient;
        // The minimum is a world height, not one above the loot.
        body.Blast(force, origin with { Y = Math.Max(origin.Y, VerticalForceOffset) }, range, kind: PushKind.Impulse);
        body.Push(Vector3.Up * additionalUpForce, PushKind.Impulse);
    }
}
