namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A way to hold things: how the fingers start out, and how far they close if nothing stops them.</summary>
/// <param name="HasPalm">Whether the palm is laid on the thing first.</param>
internal sealed record Grip(HandShape Open, HandShape Closed, bool HasPalm = true);
