namespace Verdane.Game.Combat;

/// <summary>What striking one collider means for a hit.</summary>
public readonly record struct DamageModifierInfo(float DamageModifier, bool IsWeakspot, HitSurfaceType SurfaceImpactType)
{
    public static DamageModifierInfo Default => new(1, false, HitSurfaceType.Default);
}
