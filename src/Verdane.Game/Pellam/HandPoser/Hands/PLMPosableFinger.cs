namespace Verdane.Game.Pellam;

/// <summary>A finger of a hand model.</summary>
public sealed class PLMPosableFinger
{
    public Transform? Root { get; init; }

    public Transform? Tip { get; init; }

    /// <summary>From the root towards the tip.</summary>
    public List<PLMPosableBone> Bones { get; init; } = [];

    public PLMPosableFingerData GetFingerData() => new() { Bones = Bones.ConvertAll(static bone => bone.GetBoneData()) };
}
