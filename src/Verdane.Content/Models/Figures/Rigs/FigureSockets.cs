namespace Verdane.Content.Models;

/// <summary>Names of the attachment points of figures.</summary>
public static class FigureSockets
{
    /// <summary>The middle of the fist: +Z along a barrel, +Y along a blade. A held item sits on it with no offset.</summary>
    public const string RightHand = "RightGrip";

    /// <inheritdoc cref="RightHand"/>
    public const string LeftHand = "LeftGrip";

    /// <summary>Where spit and bites start, facing forward. Four-legged figures have it too.</summary>
    public const string Mouth = "Mouth";

    public const string Back = "Back";
}
