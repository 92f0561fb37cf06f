/*
 * Reports a hit to the FirearmDamageHandler of a living creature when the blade meets it fast
 * enough, then has the blade pass through. The field struck holds that one victim; while it is set
 * further contacts are ignored, and OnPhysicsStep clears it.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A blade that is nobody's own, and wounds whoever it is swung into.</summary>
public sealed class PracticeBlade : PLMDamageProvider
{
    /// <summary>Metres a second. A slower one only touches.</summary>
    private const float SlowestBlow = 3;

    private const float SecondsBetweenBlows = 0.45f;

    private PLMGrabbable grabbable = null!;
    private Swing swing = null!;
    private HealthCollision? struck;

    protected override void OnCreate()
    {
        grabbable = Require<PLMGrabbable>();
        swing = new Swing(grabbable);
    }

    protected override void OnPhysicsStep()
    {
        swing.Track();
        // Settle has to be asked first, since it also makes the body solid again: that happens
        // after 0.35 seconds, and struck is cleared once 0.45 have passed.
        if (struck is not null && struck.Settle() && struck.HasCooledDown)
            struck = null;
    }

    /// <summary>
    /// Otherwise the blade and the body would go on ignoring each other while no physics step
    /// settles them.
    /// </summary>
    protected override void OnDisable() => struck?.Forget();

    protected override void OnContactEnter(in Contact contact)
    {
        if (struck is not null || contact.Other.GetInParents<FirearmDamageHandler>() is not { } victim
            || victim.Get<IHealthStats>() is not { IsAlive: true } health
            || swing.GetSpeed(PlayerIdentity.LocalPlayerInstance?.characterController.Velocity ?? Vector3.Zero) < SlowestBlow)
        {
            return;
        }

        victim.HandleDamageProvider(this, contact.Point, (contact.Other.Transform.Position - Transform.Position).Normalized);
        struck = new HealthCollision(health) { HitCooldownTime = Time.Now + SecondsBetweenBlows };
        struck.LetThrough([.. grabbable.Colliders]);
    }
}
