namespace Verdane.Engine.Animation;

/// <summary>Poses an object as a clip has it at any time, with no clock, events or root motion.</summary>
public sealed class ClipSampler(MotionClip clip, SceneObject target)
{
    private readonly PoseWriter writer = new(clip.Solo.Channels, new PoseTargets(target, target.GetInChildren<BoneTree>(true)));

    public void Sample(float seconds)
    {
        if (Finite.Accepts(seconds, "time", target))
            writer.Write(clip, clip.Wrap(seconds / clip.Seconds));
    }
}
