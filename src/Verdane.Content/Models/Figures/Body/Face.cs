namespace Verdane.Content.Models;

/// <summary>The features of a living person, relative to the usual ones. Lengths are metres.</summary>
public sealed record Face
{
    public static readonly Face Male = new();

    public static readonly Face Female = new()
    {
        EyeHeight = 1.25f, Lashes = 0.009f, BrowThickness = 0.0065f, BrowArch = 0.005f, NoseLength = 0.9f, NoseWidth = 0.78f, Lips = 1.3f,
        LipColor = Color.Hex(0xD9837C), Smile = 0.45f,
    };

    public Color Iris { get; init; } = Color.Hex(0x4A6478);

    public Color Brows { get; init; } = Color.Hex(0x3A2A22);

    public float EyeHeight { get; init; } = 1.12f;

    /// <summary>How far the upper lids hang over the eyes of someone at ease, from 0 to 1.</summary>
    public float Drowsiness { get; init; } = 0.04f;

    /// <summary>How far the lashes reach out past the eyes.</summary>
    public float Lashes { get; init; }

    public float BrowThickness { get; init; } = 0.012f;

    /// <summary>How much higher the middle of a brow is than its ends.</summary>
    public float BrowArch { get; init; } = 0.003f;

    /// <summary>How much higher the inner ends of the brows are than the outer ones: below 0 for a stern face.</summary>
    public float BrowSlant { get; init; } = 0.002f;

    public float NoseLength { get; init; } = 1;

    public float NoseWidth { get; init; } = 1;

    public float MouthWidth { get; init; } = 1;

    public float Lips { get; init; } = 1;

    public Color LipColor { get; init; } = Color.Hex(0xD8A394);

    /// <summary>The set of the mouth at rest, from -1 to 1.</summary>
    public float Smile { get; init; } = 0.3f;

    /// <summary>How deep the lines of age are, from 0 to 1.</summary>
    public float Age { get; init; }

    public bool HasFreckles { get; init; }

    public static Face Of(Physique physique) => physique.IsFemale ? Female : Male;
}
