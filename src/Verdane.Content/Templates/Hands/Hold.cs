namespace Verdane.Content.Templates;

/// <summary>A grip at a place of a thing, as the right hand takes it. The left hand takes the mirror image.</summary>
/// <param name="Frame">The origin of the hand and its turn, before the palm is laid on.</param>
internal sealed record Hold(Grip Grip, Pose Frame);
