using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Shows how a hand would close on a weapon's second grip, while it is near that.</summary>
public sealed class OffHandPreviewController : Component
{
    [Wired] internal PLMHandGrabber hand;
    [Wired] internal PLMPosableHand previewObject;

    private PLMPosableGrabPoint? grip;

    public void EnablePreview(PLMGrabbable weaponGrip)
    {
        grip = weaponGrip.GetGrabPoint(hand, GrabpointFilter.Normal);
        previewObject.Object.SetActive(grip is not null);
        if (grip?.HandPoser?.PrimaryPose?.Pose is not { } pose)
            return;
        previewObject.PoseFingers(pose);
        Follow(grip);
    }

    public void DisablePreview()
    {
        grip = null;
        previewObject.Object.SetActive(false);
    }

    protected override void OnLateFrame()
    {
        if (grip.Exists())
            Follow(grip);
    }

    private void Follow(PLMPosableGrabPoint point) =>
        previewObject.Transform.Pose = new Pose(point.GetPoseWorldPosition(hand.HandSide), point.GetPoseWorldRotation(hand.HandSide));
}
