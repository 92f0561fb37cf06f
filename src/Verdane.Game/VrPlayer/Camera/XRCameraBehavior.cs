using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has the gameplay camera ride on the headset of the player that it is given.</summary>
public class XRCameraBehavior : CameraBehaviour
{
    private Camera? cam;

    /// <summary>The camera belongs to it, whatever player it rides on.</summary>
    private Scene? home;

    public sealed override CamType Type => CamType.XR;

    public override Vector3 LookPoint => Transform.Position + Forward;

    public sealed override Vector3 Forward => Eye.Forward;

    protected Transform Eye => cam?.Transform ?? Transform;

    public override void SetCam(Camera mainCamera, Transform? target)
    {
        cam = mainCamera;
        home ??= Object.Scene;
        ChangeTarget(target);
    }

    public override void ChangeTarget(Transform? target)
    {
        if (target is null)
        {
            Object.MoveTo(home!);
            return;
        }

        if (target.Object.GetInChildren<PLMCameraRig>() is not { } rig)
            return;

        Object.SetParent(rig.Camera.Object);
        Transform.SetLocal(rig.CameraObjectOffset, Quaternion.Identity);
    }

    public override void UpdateCam() => cam?.FieldOfView = XrSession.Head.FieldOfView;

    public override void AddEffectToCamera(Vector3? positionEffect, Vector3? rotationEffect) =>
        Log.Warning("this is bad idea in vr!", this);
}
