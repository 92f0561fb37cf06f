using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A first-person hand in a scene.</summary>
/// <param name="Elbow">Turns the forearm about the wrist.</param>
internal sealed record PlacedHand(
    PLMPosableHand Hand, PLMHandAnimator Animator, SkinnedVisual Skin, SkinnedVisual Forearm, SkinnedVisual Sleeve, Transform Elbow);
