namespace Verdane.Game.Enemies;

/// <summary>The hit that a projectile carries.</summary>
public sealed class ProjectileDamage : Component
{
    public DamageInfo DamageInfo { get; private set; }

    /// <summary>The direction is the place that it was thrown from. A hit without force pushes nobody, so none follows it.</summary>
    public void Initialize(DamageInfo damageInfo) => DamageInfo = damageInfo with { direction = Transform.Position };
}
