namespace Verdane.Game.Enemies;

/// <summary>The slap of hands on the ground, for what crawls or climbs.</summary>
public sealed class GraspImpactSoundController : BaseFootstepController, IClipEventListener
{
    public void ListenTo(ClipEventTable events)
    {
        events.On(nameof(GraspRight), GraspRight);
        events.On(nameof(GraspLeft), GraspLeft);
    }

    public void GraspRight() => PlayStepSound(footstepRight);

    public void GraspLeft() => PlayStepSound(footstepLeft);
}
