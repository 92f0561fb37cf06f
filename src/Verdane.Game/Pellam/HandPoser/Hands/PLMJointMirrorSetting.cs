/*
 * Turns a bone's local pose into its mirror image by one rule per coordinate and per Euler angle,
 * leaving the bone passed in unchanged.
 */
namespace Verdane.Game.Pellam;

/// <summary>How a bone is mirrored, axis by axis.</summary>
public sealed class PLMJointMirrorSetting
{
    public FingerMirrorRotation XRotation { get; init; }

    public FingerMirrorRotation YRotation { get; init; }

    public FingerMirrorRotation ZRotation { get; init; }

    /// <summary>
    /// Left unset, a position rule is Opposite and so negates, whereas an unset rotation rule keeps
    /// its angle.
    /// </summary>
    public FingerMirrorPosition XPosition { get; init; }

    public FingerMirrorPosition YPosition { get; init; }

    public FingerMirrorPosition ZPosition { get; init; }

    public PLMPosableBoneData Mirror(PLMPosableBoneData bone)
    {
        var angles = bone.Rotation.Euler;
        return new PLMPosableBoneData
        {
            Position = bone.Position * new Vector3(Sign(XPosition), Sign(YPosition), Sign(ZPosition)),
            Rotation = Quaternion.FromEuler(Turn(XRotation, angles.X), Turn(YRotation, angles.Y), Turn(ZRotation, angles.Z)),
        };
    }

    private static float Sign(FingerMirrorPosition rule) => rule == FingerMirrorPosition.Opposite ? -1 : 1;

    /// <summary>
    /// For 30 degrees, Neg180Minus gives -210 and P180Minus gives 150, which are the same turn a
    /// full circle apart.
    /// </summary>
    private static float Turn(FingerMirrorRotation rule, float angle) => rule switch
    {
        FingerMirrorRotation.Opposite => -angle,
        FingerMirrorRotation.Minus180 => angle - 180,
        FingerMirrorRotation.Plus180 => angle + 180,
        FingerMirrorRotation.Neg180Minus => -180 - angle,
        FingerMirrorRotation.P180Minus => 180 - angle,
        _ => angle,
    };
}
