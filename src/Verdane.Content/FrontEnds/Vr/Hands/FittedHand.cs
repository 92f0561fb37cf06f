namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A right hand laid on a thing, as that thing sees it.</summary>
internal readonly record struct FittedHand(Pose Root, HandShape Shape);
