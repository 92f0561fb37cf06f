namespace Verdane.Game.Pellam;

/// <summary>The pose of one hand: that of its root and of every bone of its fingers. Any finger may be missing.</summary>
public sealed class PLMHandPoseData
{
    private readonly List<PLMPosableFingerData> fingers = new(5);

    public Vector3 Position { get; set; }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public PLMPosableFingerData? Thumb { get; set; }

    public PLMPosableFingerData? Index { get; set; }

    public PLMPosableFingerData? Middle { get; set; }

    public PLMPosableFingerData? Ring { get; set; }

    public PLMPosableFingerData? Pinky { get; set; }

    /// <summary>The fingers that the pose has, thumb first. Gathered at the first use that finds any, so set them before that.</summary>
    public List<PLMPosableFingerData> Fingers
    {
        get
        {
            if (fingers.Count == 0)
                fingers.AddRange(new[] { Thumb, Index, Middle, Ring, Pinky }.OfType<PLMPosableFingerData>());
            return fingers;
        }
    }

    /// <inheritdoc cref="PLMHandPoseRecord.Read"/>
    public static PLMHandPoseData FromByteArray(byte[] bytes, PLMHandSide side) => PLMHandPoseRecord.Read(bytes);

    /// <inheritdoc cref="PLMHandPoseRecord.Write"/>
    public byte[] Serialize() => PLMHandPoseRecord.Write(this);

    public PLMHandPoseData DeepCopy() => new()
    {
        Position = Position,
        Rotation = Rotation,
        Thumb = Thumb?.DeepCopy(),
        Index = Index?.DeepCopy(),
        Middle = Middle?.DeepCopy(),
        Ring = Ring?.DeepCopy(),
        Pinky = Pinky?.DeepCopy(),
    };

    /// <summary>Writes this pose into another of the same build.</summary>
    public void CopyTo(PLMHandPoseData other)
    {
        (other.Position, other.Rotation) = (Position, Rotation);
        for (var index = 0; index < Fingers.Count; index++)
            Fingers[index].CopyTo(other.Fingers[index]);
    }
}
