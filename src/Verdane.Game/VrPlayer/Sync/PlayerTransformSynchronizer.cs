namespace Verdane.Game.VrPlayer;

/// <summary>Has a friend's rig follow its owner's at an even pace, and jump when it is too far behind.</summary>
[RunOrder(RunOrderAttribute.Early - 10)]
public sealed partial class PlayerTransformSynchronizer : NetComponent
{
    [Wired] internal Transform target;
    internal float minSqrDistanceToTeleport;

    /// <summary>The ticks that it takes to make up for what it is behind.</summary>
    internal float smoothMultiplier = 3;

    private float distance;

    /// <summary>For what must not stretch over the way of a jump.</summary>
    public WiredEvent Jumped { get; } = new();

    [Synced(Accuracy = 0.00001f, OnChange = nameof(OnPositionChanged))]
    public partial Vector3 TargetPosition { get; set; }

    [Synced(Accuracy = 0.001f, Smooth = true)]
    public partial Quaternion TargetRotation { get; set; }

    protected override void OnSpawned() => OnTick();

    protected override void OnTick()
    {
        if (HasAuthority)
            (TargetPosition, TargetRotation) = target.Pose;
    }

    protected override void OnFrame()
    {
        // Until its owner's first state it stays where it was put.
        if (!IsProxy || Authority.IsNone || TargetRotation == default)
            return;

        if (Vector3.DistanceSquared(TargetPosition, target.Position) > minSqrDistanceToTeleport)
        {
            target.Pose = new Pose(TargetPosition, TargetRotation);
            Jumped.Raise();
            return;
        }

        var step = distance * Time.Delta / (NetRunner.TickSeconds * smoothMultiplier);
        target.Pose = new Pose(Vector3.Approach(target.Position, TargetPosition, step), SmoothTargetRotation);
    }

    private void OnPositionChanged() => distance = Vector3.Distance(target.Position, TargetPosition);
}
