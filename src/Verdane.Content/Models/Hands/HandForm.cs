namespace Verdane.Content.Models;

/// <summary>
/// The measures of the first-person hands, in metres. A hand points along +Z with its thumb up, and its origin is the middle of a handle in
/// its fist. Everything is given for the right one, whose palm faces -X.
/// </summary>
internal static class HandForm
{
    /// <summary>From the middle of the bones of the palm to the middle of a handle.</summary>
    public const float Depth = 0.031f;

    /// <summary>From the middle of the bones of the palm to its skin.</summary>
    public const float PalmThickness = 0.0135f;

    public static readonly Vector3 Wrist = new(Depth, 0.002f, -0.068f);

    public static readonly FingerForm Thumb = new(
        "Thumb", new(0.021f, 0.021f, -0.047f), Quaternion.Look(new(-0.42f, 0.62f, 0.66f), new(-0.72f, 0.28f, -0.6f)),
        [0.042f, 0.032f, 0.029f], 0.0118f);

    public static readonly FingerForm Index = Finger("Index", new(0.030f, 0.0295f, 0.020f), 4, [0.043f, 0.026f, 0.0235f], 0.0107f);
    public static readonly FingerForm Middle = Finger("Middle", new(0.0325f, 0.0090f, 0.023f), 0.5f, [0.047f, 0.030f, 0.0245f], 0.0109f);
    public static readonly FingerForm Ring = Finger("Ring", new(0.0308f, -0.0115f, 0.018f), -3.5f, [0.044f, 0.028f, 0.0245f], 0.0104f);
    public static readonly FingerForm Pinky = Finger("Pinky", new(0.0265f, -0.0305f, 0.008f), -8, [0.034f, 0.0205f, 0.0215f], 0.0092f);

    public static readonly FingerForm[] Fingers = [Thumb, Index, Middle, Ring, Pinky];

    private static FingerForm Finger(string name, Vector3 root, float spread, float[] lengths, float width) =>
        new(name, root, Quaternion.FromEuler(-spread, 0, 0), lengths, width);
}
