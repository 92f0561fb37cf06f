namespace Verdane.Content.Models;

/// <summary>
/// A build, as factors on the standard body. It reshapes a figure after dressing, so every garment fits every build. Legs keep their
/// length, which lets all builds share the same clips without their feet sliding.
/// </summary>
public sealed record Physique
{
    public static readonly Physique Male = new();

    public static readonly Physique Female = new()
    {
        IsFemale = true, Chest = 0.9f, Waist = 0.8f, Hips = 1.03f, Bust = 0.04f, Arms = 0.8f, Legs = 0.96f, Jaw = 0.84f, Head = 1.08f,
        Shoulders = 0.93f,
    };

    public bool IsFemale { get; init; }
    public float Shoulders { get; init; } = 1;
    public float Chest { get; init; } = 1;
    public float Waist { get; init; } = 1;
    public float Hips { get; init; } = 1;
    public float Arms { get; init; } = 1;
    public float ArmLength { get; init; } = 1;
    public float Legs { get; init; } = 1;
    public float Head { get; init; } = 1.1f;
    public float Jaw { get; init; } = 1;

    /// <summary>Metres added in front of the chest.</summary>
    public float Bust { get; init; }

    /// <summary>Metres added in front of the waist.</summary>
    public float Belly { get; init; }

    /// <summary>Metres added behind and above the shoulders.</summary>
    public float Hump { get; init; }

    /// <summary>Where a point of the standard body that follows <paramref name="bone"/> lies on this one.</summary>
    public Vector3 Shape(Vector3 point, int bone) => bone switch
    {
        HumanRig.Head or HumanRig.Jaw or >= HumanRig.Brows => ShapeHead(point),
        <= HumanRig.Neck => ShapeTorso(point),
        >= HumanRig.LeftThigh and <= HumanRig.RightFoot => ShapeLeg(point, HumanRig.SideOf(bone)),
        _ => ShapeArm(point, bone),
    };

    internal void Reshape(Piece piece)
    {
        foreach (ref var corner in piece.Corners)
            corner.Position = Shape(corner.Position, corner.Bones.First);
    }

    private static float Near(float y, float centre, float reach) => MathF.Max(0, 1 - MathF.Abs(y - centre) / reach);

    private static float Between(float y, float from, float to) => Scalar.Clamp((y - from) / (to - from), 0, 1);

    private Vector3 ShapeHead(Vector3 point)
    {
        var pivot = new Vector3(0, 1.57f, 0);
        point.X *= float.Lerp(Jaw, 1, Between(point.Y, 1.55f, 1.68f));
        return pivot + (point - pivot) * Head;
    }

    private Vector3 ShapeTorso(Vector3 point)
    {
        var girth = point.Y < 1.11f
            ? float.Lerp(Hips, Waist, Between(point.Y, 0.92f, 1.11f))
            : float.Lerp(Waist, Chest, Between(point.Y, 1.11f, 1.36f));
        var front = Between(point.Z, 0, 0.1f) * (Bust * Near(point.Y, 1.32f, 0.13f) + Belly * Near(point.Y, 1.12f, 0.26f));
        var hump = Between(point.Z, 0.05f, -0.1f) * Hump * Near(point.Y, 1.45f, 0.3f);
        return new Vector3(point.X * girth, point.Y + hump * 0.8f, point.Z * float.Lerp(1, girth, 0.8f) + front - hump);
    }

    private Vector3 ShapeLeg(Vector3 point, int side)
    {
        var axis = side * HumanRig.HipX;
        var spread = side * MathF.Max(0, Legs - 1) * 0.08f;
        var length = float.Lerp(MathF.Sqrt(Legs), Legs, Between(point.Y, 0.1f, 0.2f));
        return new Vector3(axis + spread + (point.X - axis) * Legs, point.Y, point.Z * length);
    }

    private Vector3 ShapeArm(Vector3 point, int bone)
    {
        var shoulder = new Vector3(HumanRig.SideOf(bone) * HumanRig.ShoulderX, HumanRig.ShoulderY, 0);
        var offset = point - shoulder;
        var isHand = bone is HumanRig.LeftHand or HumanRig.RightHand or >= HumanRig.FirstFinger;
        var girth = isHand ? MathF.Max(Arms, 0.95f) : Arms;
        var length = offset.Y > 0 ? MathF.Max(1, Arms * 0.8f) : ArmLength;
        return shoulder with { X = shoulder.X * Shoulders } + offset * new Vector3(girth, length, girth);
    }
}
