/*
 * Lays the preview object on the grab point that EnablePreview finds for this hand, and moves it
 * along each late frame until DisablePreview clears the grip. Where no grab point is found,
 * nothing is shown.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Shows how a hand would close on a weapon's second grip, while it is near that.</summary>
public sealed class OffHandPreviewController : Component
{
    [Wired] internal PLMHandGrabber hand;
    [Wired] internal SceneObject previewObject;
    [Wired] internal HandFingersIKHolder handFingersIKHolder;

    private PLMPosableGrabPoint? grip;

    public void EnablePreview(PLMGrabbable weaponGrip, HandFingersIKHolder? fingers)
    {
        grip = weaponGrip.GetGrabPoint(hand, GrabpointFilter.Normal);
        previewObject.SetActive(grip is not null);
        if (grip is null)
            return;
        // Without fingers to copy, the preview hand keeps the finger pose it had.
        if (fingers is not null)
            handFingersIKHolder.SetFingersTransformsPositionsRotations(fingers, useLocalPosition: true);
        // Places it at once, without waiting for the next OnLateFrame.
        Follow(grip);
    }

    public void DisablePreview()
    {
        grip = null;
        previewObject.SetActive(false);
    }

    protected override void OnLateFrame()
    {
        if (grip.Exists())
            Follow(grip);
    }

    private void Follow(PLMPosableGrabPoint point) =>
        previewObject.Transform.Pose = new Pose(point.GetPoseWorldPosition(hand.HandSide), point.GetPoseWorldRotation(hand.HandSide));
}
