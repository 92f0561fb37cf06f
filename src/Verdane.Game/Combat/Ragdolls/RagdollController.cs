/*
 * Switches a body between animation and physics: an active ragdoll has free limbs and no animator,
 * an inactive one the reverse. OnDeath collapses the body and then pushes a single limb. A routine
 * later makes the limbs kinematic while the animator stays off, which holds the body as it fell.
 * ragdollColliders must be filled before that, or no limb is switched.
 */
namespace Verdane.Game.Combat;

/// <summary>Lets a dead body fall, and freezes it where it lies.</summary>
public abstract class RagdollController : Component
{
    [Wired] internal Transform bonesRoot;
    [Wired] internal Transform pelvis;
    [Wired] internal Body konckBackRigidbody;
    [Wired] internal MotionPlayer animator;
    internal List<ColliderWithRigidbody> ragdollColliders = [];
    internal float timeToDisableRigidbodiesAfterDeath = 2;

    public void FindAndCacheColliders()
    {
        foreach (var limb in bonesRoot.Object.GetAllInChildren<Body>(includeInactive: true))
            ragdollColliders.Add(new ColliderWithRigidbody(limb, limb.Require<Collider>()));
    }

    public void SetRagdollActive(bool active)
    {
        // A freeze still pending from an earlier fall would otherwise stop the limbs in the middle
        // of the next one.
        StopRoutines();
        SetLimbsFree(active);
        SetAnimatorActive(!active);
    }

    public void SetAnimatorActive(bool active) => animator.Enabled = active;

    public void ResetVelocities()
    {
        foreach (var (limb, _) in ragdollColliders)
        {
            limb.Velocity = Vector3.Zero;
            limb.AngularVelocity = Vector3.Zero;
        }
    }

    public void OnDeath(DamageInfo damage)
    {
        Collapse();
        // The hit's own direction goes before the one worked out from the attacker, and with
        // neither the body just drops. Normalizing leaves the strength to forceValue alone.
        if (damage.forceValue == 0)
            LoseBalance();
        else if ((damage.direction ?? DirectionFrom(damage.from.OrNull())) is { } direction)
            konckBackRigidbody.Push(direction.Normalized * damage.forceValue, PushKind.Impulse);
    }

    /// <summary>The way that a hit without a direction of its own pushes, if it does.</summary>
    protected abstract Vector3? DirectionFrom(Transform? attacker);

    /// <summary>Called for a death without a push.</summary>
    protected virtual void LoseBalance() { }

    protected void Collapse()
    {
        // Must come before StartRoutine, because it stops the running routines and would end the
        // new freeze too.
        SetRagdollActive(true);
        ResetVelocities();
        StartRoutine(FreezeAfterFalling());
    }

    protected override void OnDisable() => SetRagdollActive(false);

    private IEnumerator<Wait> FreezeAfterFalling()
    {
        yield return Wait.Seconds(timeToDisableRigidbodiesAfterDeath);
        SetLimbsFree(false);
    }

    private void SetLimbsFree(bool areFree)
    {
        foreach (var (limb, _) in ragdollColliders)
        {
            limb.IsKinematic = !areFree;
            limb.HasGravity = areFree;
        }
    }
}
