/*
 * Passes the non-local death and respawn events of the player's identity, and any parameters
 * handed to it, on to the body's animator.
 */
namespace Verdane.Game.Player;

/// <summary>Replays a remote player's death and respawn on its body.</summary>
public sealed class PlayerAnimatorSync : NetComponent
{
    [Wired] internal PlayerIdentity playerIdentity;

    /// <summary>
    /// Looked up on first use and then kept. Asking for the base type lets any kind of BodyAnimator
    /// serve.
    /// </summary>
    private BodyAnimator PlayerLocomotion => field ??= Require<BodyAnimator>();

    public void DeathTrigger() => PlayerLocomotion.Died();

    public void RespawnTrigger() => PlayerLocomotion.SetRespawn();

    public void AnimationParametersSync(PlayerAnimationsData parameters) => PlayerLocomotion.SetAnimatorParameters(parameters);

    protected override void OnCreate()
    {
        playerIdentity.OnDiedNonLocal += DeathTrigger;
        playerIdentity.OnRespawnNonLocal += RespawnTrigger;
    }
}
