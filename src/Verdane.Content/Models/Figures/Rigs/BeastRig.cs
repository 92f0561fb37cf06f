namespace Verdane.Content.Models;

/// <summary>The measurements and bones of a four-legged figure. Its hips and shoulders lie evenly about the origin.</summary>
/// <param name="HipY">The height of the joints of the hind legs.</param>
/// <param name="ShoulderY">The height of the joints of the forelegs.</param>
/// <param name="Length">The distance between the two.</param>
/// <param name="Stance">How far each leg is from the middle.</param>
/// <param name="HeadJoint">Where the head meets the neck.</param>
/// <param name="HeadLength">From there to the tip of the nose.</param>
public sealed record BeastRig(float HipY, float ShoulderY, float Length, float Stance, Vector3 HeadJoint, float HeadLength)
{
    public const int Hips = 0;
    public const int Chest = 1;
    public const int Neck = 2;
    public const int Head = 3;
    public const int Jaw = 4;
    public const int Tail = 5;

    /// <summary>Legs are numbered left fore, right fore, left hind, right hind.</summary>
    public const int LegCount = 4;

    private static readonly string[] LegNames = ["LeftFore", "RightFore", "LeftHind", "RightHind"];

    /// <summary>Below 1, shortens the muzzle without making the head any smaller.</summary>
    public float Muzzle { get; init; } = 1;

    public FigureRig Rig => field ??= Build();

    public static bool IsFore(int leg) => leg < 2;

    public static bool IsLeft(int leg) => leg % 2 == 0;

    /// <summary>The first of a leg's three bones.</summary>
    public static int Leg(int leg) => Tail + 1 + leg * 3;

    public (Vector3 Top, Vector3 Joint, Vector3 Paw) LegPoints(int leg)
    {
        var height = IsFore(leg) ? ShoulderY : HipY;
        var top = new Vector3(IsLeft(leg) ? -Stance : Stance, height, IsFore(leg) ? Length / 2 : -Length / 2);
        var joint = top + height * (IsFore(leg) ? new Vector3(0, -0.52f, 0.04f) : new Vector3(0, -0.55f, -0.17f));
        return (top, joint, top with { Y = height * 0.09f });
    }

    private FigureRig Build()
    {
        List<RigBone> bones =
        [
            new("Hips", -1, new(0, HipY, -Length / 2)),
            new("Chest", Hips, new(0, (HipY + ShoulderY) / 2, 0)),
            new("Neck", Chest, new(0, ShoulderY * 1.1f, Length * 0.55f)),
            new("Head", Neck, HeadJoint),
            new("Jaw", Head, HeadJoint + HeadLength * new Vector3(0, -0.15f, 0.3f)),
            new("Tail", Hips, new(0, HipY * 1.15f, -Length * 0.75f)),
        ];
        for (var leg = 0; leg < LegCount; leg++)
        {
            var (top, joint, paw) = LegPoints(leg);
            bones.Add(new(LegNames[leg] + "Upper", IsFore(leg) ? Chest : Hips, top));
            bones.Add(new(LegNames[leg] + "Lower", Leg(leg), joint));
            bones.Add(new(LegNames[leg] + "Paw", Leg(leg) + 1, paw));
        }

        return new FigureRig([.. bones],
            [new(FigureSockets.Mouth, Head, HeadJoint + Vector3.UnitZ * HeadLength * Muzzle, Quaternion.Identity)]);
    }
}
