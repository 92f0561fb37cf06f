/*
 * Passes a provider's Damage on to TakeDamage, which subclasses define; a ray cast hit does
 * nothing unless a subclass overrides it.
 */
namespace Verdane.Game.Pellam;

/// <summary>Takes hits for the collider beside it.</summary>
public abstract class PLMDamageHandlerBase : Component
{
    public abstract void TakeDamage(float damage);

    public virtual void HandleDamageProvider(PLMDamageProvider provider, Vector3 hitPoint, Vector3 direction) =>
        TakeDamage(provider.Damage);

    public virtual void HandleRayCastHit(PLMDamageProvider provider, in CastHit hit)
    {
    }
}
