/*
 * Builds on the one-handed hold and uses the block's zoom and action, along with the attack
 * events, to decide when the left hand reaches for the grip.
 */
namespace Verdane.Game.TopDown;

/// <summary>Holds a blade or club, with the left hand joining in between swings.</summary>
public sealed class TopDownMeleeAligner : InHandAligner
{
    [Wired] internal PlayerAnimatorEvents animatorEvents;

    private bool isInAttackAnimation;

    public override bool IsActive => WeaponType == WeaponTypes.Melee;

    protected override bool WantsLeftHand => Block.IsZoom && !isInAttackAnimation && Action is ItemAction.Idle or ItemAction.CantUse;

    public override void AlignToHands()
    {
        // During a raised swing the weapon is not realigned, so it simply moves with the hand it
        // is parented to.
        if (!Block.IsZoom || Action != ItemAction.Use)
            base.AlignToHands();
    }

    protected override void OnEnable()
    {
        animatorEvents.OnMeleeAttackStart += BeginAttack;
        animatorEvents.OnMeleeAttackEnd += EndAttack;
    }

    protected override void OnDisable()
    {
        animatorEvents.OnMeleeAttackStart -= BeginAttack;
        animatorEvents.OnMeleeAttackEnd -= EndAttack;
    }

    private void BeginAttack() => isInAttackAnimation = true;

    private void EndAttack() => isInAttackAnimation = false;
}
