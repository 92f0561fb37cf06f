namespace Verdane.Game.Pellam;

/// <summary>A pose for each hand.</summary>
public sealed class PLMHandPose : DataAsset
{
    /// <summary>Whether it was made on the left hand, and mirrored for the right one.</summary>
    public bool SnappedLeft { get; init; }

    public PLMHandPoseData? LeftHand { get; set; }

    public PLMHandPoseData? RightHand { get; set; }

    public PLMHandPoseData? GetPose(bool isLeft) => isLeft ? LeftHand : RightHand;

    public PLMHandPoseData? GetPose(PLMHandSide side) => GetPose(side == PLMHandSide.Left);

    public PLMHandPose DeepCopy() => new()
    {
        AssetName = AssetName,
        SnappedLeft = SnappedLeft,
        LeftHand = LeftHand?.DeepCopy(),
        RightHand = RightHand?.DeepCopy(),
    };
}
