/*
 * Holds the body's measurements as forms: a flat outline, a stack of sections from bottom to top,
 * and a function that gives bone weights to a point. Other code cuts shells and panels from these
 * forms, and each cut is weighted by its form's function, so skin and clothing bend alike. Limbs
 * exist for the right side only, and BothSides makes the left from a piece that is already bound.
 * Sections must rise in height, because a lookup takes the first one at or above the height asked
 * for.
 */
namespace Verdane.Content.Models;

/// <summary>
/// The forms of the standard body, standing with its arms down. Limbs are the right-hand ones; see <see cref="BothSides"/>.
/// </summary>
internal static class Anatomy
{
    /// <summary>
    /// These heights end the forms of the head, torso and arm, and also serve as limits when shells
    /// are cut, so the two always match.
    /// </summary>
    public const float Crown = 1.832f;
    public const float Collar = 1.51f;
    public const float ShoulderTop = 1.478f;

    /// <summary>
    /// The first point is the front, and the points share the circle equally: 30 degrees each here,
    /// so the fourth, (1, 0), is at 90 degrees on the figure's right.
    /// </summary>
    private static readonly Vector2[] Squarish =
    [
        new(0, 1), new(0.58f, 0.91f), new(0.93f, 0.52f), new(1, 0), new(0.9f, -0.52f), new(0.54f, -0.9f),
        new(0, -1), new(-0.54f, -0.9f), new(-0.9f, -0.52f), new(-1, 0), new(-0.93f, 0.52f), new(-0.58f, 0.91f),
    ];

    /// <summary>
    /// Six points of 60 degrees each. The side at 90 degrees falls halfway along an edge, at (0.95,
    /// 0).
    /// </summary>
    private static readonly Vector2[] Round =
        [new(0, 1), new(0.95f, 0.5f), new(0.95f, -0.5f), new(0, -1), new(-0.95f, -0.5f), new(-0.95f, 0.5f)];

    /// <summary>
    /// A section's fifth number says how far a lift goes up instead of outwards: -1 under the chin
    /// is straight down, 1 at the crown straight up. At 0.5 a lift of 0.01 goes 0.005 up and about
    /// 0.0087 out. The close pair at 1.600 and 1.608 lies on either side of the jaw's limit of
    /// 1.604, which keeps the stretch between jaw and skull short.
    /// </summary>
    public static readonly BodyForm Head = new(0, Squarish, OnHead,
        new(1.540f, 0.048f, 0.050f, 0.055f, -1),
        new(1.565f, 0.080f, 0.090f, 0.028f, -0.5f),
        new(1.600f, 0.095f, 0.109f, 0.016f),
        new(1.608f, 0.097f, 0.111f, 0.014f),
        new(1.665f, 0.108f, 0.120f, 0.006f),
        new(1.740f, 0.108f, 0.124f, 0.004f),
        new(1.792f, 0.094f, 0.108f, 0, 0.5f),
        new(1.822f, 0.056f, 0.066f, -0.004f, 0.9f),
        new(Crown, 0, 0, -0.004f, 1));

    public static readonly BodyForm Neck = new(0, Round, point => Ease(HumanRig.Chest, 1.48f, HumanRig.Head, 1.6f, point),
        new(1.46f, 0.064f, 0.066f, -0.008f),
        new(1.62f, 0.052f, 0.056f, 0));

    public static readonly BodyForm Torso = new(0, Squarish, OnTorso,
        new(0.83f, 0.060f, 0.060f, 0, -0.8f),
        new(0.90f, 0.172f, 0.112f, -0.006f),
        new(1.00f, 0.163f, 0.110f, -0.002f),
        new(1.11f, 0.150f, 0.104f, 0.004f),
        new(1.22f, 0.166f, 0.116f, 0.008f),
        new(1.33f, 0.186f, 0.128f, 0.010f),
        new(1.42f, 0.194f, 0.114f, 0, 0.3f),
        new(1.472f, 0.158f, 0.086f, -0.008f, 0.8f),
        new(Collar, 0.062f, 0.060f, -0.008f, 0.8f));

    /// <summary>
    /// The last number moves a section sideways; the negative values at the top draw the shoulder
    /// in towards the neck.
    /// </summary>
    public static readonly BodyForm Arm = new(HumanRig.ShoulderX, Round, OnArm,
        new(0.86f, 0.032f, 0.038f),
        new(1.07f, 0.050f, 0.055f),
        new(1.14f, 0.045f, 0.050f),
        new(1.21f, 0.052f, 0.058f),
        new(1.38f, 0.064f, 0.074f, X: -0.006f),
        new(1.445f, 0.056f, 0.068f, 0, 0.6f, -0.024f),
        new(ShoulderTop, 0.012f, 0.03f, 0, 1, -0.064f));

    public static readonly BodyForm Leg = new(HumanRig.HipX, Round, OnLeg,
        new(0.08f, 0.040f, 0.048f),
        new(0.20f, 0.046f, 0.054f),
        new(0.41f, 0.064f, 0.074f, -0.008f),
        new(0.50f, 0.061f, 0.070f, 0.006f),
        new(0.59f, 0.069f, 0.079f, 0.002f),
        new(0.86f, 0.086f, 0.102f),
        new(0.96f, 0.058f, 0.078f));

    /// <summary>Adds the mirror image of a bound piece of the right side, bound to the matching bones of the left.</summary>
    public static Piece BothSides(this Piece piece)
    {
        // The loop writes through a reference, so the corners of the copy themselves change. The
        // weights must be set before this, as the left bones are looked up from the right ones.
        foreach (ref var corner in piece.Copy().Scale(-1, 1, 1).Corners)
            corner.Bones = new BoneBlend(HumanRig.LeftOf(corner.Bones.First), HumanRig.LeftOf(corner.Bones.Second), corner.Bones.Blend);
        // Covers the original and its mirror image, so later calls on the result affect both
        // sides.
        return piece.Builder.Since(piece);
    }

    /// <summary>Weights for what hangs from the hips over the thighs: a skirt, an apron, the tails of a coat.</summary>
    public static BoneBlend OnSkirt(Vector3 point) =>
        new(HumanRig.Hips, point.X < 0 ? HumanRig.LeftThigh : HumanRig.RightThigh, Scalar.Clamp((0.98f - point.Y) * 3, 0, 0.85f));

    private static BoneBlend OnHead(Vector3 point) => new(point is { Y: < 1.604f, Z: > 0.03f } ? HumanRig.Jaw : HumanRig.Head);

    /// <summary>
    /// The two spans meet in the spine bone, which has full weight from 1.13 to 1.15, so the
    /// weights do not jump where the formula changes.
    /// </summary>
    private static BoneBlend OnTorso(Vector3 point) => point.Y < 1.13f
        ? Ease(HumanRig.Hips, 1, HumanRig.Spine, 1.13f, point)
        : Ease(HumanRig.Spine, 1.15f, HumanRig.Chest, 1.31f, point);

    /// <summary>
    /// Both branches give the upper arm full weight at 1.39. Below it the elbow bends between 1.2
    /// and 1.08; above it the chest takes over gradually, up to about two thirds at the shoulder's
    /// top.
    /// </summary>
    private static BoneBlend OnArm(Vector3 point) => point.Y > 1.39f
        ? Ease(HumanRig.RightArm, 1.39f, HumanRig.Chest, 1.52f, point)
        : Ease(HumanRig.RightArm, 1.2f, HumanRig.RightForearm, 1.08f, point);

    private static BoneBlend OnLeg(Vector3 point) => Ease(HumanRig.RightThigh, 0.58f, HumanRig.RightShin, 0.42f, point);

    /// <summary>
    /// The span may run downwards: for the elbow, from 1.2 to 1.08, a height of 1.14 gives -0.06 /
    /// -0.12, an even blend. The two heights must differ.
    /// </summary>
    private static BoneBlend Ease(int first, float from, int second, float to, Vector3 point) =>
        new(first, second, Scalar.Clamp((point.Y - from) / (to - from), 0, 1));
}
