/*
 * Takes damage off Life until it reaches 0, then breaks the PLMDestructible; a hit from a provider
 * also pushes the body.
 */
namespace Verdane.Game.Pellam;

/// <summary>Wears down under hits, and breaks in the end.</summary>
public class PLMDamageHandler : PLMDamageHandlerBase
{
    public float Life { get; set; } = 100;

    public bool Damageable { get; set; } = true;

    public Body? Rigidbody { get; private set; }

    public PLMDestructible? Desctructible { get; set; }

    public override void TakeDamage(float damage)
    {
        if (Damageable)
            Life -= damage;
        // Tested after each hit, even if not Damageable. From 100, hits of 25 break it at the
        // fourth; later ones ask again, which PLMDestructible ignores.
        if (Life <= 0)
            Desctructible.OrNull()?.Destroy();
    }

    public override void HandleDamageProvider(PLMDamageProvider provider, Vector3 hitPoint, Vector3 direction)
    {
        base.HandleDamageProvider(provider, hitPoint, direction);
        Rigidbody.OrNull()?.PushAt(direction.Normalized * provider.Force, hitPoint, PushKind.Impulse);
    }

    protected override void OnStart()
    {
        Rigidbody = Get<Body>();
        Desctructible ??= Get<PLMDestructible>();
    }
}
