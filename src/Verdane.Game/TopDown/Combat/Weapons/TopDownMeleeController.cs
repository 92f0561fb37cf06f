/*
 * Passes the owner's use input on to the melee weapon. OnUsedStateChanged keeps isAttacking and
 * the weapon's action in step, and OnFrame hands that flag to Use and places the hit collider
 * anew, as long as there is an owner. Serve and Leave must name the same three handlers, or one
 * left behind would go on answering a former owner.
 */
namespace Verdane.Game.TopDown;

/// <summary>Feeds a melee weapon with its owner's input, and keeps its hit collider reaching out from the owner.</summary>
public sealed class TopDownMeleeController : HeldItemAdapter<TopDownPlayerController>
{
    [Wired] internal MeleeBehavior meleeBehaviour;
    [Wired] internal Collider hitCollider;
    [Wired] internal Transform hitPoint;
    [Wired] internal RandomSoundPlayer hitSoundPlayer;

    private bool isAttacking;

    protected override ItemBehavior Item => meleeBehaviour;

    protected override void Serve(TopDownPlayerController owner)
    {
        owner.onUseInput += OnUsedStateChanged;
        owner.onUseInputStarted += OnUseStarted;
        meleeBehaviour.OnHitDamagable += PlayHitSound;
    }

    protected override void Leave(TopDownPlayerController owner)
    {
        isAttacking = false;
        owner.onUseInput -= OnUsedStateChanged;
        owner.onUseInputStarted -= OnUseStarted;
        meleeBehaviour.OnHitDamagable -= PlayHitSound;
    }

    protected override void OnFrame()
    {
        if (Owner is null)
            return;
        meleeBehaviour.Use(Vector3.Zero, isAttacking);
        var root = Owner.MovementTransformRoot;
        // The collider sits at the owner's root and not at the blade. Its turn comes from the line
        // between hit point and root, so it follows the swing.
        hitCollider.Transform.Pose = new Pose(root.Position, Quaternion.Look(root.Up, (root.Position - hitPoint.Position).Normalized));
    }

    private void OnUseStarted()
    {
        if (meleeBehaviour is { IsEquipped: true, IsOwnedLocally: true })
            RememberPress(meleeBehaviour.UseTime);
    }

    private void OnUsedStateChanged(bool state)
    {
        // A press while the weapon is not equipped counts as idle.
        isAttacking = state && meleeBehaviour.IsEquipped;
        var action = isAttacking ? ItemAction.Use : ItemAction.Idle;
        if (meleeBehaviour.ActionType != action)
            meleeBehaviour.ActionType = action;
    }

    private void PlayHitSound() => hitSoundPlayer.PlayRandomSound();
}
