namespace Verdane.Game.Pellam;

/// <summary>
/// Sets a tracked hand off from where its controller is: by the kind of controller, by what the hand holds, and by what else there is.
/// Offsets are those of the right hand, and are mirrored for the left.
/// </summary>
public class PLMControllerOffset : PLMControllerConnector
{
    private PLMDevicePoseOffset? deviceOffset;
    private Quaternion teleportRotation;

    /// <summary>The pointer of the teleport, which keeps its direction whatever the hand holds.</summary>
    public Transform? Teleport { get; set; }

    public Vector3 GrabPointPositionOffset { get; set; }

    public Vector3 GrabPointRotationOffset { get; set; }

    public Vector3 MiscPositionOffset { get; set; }

    public Vector3 MiscRotationOffset { get; set; }

    /// <summary>Whether the offsets may be changed directly.</summary>
    public bool LiveUpdateOffsets { get; set; }

    public Vector3 ControllerPositionOffset => deviceOffset?.Position ?? Vector3.Zero;

    public Vector3 ControllerRotationOffset => deviceOffset?.Rotation ?? Vector3.Zero;

    public void SetMiscPositionOffset(Vector3 position, Vector3 rotation)
    {
        (MiscPositionOffset, MiscRotationOffset) = (position, rotation);
        ApplyOffsets();
    }

    public void SetGrabPointOffsets(Vector3 position, Vector3 rotation)
    {
        (GrabPointPositionOffset, GrabPointRotationOffset) = (position, rotation);
        ApplyOffsets();
    }

    public void ResetGrabPointOffsets() => SetGrabPointOffsets(Vector3.Zero, Vector3.Zero);

    protected override void OnCreate() => teleportRotation = Teleport?.LocalRotation ?? Quaternion.Identity;

    protected override void OnFrame()
    {
        if (LiveUpdateOffsets)
            ApplyOffsets();
    }

    protected override void ControllerConnected(PLMController controller)
    {
        if (PLMInputManager.Instance.ControllerOffsets is not { } offsets)
        {
            Log.Warning("PLMInputManager.ControllerOffsets are not assigned.", this);
            return;
        }

        deviceOffset = offsets.GetDeviceOffset(controller.ControllerType);
        ApplyOffsets();
    }

    private void ApplyOffsets()
    {
        var position = ControllerPositionOffset + GrabPointPositionOffset + MiscPositionOffset;
        var grabPointRotation = Quaternion.FromEuler(GrabPointRotationOffset);
        var rotation = Quaternion.FromEuler(ControllerRotationOffset) * grabPointRotation * Quaternion.FromEuler(MiscRotationOffset);
        var place = new Pose(position, rotation);
        if (HandSide == PLMHandSide.Left)
            place = place.Mirrored;
        Transform.SetLocal(place.Position, place.Rotation);
        if (Teleport.Exists())
            Teleport.LocalRotation = teleportRotation * grabPointRotation.Inverted;
    }
}
