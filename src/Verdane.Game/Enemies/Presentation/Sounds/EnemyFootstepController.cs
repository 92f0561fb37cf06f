/*
 * Ties the step events of animation clips to sounds. The foot chooses the sound source, and the
 * gait chooses the clips and volume: walking uses PlayStepSound, while running has its own list
 * and range here. Nothing sounds from clip events until ListenTo has registered the handlers.
 */
namespace Verdane.Game.Enemies;

/// <summary>The steps of whoever is not a player, from the events of their walking and running clips.</summary>
public sealed class EnemyFootstepController : BaseFootstepController, IClipEventListener
{
    internal IReadOnlyList<SoundClip> runFootstepsSounds = [];
    internal MinMax<float> runFootstepVolume = (0.4f, 0.5f);

    public void ListenTo(ClipEventTable events)
    {
        // The method names double as event names, so renaming a method breaks its link to the
        // clips. Backward steps share the forward handlers.
        events.On(nameof(StepRight), StepRight);
        events.On(nameof(StepLeft), StepLeft);
        events.On("StepBackRight", StepRight);
        events.On("StepBackLeft", StepLeft);
        events.On(nameof(RunStepRight), RunStepRight);
        events.On(nameof(RunStepLeft), RunStepLeft);
    }

    public void StepRight() => PlayStepSound(footstepRight);

    public void StepLeft() => PlayStepSound(footstepLeft);

    public void RunStepRight() => PlayRunStepSound(footstepRight);

    public void RunStepLeft() => PlayRunStepSound(footstepLeft);

    private void PlayRunStepSound(SoundSource audioSource) => Play(audioSource, runFootstepsSounds, runFootstepVolume);
}
