namespace Verdane.Engine.Physics;

/// <summary>
/// Shows an object that physics steps move between its last two steps, as an interpolated body is shown. Without it, a player who
/// walks by steps and a hand that is interpolated shake against each other. Put it on every such object of a chain: each blends its own
/// local pose.
/// </summary>
[RunOrder(Collider.EarlyOrder)]
public sealed class StepBlend : Component
{
    // More than this in one step is a jump, and nothing should be seen in between.
    private const float LongestMove = 0.4f;
    private const float WidestTurn = 15;

    private Pose previous;
    private Pose current;
    private Pose shown;
    private bool isShown;

    /// <summary>Puts the object where its last step left it, or where it was put since.</summary>
    internal void Restore()
    {
        if (!isShown)
            return;

        // Position and rotation are taken apart, so that turning the object does not set it back along its path.
        var now = Transform.LocalPose;
        if (now.Position != shown.Position)
            (current, previous) = (current with { Position = now.Position }, previous with { Position = now.Position });
        if (now.Rotation != shown.Rotation)
            (current, previous) = (current with { Rotation = now.Rotation }, previous with { Rotation = now.Rotation });
        Transform.LocalPose = current;
        isShown = false;
    }

    internal void Show()
    {
        current = Transform.LocalPose;
        if (Vector3.Distance(previous.Position, current.Position) > LongestMove
            || Quaternion.Angle(previous.Rotation, current.Rotation) > WidestTurn)
        {
            previous = current;
        }

        Transform.LocalPose = Pose.Mix(previous, current, Time.PhysicsBlend);
        (shown, isShown) = (Transform.LocalPose, true);
    }

    protected override void OnEnable()
    {
        previous = current = Transform.LocalPose;
        PhysicsSystem.Current.Blends.Add(this);
    }

    protected override void OnPhysicsStep() => previous = Transform.LocalPose;

    protected override void OnDisable()
    {
        Restore();
        PhysicsSystem.Current.Blends.Remove(this);
    }
}
