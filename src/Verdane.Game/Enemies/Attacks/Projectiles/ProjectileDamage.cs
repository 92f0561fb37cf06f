namespace Verdane.Game.Enemies;

/// <summary>The hit that a projectile carries.</summary>
public sealed class ProjectileDamage : Component
{
    public DamageInfo DamageInfo { get; private set; }

    public void Initialize(DamageInfo damageInfo) => DamageInfo = damageInfo with { direction = Transform.Position };
}
