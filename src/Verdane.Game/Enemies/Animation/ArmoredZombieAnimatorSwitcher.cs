/*
 * Picks the motion graph of a zombie once its armour is initialised: the shield graph if the part
 * that owns shieldHitbox is active, the default one if that part is inactive or not found.
 */
namespace Verdane.Game.Enemies;

/// <summary>Has an armoured zombie move behind its shield, if it was given one.</summary>
public sealed class ArmoredZombieAnimatorSwitcher : Component
{
    [Wired] internal ArmorController armorController;
    [Wired] internal MotionPlayer animator;
    [Wired] internal BodyPartHitbox shieldHitbox;
    [Wired] internal MotionGraph shieldAnimatorOverride;
    [Wired] internal MotionGraph defaultAnimatorOverride;

    protected override void OnCreate()
    {
        armorController.OnArmorInitialized += UpdateAnimator;
        // The armour may have been initialised before this subscribed, and the event would then be
        // missed.
        if (armorController.ArmorInitialized)
            UpdateAnimator();
    }

    private void UpdateAnimator()
    {
        var shield = armorController.ArmorParts.Find(part => part.ArmorHitboxes.Contains(shieldHitbox));
        animator.Graph = shield is { IsActive: true } ? shieldAnimatorOverride : defaultAnimatorOverride;
    }
}
