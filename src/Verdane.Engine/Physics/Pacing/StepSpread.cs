namespace Verdane.Engine.Physics;

/// <summary>
/// Spreads the movement that an object makes once a frame over the physics steps of that frame. A tracked controller needs it:
/// otherwise one step sees the whole movement and the next none, and what is thrown flies off at the wrong speed.
/// </summary>
[RunOrder(Collider.EarlyOrder)]
public sealed class StepSpread : Component
{
    private Pose from;
    private Pose to;
    private int spreadOnFrame;

    /// <summary>Which share of the way is made after a share of the frame. Without it, the object moves evenly.</summary>
    public Func<float, float>? Pace { get; set; }

    protected override void OnEnable() => from = to = Transform.LocalPose;

    protected override void OnPhysicsStep()
    {
        if (spreadOnFrame != Time.Frame)
            (to, spreadOnFrame) = (Transform.LocalPose, Time.Frame);
        Transform.LocalPose = Pose.Mix(from, to, Pace?.Invoke(Time.StepProgress) ?? Time.StepProgress);
    }

    protected override void OnFrame()
    {
        if (spreadOnFrame == Time.Frame)
            Transform.LocalPose = to;
        from = Transform.LocalPose;
    }
}
