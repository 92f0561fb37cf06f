/*
 * While a target exists, UpdateCam in the base class calls Follow, which sets this rig at the
 * target's head, hangs the camera from it at an offset shortened by walls, and then aims.
 * RotateCamera only stores angles and AddEffectToCamera only adds up shifts; both wait for the
 * next Follow, which applies the effects once and clears them.
 */
namespace Verdane.Game.Player;

/// <summary>Looks over the target's shoulder, stays level and moves in where a wall is in the way.</summary>
public sealed class TPPCameraBehavior : TargetedCameraBehavior
{
    internal Vector3 headOffset = new(0, 1.84f, 0);
    internal float lookDistanceNear = 0.2f;
    internal float verticalAngleMin = -80;
    internal float verticalAngleMax = 80;
    internal float distanceHeadToWall = 0.2f;
    internal Vector3 cameraAdditionalOffsetFromAnimation;

    private Vector3 rotation;
    private Vector3 positionEffectChange;
    private Vector3 rotationEffectChange;
    private float zAxisCorrection;

    public TPPCameraBehavior()
    {
        offsetToTarget = new Vector3(0.5f, -0.03f, -1.6f);
        offsetAngle = new Vector3(0, -4, 0);
    }

    public override CamType Type => CamType.PlayerControll;

    public override void RotateCamera(Vector3 angle) =>
        rotation = angle with { X = Scalar.Clamp(angle.X, verticalAngleMin, verticalAngleMax) };

    public override void AddEffectToCamera(Vector3? positionEffect, Vector3? rotationEffect)
    {
        positionEffectChange += positionEffect.GetValueOrDefault();
        rotationEffectChange += rotationEffect.GetValueOrDefault();
    }

    protected override void Follow(Transform followed)
    {
        Transform.Pose = new Pose(followed.Position + headOffset, Quaternion.FromEuler(rotation));
        var offset = ClearOffset(followed);
        CameraTransform.LocalPosition = offset + positionEffectChange + cameraAdditionalOffsetFromAnimation;

        // Read once the rig has turned but before the local angles are renewed, so what roll is
        // left over gets subtracted: a roll of 2 lowers the running correction by 2.
        zAxisCorrection -= CameraTransform.Euler.Z.WrapAngle();
        CameraTransform.LocalEuler = offsetAngle + new Vector3(0, 0, zAxisCorrection) + rotationEffectChange;

        // Comes after the camera has turned, because Aim reads its Forward. Unblocked, it skips
        // about 1.68 + 0.2, so nothing level with the head or nearer is aimed at.
        Aim(Transform.Pose * offset, offset.Length() + lookDistanceNear);
        positionEffectChange = Vector3.Zero;
        rotationEffectChange = Vector3.Zero;
    }

    private Vector3 ClearOffset(Transform followed)
    {
        var toCamera = Transform.Rotation * offsetToTarget;
        // Starts 0.2 of the offset, about 0.34, away from the head. The hit distance is then
        // applied from the head itself, which leaves the camera that far short of the wall.
        var start = Transform.Position + toCamera * distanceHeadToWall;
        var walls = ~LayersConverter.GetLayerMask(LayerType.Ignore_Raycast);
        var isBlocked = Probe.CastRay(start, toCamera, out var wall, offsetToTarget.Length(), walls, triggers: false)
            && !wall.Collider.Object.IsInside(followed.Object);
        return isBlocked ? offsetToTarget.Normalized * wall.Distance : offsetToTarget;
    }
}
