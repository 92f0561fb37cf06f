namespace Verdane.Content.Clips;

/// <summary>The vectors that make up a <see cref="Posture"/>. Each left one comes straight before its right twin.</summary>
internal enum PostureChannel
{
    HipsOffset,
    HipsAngles,
    TorsoAngles,
    HeadAngles,

    /// <summary>X: how far the jaw is open. Y: how firmly the left hand follows the right. Z: how far the knees part, in degrees.</summary>
    Extras,

    /// <summary>X: how worried the brows are, or below 0 how stern. Y: how far the eyes are shut. Z: how much the mouth smiles.</summary>
    Features,

    /// <summary>Where the left hand holds what the right hand wields, in that item's own space.</summary>
    SupportOffset,

    /// <summary>Measured as if the chest were at rest, so that hands swing round with the body.</summary>
    LeftHand,
    RightHand,
    LeftGripAngles,
    RightGripAngles,

    /// <summary>X: how firmly the hand takes its grip angles. Y: how closed the fist is. Z: how far the elbow lifts, in degrees.</summary>
    LeftArmStyle,
    RightArmStyle,
    LeftFoot,
    RightFoot,
    LeftFootAngles,
    RightFootAngles,
}
