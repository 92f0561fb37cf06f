/*
 * Copies its target's position plus an offset at each run and frame, until it is disabled or the
 * target is gone.
 */
namespace Verdane.Game.Combat;

/// <summary>An effect that stays with its target.</summary>
public sealed class EffectFollowObj : EffectBase
{
    internal Vector3 offset;

    private Transform? followed;

    public override void RunEffect(Transform? target)
    {
        // Running again without a target keeps the current one.
        followed = target ?? followed;
        // Moves before the base wakes the object, so it does not appear at its old place.
        Follow();
        base.RunEffect(target);
    }

    protected override void OnFrame() => Follow();

    protected override void OnDisable() => followed = null;

    private void Follow()
    {
        if (followed.Exists())
            Transform.Position = followed.Position + offset;
    }
}
