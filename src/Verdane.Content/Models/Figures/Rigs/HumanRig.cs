namespace Verdane.Content.Models;

/// <summary>The bones that every two-legged figure has, by index. At rest it stands with its arms down and no bone is turned.</summary>
public static class HumanRig
{
    public const int Hips = 0;
    public const int Spine = 1;
    public const int Chest = 2;
    public const int Neck = 3;
    public const int Head = 4;
    public const int Jaw = 5;
    public const int LeftArm = 6;
    public const int LeftForearm = 7;
    public const int LeftHand = 8;
    public const int RightArm = 9;
    public const int RightForearm = 10;
    public const int RightHand = 11;
    public const int LeftThigh = 12;
    public const int LeftShin = 13;
    public const int LeftFoot = 14;
    public const int RightThigh = 15;
    public const int RightShin = 16;
    public const int RightFoot = 17;
    public const int FirstFinger = 18;
    public const int FingersPerHand = 5;

    /// <summary>Turned up, it raises the inner ends of the brows.</summary>
    public const int Brows = 38;

    /// <summary>Turned down, it shuts the eyes.</summary>
    public const int Eyelids = 39;

    /// <summary>Turned up, it makes the mouth smile.</summary>
    public const int MouthCorners = 40;

    public const float ShoulderX = 0.22f;
    public const float ShoulderY = 1.42f;
    public const float HipX = 0.092f;
    public const float AnkleY = 0.09f;

    private const int BonesPerLimb = 3;
    private const int BonesPerFinger = 2;

    private static readonly string[] FingerNames = ["Thumb", "Index", "Middle", "Ring", "Little"];

    /// <summary>Turns a hand's own axes into those of what it holds: +Z along the fingers, +Y out past the thumb.</summary>
    public static readonly Quaternion GripRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);

    /// <summary>The standard body with fingers, on which all two-legged clips are posed.</summary>
    public static readonly FigureRig Standard = For(Physique.Male, isAlive: true);

    /// <summary>The middle of a closed fist, from the wrist. A side is -1 for left and 1 for right.</summary>
    public static Vector3 GripOffset(int side) => new(-0.03f * side, -0.085f, 0);

    /// <summary>The first of a finger's two bones; finger 0 is the thumb.</summary>
    public static int Finger(int side, int finger) => FirstFinger + ((side < 0 ? 0 : FingersPerHand) + finger) * BonesPerFinger;

    public static int SideOf(int bone) => LeftOf(bone) == bone ? -1 : 1;

    /// <summary>The left-hand twin of a bone of the right side; any other bone is its own.</summary>
    public static int LeftOf(int bone) => bone switch
    {
        >= RightArm and <= RightHand or >= RightThigh and <= RightFoot => bone - BonesPerLimb,
        >= FirstFinger + FingersPerHand * BonesPerFinger and < Brows => bone - FingersPerHand * BonesPerFinger,
        _ => bone,
    };

    /// <summary>The dead have claws and a rigid grimace, and so no bones for fingers and features.</summary>
    public static FigureRig For(Physique physique, bool isAlive)
    {
        var bones = new List<RigBone>();
        void Add(string name, int parent, Vector3 point) => bones.Add(new RigBone(name, parent, physique.Shape(point, bones.Count)));

        void AddPair(int parent, params (string Name, Vector3 Point)[] chain)
        {
            foreach (var side in (int[])[-1, 1])
            {
                for (var i = 0; i < chain.Length; i++)
                    Add(Sided(side, chain[i].Name), i == 0 ? parent : bones.Count - 1, chain[i].Point * new Vector3(side, 1, 1));
            }
        }

        Add("Hips", -1, new(0, 0.98f, 0));
        Add("Spine", Hips, new(0, 1.08f, 0));
        Add("Chest", Spine, new(0, 1.25f, 0));
        Add("Neck", Chest, new(0, 1.5f, 0));
        Add("Head", Neck, new(0, 1.57f, 0));
        Add("Jaw", Head, new(0, 1.63f, 0));
        AddPair(Chest, ("UpperArm", new(ShoulderX, ShoulderY, 0)), ("Forearm", new(ShoulderX, 1.14f, 0)),
            ("Hand", new(ShoulderX, 0.87f, 0)));
        AddPair(Hips, ("Thigh", new(HipX, 0.92f, 0)), ("Shin", new(HipX, 0.5f, 0)), ("Foot", new(HipX, AnkleY, 0)));
        if (isAlive)
        {
            AddFingers(Add);
            Add("Brows", Head, new(0, 1.71f, 0));
            Add("Eyelids", Head, new(0, 1.685f, 0));
            Add("MouthCorners", Head, new(0, 1.604f, 0));
        }

        Vector3 Fist(int side, int hand) => physique.Shape(new Vector3(side * ShoulderX, 0.87f, 0) + GripOffset(side), hand);
        return new FigureRig([.. bones],
        [
            new(FigureSockets.LeftHand, LeftHand, Fist(-1, LeftHand), GripRotation),
            new(FigureSockets.RightHand, RightHand, Fist(1, RightHand), GripRotation),
            new(FigureSockets.Mouth, Head, physique.Shape(new(0, 1.6f, 0.14f), Head), Quaternion.Identity),
            new(FigureSockets.Back, Chest, physique.Shape(new(0, 1.3f, -0.14f), Chest), Quaternion.Identity),
        ]);
    }

    /// <summary>The line of a finger of the right hand.</summary>
    internal static (Vector3 Knuckle, Vector3 Joint, Vector3 Tip) FingerPoints(int finger)
    {
        if (finger == 0)
            return (new(0.208f, 0.845f, 0.035f), new(0.198f, 0.81f, 0.068f), new(0.192f, 0.772f, 0.08f));

        var knuckle = new Vector3(ShoulderX, 0.778f, 0.0625f - finger * 0.025f);
        var length = Vector3.UnitY * (0.05f - MathF.Abs(finger - 2) * 0.005f);
        return (knuckle, knuckle - length, knuckle - length * 1.9f);
    }

    private static void AddFingers(Action<string, int, Vector3> add)
    {
        foreach (var side in (int[])[-1, 1])
        {
            for (var finger = 0; finger < FingersPerHand; finger++)
            {
                var (knuckle, joint, _) = FingerPoints(finger);
                add(Sided(side, FingerNames[finger] + 1), side < 0 ? LeftHand : RightHand, knuckle * new Vector3(side, 1, 1));
                add(Sided(side, FingerNames[finger] + 2), Finger(side, finger), joint * new Vector3(side, 1, 1));
            }
        }
    }

    private static string Sided(int side, string name) => (side < 0 ? "Left" : "Right") + name;
}
