namespace Verdane.Content.Models;

/// <summary>A slice across a finger: half its width, and how far its back and its pad stand out from the bone.</summary>
/// <param name="Bend">The joint that carries it, with what it takes of the next one's turn as a fraction.</param>
internal readonly record struct FingerSection(float Along, float Width, float Back, float Pad, float Bend = 0)
{
    /// <summary>The corners of a slice, from its back round past the thumb's side.</summary>
    public const int TopNear = 0, ShoulderNear = 1, SideNear = 2, LowerNear = 3, PadNear = 4;
    public const int PadFar = 5, LowerFar = 6, SideFar = 7, ShoulderFar = 8, TopFar = 9;

    public HandPoint[] On(int finger)
    {
        var form = HandForm.Fingers[finger];
        var joint = (int)Bend;
        var bones = Bend == joint
            ? new BoneBlend(HandRig.Bone(finger, joint))
            : new BoneBlend(HandRig.Bone(finger, joint), HandRig.Bone(finger, joint + 1), Bend - joint);
        var along = Along;
        ReadOnlySpan<Vector2> outline =
        [
            new(Back, 0.45f * Width), new(0.55f * Back, 0.88f * Width), new(-0.1f * Pad, Width), new(-0.66f * Pad, 0.84f * Width),
            new(-Pad, 0.42f * Width), new(-Pad, -0.42f * Width), new(-0.66f * Pad, -0.84f * Width), new(-0.1f * Pad, -Width),
            new(0.55f * Back, -0.88f * Width), new(Back, -0.45f * Width),
        ];
        var points = new HandPoint[outline.Length];
        for (var corner = 0; corner < points.Length; corner++)
            points[corner] = new HandPoint(form.Point(along, outline[corner]), bones);
        return points;
    }
}
