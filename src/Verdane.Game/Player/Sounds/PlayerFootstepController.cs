/*
 * Subscribes to the animator's foot events while enabled and turns each into a sound from the
 * matching foot's source. Authority decides which pair of sources is used, the local player's or
 * the inherited one, and the sprint state decides the ranges of volume and pitch. Forward and
 * backward steps end in the same PlayStepSound.
 */
namespace Verdane.Game.Player;

/// <summary>Plays a player's steps when its clips put a foot down, louder in a sprint.</summary>
public sealed class PlayerFootstepController : BaseFootstepController, IPlayerComponentSetupable
{
    internal PlayerAnimatorEvents? playerAnimatorEvents;
    [Wired] internal SoundSource localPlayerFootstepRight;
    [Wired] internal SoundSource localPlayerFootstepLeft;

    /// <summary>Tells whether the player sprints. Nobody does where there is none.</summary>
    internal PlayerSprintSynchronizer? playerSprintSynchronizer;
    internal MinMax<float> sprintingStepVolumeRange;
    internal MinMax<float> sprintingStepPitchRange;

    private bool isLocalPlayer;

    private SoundSource LeftFootSource => isLocalPlayer ? localPlayerFootstepLeft : footstepLeft;

    private SoundSource RightFootSource => isLocalPlayer ? localPlayerFootstepRight : footstepRight;

    /// <summary>
    /// Both source properties read this flag at each step, so a change of authority counts from the
    /// next step on.
    /// </summary>
    public void AutorityChange(bool hasAutority) => isLocalPlayer = hasAutority;

    public void PlayStepSoundRight() => PlayStepSound(RightFootSource);

    public void PlayStepSoundLeft() => PlayStepSound(LeftFootSource);

    public void PlayRightStepBackSound() => PlayStepSound(RightFootSource);

    public void PlayLeftStepBackSound() => PlayStepSound(LeftFootSource);

    public override void PlayStepSound(SoundSource footstep)
    {
        var (volume, pitch) = GetVolumeAndPitchRanges();
        Play(footstep, footstepsSounds, volume, pitch);
    }

    /// <summary>
    /// A missing synchronizer, one that isn't spawned and one that reports no sprint all give the
    /// ordinary ranges.
    /// </summary>
    public (MinMax<float> Volume, MinMax<float> Pitch) GetVolumeAndPitchRanges() =>
        playerSprintSynchronizer is { IsSpawned: true, IsSprinting: true }
            ? (sprintingStepVolumeRange, sprintingStepPitchRange)
            : (footstepVolumeRange, audioStepPitchRange);

    protected override void OnEnable()
    {
        // Without animator events there is nothing to subscribe to, though steps can still be
        // played through the public methods.
        if (playerAnimatorEvents is not { } events)
            return;
        events.onStepRightFoot += PlayStepSoundRight;
        events.onStepBackRight += PlayRightStepBackSound;
        events.onStepLeftFoot += PlayStepSoundLeft;
        events.onStepBackLeft += PlayLeftStepBackSound;
    }

    protected override void OnDisable()
    {
        if (playerAnimatorEvents is { } events)
        {
            events.onStepRightFoot -= PlayStepSoundRight;
            events.onStepBackRight -= PlayRightStepBackSound;
            events.onStepLeftFoot -= PlayStepSoundLeft;
            events.onStepBackLeft -= PlayLeftStepBackSound;
        }
    }
}
