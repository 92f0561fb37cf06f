/*
 * Keeps the block of animation parameters that a body shows, and shares it from the owner to the
 * others. Changes go through Show, which remembers the block, hands it to the animator and, with
 * authority, writes it to the synced property. On a proxy, a change of that property comes back
 * through ShowSharedParameters into the same Show.
 */
namespace Verdane.Game.Player;

/// <summary>Plays one block of parameters on a player's body. In a room, everybody plays the owner's.</summary>
public abstract partial class BodyAnimator : NetComponent
{
    [Wired] internal MotionPlayer animator;
    [Wired] internal PlayerAnimatorEvents animEvents;
    internal List<ItemTypeAnimator> animatorsForItemTypes = [];

    [Synced(OnChange = nameof(ShowSharedParameters), ProxiesOnly = true)]
    public partial PlayerAnimationsData AnimatorParamsData { get; private set; }

    protected PlayerAnimationsData Shown { get; private set; }

    /// <summary>
    /// Sets only part of the block: the aim angles, StopDir and the grounded flag, among others,
    /// are left to an override.
    /// </summary>
    public virtual void SetAnimatorParameters(PlayerAnimationsData parameters)
    {
        animator.Set(BodyParameters.MoveMagnitude, parameters.MoveMagnitude);
        animator.Set(BodyParameters.MoveAngle, parameters.MoveAngle);
        animator.Set(BodyParameters.SpeedPercentage, parameters.SpeedPercentage);
        animator.Set(BodyParameters.ItemType, parameters.ItemType);
        animator.Set(BodyParameters.ItemAction, parameters.ItemAction);
        animator.Set(BodyParameters.IsZoom, parameters.IsZoom);
        animator.Set(BodyParameters.IsDead, parameters.IsDead);
        animator.Set(BodyParameters.IsSprinting, parameters.IsSprinting);
    }

    /// <summary>For the owner, and for friends who are there. Whoever joins later learns it from the block.</summary>
    public void Died() => Show(Shown.SetIsDead(true));

    public void SetRespawn()
    {
        Show(Shown.SetIsDead(false));
        // A trigger is not part of the block, so it fires only where this method is called, after
        // the dead flag is cleared.
        animator.Fire(BodyParameters.GetUp);
        animEvents.Respawned();
    }

    protected void Show(PlayerAnimationsData parameters)
    {
        Shown = parameters;
        SetAnimatorParameters(parameters);
        // A proxy stops here, so it shows what it received without writing it back.
        if (HasAuthority)
            AnimatorParamsData = parameters;
    }

    private void ShowSharedParameters() => Show(AnimatorParamsData);
}
