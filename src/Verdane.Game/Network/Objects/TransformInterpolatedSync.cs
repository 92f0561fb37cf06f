/*
 * Copies the target's pose into synced values on each tick where this peer has authority, and
 * writes the smoothed values back to the target each frame on proxies.
 */
namespace Verdane.Game.Network;

/// <summary>Publishes the pose of a moving part, which glides after it on the other peers.</summary>
public sealed partial class TransformInterpolatedSync : NetComponent
{
    /// <summary>
    /// Not synced itself, so it must be the same on all peers, or local coordinates would be
    /// applied as world ones.
    /// </summary>
    internal InterpolationSpace interpolationSpace;
    internal Transform? targetOverride;

    public enum InterpolationSpace
    {
        World = 0,
        Local = 1,
    }

    [Synced(Accuracy = 0.001f, Smooth = true)] public partial Vector3 TargetPosition { get; set; }
    [Synced(Accuracy = 0.001f, Smooth = true)] public partial Quaternion TargetRotation { get; set; }

    private Transform Target => targetOverride ?? Transform;

    private bool IsLocal => interpolationSpace == InterpolationSpace.Local;

    /// <summary>
    /// Publishes once at the spawn, so that the synced pose does not wait for the first tick.
    /// </summary>
    protected override void OnSpawned() => OnTick();

    protected override void OnTick()
    {
        if (HasAuthority)
            (TargetPosition, TargetRotation) = IsLocal ? (Target.LocalPosition, Target.LocalRotation) : (Target.Position, Target.Rotation);
    }

    protected override void OnFrame()
    {
        if (!IsProxy)
            return;

        if (IsLocal)
            Target.SetLocal(SmoothTargetPosition, SmoothTargetRotation);
        else
            Target.Pose = new Pose(SmoothTargetPosition, SmoothTargetRotation);
    }
}
