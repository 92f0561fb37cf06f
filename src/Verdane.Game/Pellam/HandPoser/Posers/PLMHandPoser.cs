namespace Verdane.Game.Pellam;

/// <summary>The poses of a hand in one situation: at rest, over something that it could take, or at a grab point.</summary>
public sealed class PLMHandPoser : Component
{
    public PLMHandPoseBlend? PrimaryPose { get; set; }

    /// <summary>Laid over the primary pose, in order.</summary>
    public List<PLMHandPoseBlend> Blends { get; init; } = [];
}
