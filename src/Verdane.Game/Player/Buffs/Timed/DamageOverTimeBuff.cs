/*
 * Turns the hit that started the buff into a smaller one that is dealt again on each tick. Init
 * takes the DamageInfo from aditionalData, changes its type and works out the damage per tick;
 * UpdateTick gives it to Health and, where the subclass asks for it, places a decal on the
 * collider that was struck.
 */
namespace Verdane.Game.Player;

/// <summary>Deals a share of the hit that started it, spread over its life.</summary>
public abstract class DamageOverTimeBuff : BuffLogic
{
    private Health health = null!;
    private DamageInfo damageInfo;
    private Vector3 offsetToParticle;

    public abstract DamageType DamageType { get; }

    /// <summary>Whether each tick leaves a mark at the wound.</summary>
    public virtual bool HasVisualEffects => false;

    public override void Init(BuffData buffEffect, Health health, float interval, object? aditionalData)
    {
        base.Init(buffEffect, health, interval, aditionalData);
        this.health = health;
        // Without a DamageInfo the damage is 0, and UpdateTick then does nothing.
        damageInfo = aditionalData as DamageInfo? ?? default;
        damageInfo.damageType = DamageType;
        damageInfo.impactType = HitSurfaceType.Default;
        // A hit of 100 at a strength of 0.5, ticking every 1 over 5 seconds, gives 0.5 * 100 * 1 /
        // 5 = 10 a tick. A share that rounds to 0 deals nothing.
        damageInfo.damage = Scalar.Round(buffEffect.AffectValue * damageInfo.damage * buffEffect.updateInterval / buffEffect.affectTime);
        if (damageInfo.collider is { } struck)
            offsetToParticle = damageInfo.hitPosition - struck.Transform.Position;
    }

    public override void UpdateTick()
    {
        if (!health.IsAlive || damageInfo.damage <= 0)
            return;

        health.GiveDamage(damageInfo);
        // The collider may have been destroyed since the hit; the damage is dealt all the same.
        if (!HasVisualEffects || damageInfo.collider.OrNull() is not { } struck)
            return;

        var direction = damageInfo.direction.GetValueOrDefault();
        // Measured from where the collider is now, so the mark moves along with the body.
        var wound = struck.Transform.Position + offsetToParticle;
        DecalsPlacerController.Current?.PlaceDecal(
            DecalSourceType.DamageOverTimeBuff, GameTags.Zombie, struck, wound, -direction, direction, bulletSize: 1, distance: 0);
    }
}
