namespace Verdane.Game.Player;

/// <summary>Hurts a health in ticks. What is left of a hit point is carried to the next tick.</summary>
public abstract class TickDamager : Component, IDamageDealer
{
    [Wired] internal Health health;
    internal float tickRate;
    internal DamageType damageType;

    private DelayedCall? ticking;
    private float damagePrecisionLossCompensation;

    public bool IsDealingDamage => ticking is { IsPending: true };

    protected abstract float DamagePerTick { get; }

    public void StartDamage()
    {
        StopDamage();
        ticking = CallEvery(tickRate, Damage);
    }

    public void StopDamage() => ticking?.Cancel();

    private void Damage()
    {
        var amount = damagePrecisionLossCompensation + DamagePerTick;
        damagePrecisionLossCompensation = amount % 1;
        health.GiveDamage(new DamageInfo { damage = (int)amount, from = health.Transform, damageType = damageType });
    }
}
