/*
 * Falls back on the one-handed hold until the fishing controller reports two hands, then lays the
 * rod along the line between the palms.
 */
namespace Verdane.Game.TopDown;

/// <summary>Holds a rod: along the right hand, or through both while fishing.</summary>
public sealed class TopDownTwoHandsItemAligner : InHandAligner
{
    [Wired] internal TopDownFishingController fishingController;
    internal Vector3 handOffset;

    public override bool IsActive => fishingController.IsActive;

    protected override bool IsAimingOrUsing => false;

    public override void AlignToHands()
    {
        if (!fishingController.IsHoldingRodTwoHands)
        {
            base.AlignToHands();
            return;
        }

        var right = Palm(RightHand, handOffset);
        // The sideways offset is mirrored for the left hand: an X of 0.1 on the right becomes -0.1
        // here.
        var left = Palm(LeftHand, handOffset with { X = -handOffset.X });
        GrabPoints?.Transform.Pose = new Pose(right, Quaternion.Look(left - right));
    }

    private static Vector3 Palm(HandData hand, Vector3 offset) => hand.handTransform.Position - hand.handTransform.Rotation * offset;
}
