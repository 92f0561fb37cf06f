/*
 * Hangs the camera behind the head by a share of the gap to its own last pose. UpdateCam finds the
 * look point, sets that share as the local pose and keeps the result in previous. ChangeTarget
 * starts previous afresh, so no gap carries over from the old place.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Has the gameplay camera trail a little behind the head, which makes a calmer picture for those who look on.</summary>
public sealed class SmoothXRCameraBehavior : XRCameraBehavior
{
    internal LayerMask layerMask;
    internal float lookDistanceFar = 100;
    internal float positionSmoothingIntensity = 0.3f;
    internal float maxSmoothingDistance = 0.4f;
    internal float rotationSmoothingIntensity = 0.2f;

    private Vector3 lookPoint;
    private Pose previous;

    public override Vector3 LookPoint => lookPoint;

    public override void ChangeTarget(Transform? target)
    {
        base.ChangeTarget(target);
        previous = Transform.Pose;
    }

    public override void UpdateCam()
    {
        base.UpdateCam();
        var (eyes, ahead) = (Eye.Position, Forward);
        lookPoint = Probe.CastRay(eyes, ahead, out var hit, lookDistanceFar, layerMask) ? hit.Point : eyes + ahead * lookDistanceFar;
        if (Transform.Parent is not { } head)
            return;

        // With the default values a camera 1 m behind is limited to 0.4 m and then set 0.12 m
        // behind.
        var lag = head.ToLocalPoint(previous.Position).LimitedTo(maxSmoothingDistance);
        var turn = head.Rotation.Inverted * previous.Rotation;
        Transform.SetLocal(lag * positionSmoothingIntensity, Quaternion.Mix(Quaternion.Identity, turn, rotationSmoothingIntensity));
        previous = Transform.Pose;
    }
}
