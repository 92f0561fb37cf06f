using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A hand that everybody sees, and the bone of the body on which it stays while its player falls.</summary>
/// <param name="Wrist">Where the bone belongs in the hand.</param>
public sealed record FallingHand(PLMHandGrabber Grabber, Transform Wrist, Transform Bone)
{
    public void FollowBody()
    {
        var model = Grabber.HandModel!;
        model.Pose = Bone.Pose * (model.Pose.Inverted * Wrist.Pose).Inverted;
    }

    public void FollowPlayer() => Grabber.HandModel!.SetLocal(Grabber.HandModelPosition, Grabber.HandModelRotation);
}
