namespace Verdane.Game.Player;

/// <summary>A camera that stays with a target, and aims where its view first meets something.</summary>
public abstract class TargetedCameraBehavior : CameraBehaviour
{
    internal LayerMask layerMask;
    internal float lookDistanceFar = 100;
    internal Vector3 offsetToTarget;
    internal Vector3 offsetAngle;

    private Transform? target;
    private Vector3 lookPoint;

    public override Vector3 LookPoint => lookPoint;

    public override Vector3 Forward => CameraTransform.Forward;

    protected Transform CameraTransform { get; private set; } = null!;

    public override void SetCam(Camera mainCamera, Transform? target)
    {
        CameraTransform = mainCamera.Transform;
        ChangeTarget(target);
    }

    public override void ChangeTarget(Transform? target) => this.target = target;

    public override void UpdateCam()
    {
        if (target.Exists())
            Follow(target);
    }

    protected abstract void Follow(Transform followed);

    /// <param name="eye">Where the view starts.</param>
    /// <param name="skipped">The stretch in front of it in which nothing counts.</param>
    protected void Aim(Vector3 eye, float skipped) =>
        lookPoint = Probe.CastRay(eye + Forward * skipped, Forward, out var hit, lookDistanceFar, layerMask)
            ? hit.Point
            : eye + Forward * lookDistanceFar;
}
