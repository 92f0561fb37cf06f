namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A grip at a place of a thing, as the right hand takes it. The left hand takes the mirror image.</summary>
/// <param name="Frame">The origin of the hand and its turn, before the palm is laid on.</param>
/// <param name="Middle">Where the thing is thought to be mirrored, along X.</param>
internal sealed record Hold(Grip Grip, Pose Frame, float Middle = 0)
{
    /// <summary>The upright axis around which the thing is round, so that it can be held from any side.</summary>
    public Vector3? Axis { get; init; }

    /// <summary>Where the left hand has what the right one has at a point of the thing.</summary>
    public Vector3 Mirrored(Vector3 point) => point with { X = 2 * Middle - point.X };
}
