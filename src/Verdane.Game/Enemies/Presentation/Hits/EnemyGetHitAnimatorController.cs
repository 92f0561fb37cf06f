/*
 * Follows a hit through three events of enemyStats. SetCanGetHit first decides whether it knocks
 * the enemy back and writes that into the hit, GetHit then plays the reeling if the hit says so,
 * and RunDeathAnimation picks a fall by direction and strength. The weapon type of the item that
 * dealt the hit selects the knockback controller, and each of these keeps a cooldown of its own.
 */
namespace Verdane.Game.Enemies;

/// <summary>Makes an enemy reel from hits, and fall away from the one that kills it.</summary>
public sealed class EnemyGetHitAnimatorController : Component
{
    private const int NumberOfAnimationDiretions = 4;
    private const float DegreesPerDirection = 360f / NumberOfAnimationDiretions;

    [Wired] internal EnemyStats enemyStats;
    [Wired] internal EnemyDeathController enemyDeathController;
    [Wired] internal WalkAgent agent;
    [Wired] internal NPCAnimator npcAnimator;
    internal bool enableKnockback = true;
    internal bool shouldUseDefaultIfDamageTypeNotFound = true;
    internal float minDamagePercentageForHardDeath = 0.4f;
    internal EnemyKnockbackAnimatorController enemyKnockbackControllerDefault = new();
    internal List<KnockbackByWeaponTypeData> enemyKnockbackControllerWeaponSpecific = [];
    internal EnemyMeleeKnockbackAnimatorController enemyMeleeKnockbackController = new();

    public static HitImpactDirection FallDirection(Vector3 facing, Vector3 hitDirection)
    {
        // The angle is 0 for a hit that runs straight against the facing, and a missing direction
        // counts as that. Half a sector is added so that each sector is centred on its direction:
        // 0 gives 45 / 90, cut to 0, while 90 gives -45, wrapped to 315, and 315 / 90 is cut to 3.
        var angle = hitDirection == Vector3.Zero ? 0 : Vector3.SignedAngle(-facing, hitDirection.Flat, Vector3.Up);
        return (HitImpactDirection)(int)(Scalar.Wrap(DegreesPerDirection / 2 - angle, 360) / DegreesPerDirection);
    }

    public EnemyKnockbackAnimatorController? GetKnockbackController(WeaponTypes? weaponType)
    {
        if (weaponType is null)
            return null;

        // The first matching entry wins, even for melee, so a listed melee entry replaces the
        // built-in melee controller.
        foreach (var entry in enemyKnockbackControllerWeaponSpecific)
        {
            if (entry.weaponType == weaponType)
                return entry.enemyKnockbackAnimatorController;
        }

        if (weaponType == WeaponTypes.Melee)
            return enemyMeleeKnockbackController;

        return shouldUseDefaultIfDamageTypeNotFound ? enemyKnockbackControllerDefault : null;
    }

    protected override void OnCreate()
    {
        enemyStats.OnAditionalProcessDamageInfo += SetCanGetHit;
        enemyStats.OnReceiveDamage += GetHit;
        enemyStats.OnDeath += RunDeathAnimation;
    }

    protected override void OnEnable()
    {
        // Keeps EnemyDeathController.Die from playing its default death over the one chosen here.
        // The resets below clear cooldowns left from an earlier life.
        enemyDeathController.ShouldCallDieOnAnimator = false;
        enemyKnockbackControllerDefault.ResetCooldown();
        enemyMeleeKnockbackController.ResetCooldown();
        enemyKnockbackControllerWeaponSpecific.ForEach(entry => entry.enemyKnockbackAnimatorController.ResetCooldown());
    }

    /// <summary>
    /// An item without data has no weapon type and so no controller, which means no knockback.
    /// </summary>
    private EnemyKnockbackAnimatorController? ControllerFor(DamageInfo hit) =>
        GetKnockbackController(ItemPrefabsCollection.Instance.GetItemData(hit.byItemId)?.AdditionalType);

    /// <summary>The attacker's peer decides, and the answer travels with the hit.</summary>
    private void SetCanGetHit(ref DamageInfo hit)
    {
        // These hits keep the isKnockback they came with.
        if (!enableKnockback || hit.direction is not { } direction || !hit.damageType.IsBasicDamage())
            return;

        // The controller is asked last, because its answer includes a random roll. Comparing with
        // true turns a missing controller into a no.
        hit.isKnockback = hit.damage > 0
            && !npcAnimator.IsInGetHitAnimation
            && ControllerFor(hit)?.CanRunGetHitAnimation(Transform, direction) == true;
    }

    private void GetHit(DamageInfo hit)
    {
        // The cooldown starts with the animation here, not with the decision in SetCanGetHit.
        if (enemyStats.IsAlive && enableKnockback && hit.isKnockback)
            ControllerFor(hit)?.RunGetHitAnimation(npcAnimator);
    }

    private void RunDeathAnimation(DamageInfo hit)
    {
        agent.TurnsObject = false;
        // With the default 0.4 and a MaxHp of 100, a last hit of 40 is still soft and one of 41 is
        // hard.
        var isSoft = (float)hit.damage / enemyStats.MaxHp <= minDamagePercentageForHardDeath;
        npcAnimator.Die(FallDirection(Transform.Forward, hit.direction ?? Vector3.Zero), isSoft);
    }

    public sealed record KnockbackByWeaponTypeData(
        WeaponTypes weaponType, EnemyKnockbackAnimatorController enemyKnockbackAnimatorController);
}
