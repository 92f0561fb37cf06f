namespace Verdane.Engine.Animation;

/// <summary>One state machine of a graph. Later layers replace the bones that their clips move.</summary>
public sealed class MotionLayer(string name) : MotionGroup(name, null)
{
    /// <summary>A masked layer gives no root motion.</summary>
    public BoneMask? Mask { get; init; }

    public float Weight { get; init; } = 1;

    public MotionTransition FromAnyTo(MotionNode target) => To(target);
}
