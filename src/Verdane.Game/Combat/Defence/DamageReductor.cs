namespace Verdane.Game.Combat;

/// <summary>Takes a share off every hit on its object, and now and then blocks a fixed amount more.</summary>
public class DamageReductor : Component
{
    /// <summary>The largest share of a hit that gets through.</summary>
    internal float maxDamageReduction = 1;

    public event Action? OnBlock;

    public virtual float DamageReductionMultiplier { get; set => field = Scalar.Clamp01(value); }

    public virtual float DamageBlockChance { get; set => field = Scalar.Clamp01(value); }

    public virtual int DamageToBlock { get; set => field = Math.Max(0, value); }

    public virtual DamageInfo ApplyDamageReduction(DamageInfo damageInfo)
    {
        damageInfo.damage = (int)(Scalar.Clamp(GetDamageReduction(), 0, maxDamageReduction) * damageInfo.damage);
        return ApplyBlock(damageInfo);
    }

    /// <summary>The share of a hit that gets through.</summary>
    public virtual float GetDamageReduction() => 1 - DamageReductionMultiplier;

    public virtual float GetDamageBlockChance() => DamageBlockChance;

    public virtual int GetDamageToBlock() => DamageToBlock;

    protected virtual DamageInfo ApplyBlock(DamageInfo damageInfo)
    {
        if (Rng.Value() < GetDamageBlockChance())
        {
            damageInfo.damage = Math.Max(0, damageInfo.damage - GetDamageToBlock());
            OnBlock?.Invoke();
        }

        return damageInfo;
    }
}
