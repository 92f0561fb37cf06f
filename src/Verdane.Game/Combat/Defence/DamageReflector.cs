/*
 * Listens to the damage its owner's Health receives, from creation until destruction, and may send
 * a hit of its own back. ReflectDamage first rules out hits it must not answer, then limits chains
 * of reflected hits through CountBounce, and only then rolls the chance. Subclasses change the
 * odds and the damage through the two getters.
 */
namespace Verdane.Game.Combat;

/// <summary>May answer a hit on its object with a fixed hit on the attacker.</summary>
public class DamageReflector : Component
{
    /// <summary>Two reflectors would otherwise throw one hit back and forth without end.</summary>
    private const int MaxBounces = 3;
    /// <summary>
    /// A gap longer than this between two reflected hits starts a new chain.
    /// </summary>
    private const float ChainPause = 2;

    private Health ownerHealth = null!;
    private int bounces;
    private float lastBounceTime;

    public virtual float DamageReflectChance { get; set => field = Scalar.Clamp01(value); }

    public virtual int DamageReflectDamage { get; set => field = Math.Max(0, value); }

    public virtual float GetDamageReflectChance() => DamageReflectChance;

    public virtual int GetDamageReflectValue() => DamageReflectDamage;

    protected override void OnCreate()
    {
        ownerHealth = Require<Health>();
        ownerHealth.OnReceiveDamage += ReflectDamage;
    }

    protected override void OnDestroy() => ownerHealth.OnReceiveDamage -= ReflectDamage;

    private void ReflectDamage(DamageInfo hit)
    {
        // Only the peer with authority over the owner answers, so one hit is not reflected by
        // several peers. Hits without a source, from something without Health, or from the owner
        // itself are left alone.
        if (!ownerHealth.HasAuthority || hit.from.OrNull()?.Object.Get<Health>() is not { } attacker || attacker == ownerHealth)
            return;
        // Ordinary hits skip the count and neither use up nor reset a chain.
        if (hit.damageType == DamageType.Reflect && !CountBounce())
            return;
        if (Rng.Value() < GetDamageReflectChance())
            attacker.GiveDamage(new DamageInfo { damage = GetDamageReflectValue(), from = Transform, damageType = DamageType.Reflect });
    }

    private bool CountBounce()
    {
        // Reflected hits at times 10, 11, 12 and 13 count 1, 2, 3 and 4, so the fourth goes
        // unanswered. Refused hits also renew the time, so the chain ends only after a real pause.
        bounces = Time.Now - lastBounceTime > ChainPause ? 1 : bounces + 1;
        lastBounceTime = Time.Now;
        return bounces <= MaxBounces;
    }
}
