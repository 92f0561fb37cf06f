using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>
/// A two-legged pose, described by where the hips, hands and feet are; elbows and knees follow. Lengths are metres and angles degrees
/// (pitch forward, yaw to the right, roll to the left). Each method returns a changed copy. Pose the body before the hands.
/// </summary>
internal sealed class Posture
{
    private static readonly int ChannelCount = Enum.GetValues<PostureChannel>().Length;

    /// <summary>Standing at ease.</summary>
    public static readonly Posture Stand = new Posture(new Vector3[ChannelCount])
        .Hips(0, -0.018f, 0).Hands(0.28f, 0.885f, 0.04f).Fists(0.3f).Elbows(22).Feet(0.125f, 0.02f, -0.02f);

    private readonly Vector3[] values;

    private Posture(Vector3[] values) => this.values = values;

    public Vector3 this[PostureChannel channel] => values[(int)channel];

    /// <summary>This pose with left and right swapped.</summary>
    public Posture Mirrored => From(channel =>
    {
        var value = this[channel < LeftHand ? channel : LeftHand + ((channel - LeftHand) ^ 1)];
        return channel switch
        {
            Extras or Features or LeftArmStyle or RightArmStyle => value,
            HipsOffset or SupportOffset or LeftHand or RightHand or LeftFoot or RightFoot => value with { X = -value.X },
            _ => value * new Vector3(1, -1, -1),
        };
    });

    /// <summary>Carries points from where they are at rest to where the posed chest takes them.</summary>
    public Pose ChestFrame
    {
        get
        {
            static Pose About(int bone, Vector3 angles)
            {
                var joint = HumanRig.Standard.Bones[bone].Position;
                return new Pose(joint, Quaternion.FromEuler(angles)) * new Pose(-joint);
            }

            var half = this[TorsoAngles] / 2;
            var hips = new Pose(this[HipsOffset]) * About(HumanRig.Hips, this[HipsAngles]);
            return hips * About(HumanRig.Spine, half) * About(HumanRig.Chest, half);
        }
    }

    public static Posture From(Func<PostureChannel, Vector3> valueOf) =>
        new([.. Enumerable.Range(0, ChannelCount).Select(index => valueOf((PostureChannel)index))]);

    public static PostureChannel OnSide(PostureChannel left, int side) => side < 0 ? left : left + 1;

    public Posture Hips(float x, float y, float z, float pitch = 0, float yaw = 0, float roll = 0) =>
        Set(HipsOffset, new(x, y, z)).Set(HipsAngles, new(pitch, yaw, roll));

    public Posture Torso(float pitch, float yaw = 0, float roll = 0) => Set(TorsoAngles, new(pitch, yaw, roll));

    /// <summary>Turns the head relative to the chest.</summary>
    public Posture Head(float pitch, float yaw = 0, float roll = 0) => Set(HeadAngles, new(pitch, yaw, roll));

    /// <summary>Turns the head relative to the whole figure, whatever the body does.</summary>
    public Posture Gaze(float pitch = 0, float yaw = 0, float roll = 0) =>
        Set(HeadAngles, new Vector3(pitch, yaw, roll) - this[TorsoAngles] - this[HipsAngles]);

    public Posture Jaw(float open) => Set(Extras, this[Extras] with { X = open });

    /// <summary>Changes the face, each from -1 to 1: worried or stern brows, and a smile or a sulk.</summary>
    public Posture Mood(float brows, float smile) => Set(Features, this[Features] with { X = brows, Z = smile });

    /// <summary>Shuts the eyes; below 0 it opens them wide.</summary>
    public Posture Eyes(float shut) => Set(Features, this[Features] with { Y = shut });

    public Posture Knees(float apart) => Set(Extras, this[Extras] with { Z = apart });

    /// <summary>A loose right hand that rides with the chest; <paramref name="outward"/> is measured from the body's middle.</summary>
    public Posture Right(float outward, float y, float z) => Loose(1, new(outward, y, z));

    public Posture Left(float outward, float y, float z) => Loose(-1, new(-outward, y, z));

    public Posture Hands(float outward, float y, float z) => Left(outward, y, z).Right(outward, y, z);

    /// <summary>A loose hand at a point in the figure's own space.</summary>
    public Posture Touch(int side, float x, float y, float z) => Loose(side, ChestFrame.Inverted * new Vector3(x, y, z));

    /// <summary>The right fist round an item, which is placed and turned in the figure's own space.</summary>
    public Posture Wield(float x, float y, float z, float pitch = 0, float yaw = 0, float roll = 0) =>
        Grip(1, new(x, y, z), new(pitch, yaw, roll));

    /// <summary>The left fist, as in <see cref="Wield"/>.</summary>
    public Posture Offhand(float x, float y, float z, float pitch = 0, float yaw = 0, float roll = 0) =>
        Grip(-1, new(x, y, z), new(pitch, yaw, roll));

    /// <summary>Puts the left hand on the wielded item, at a point in the item's own space.</summary>
    public Posture Support(float x, float y, float z, float roll = 0)
    {
        var offset = new Vector3(x, y, z);
        var place = ChestFrame * this[RightHand] + Quaternion.FromEuler(this[RightGripAngles]) * offset;
        return Grip(-1, place, this[RightGripAngles] + new Vector3(0, 0, roll)).Set(SupportOffset, offset).Joined(1);
    }

    public Posture Fists(float closed) => Fists(closed, closed);

    public Posture Fists(float left, float right) =>
        Set(LeftArmStyle, this[LeftArmStyle] with { Y = left }).Set(RightArmStyle, this[RightArmStyle] with { Y = right });

    public Posture Elbows(float lift) => Elbows(lift, lift);

    public Posture Elbows(float left, float right) =>
        Set(LeftArmStyle, this[LeftArmStyle] with { Z = left }).Set(RightArmStyle, this[RightArmStyle] with { Z = right });

    /// <summary>Both feet flat on the ground, toes slightly out.</summary>
    public Posture Feet(float outward, float leftZ, float rightZ) => Foot(-1, outward, 0, leftZ).Foot(1, outward, 0, rightZ);

    /// <summary>A foot, <paramref name="y"/> above the ground. Pitch rolls it onto its toes, or back onto its heel.</summary>
    public Posture Foot(int side, float outward, float y, float z, float pitch = 0, float toeOut = 8) =>
        Set(OnSide(LeftFoot, side), new(outward * side, y, z)).Set(OnSide(LeftFootAngles, side), new(pitch, toeOut * side, 0));

    /// <summary>The whole pose swung round the figure's origin.</summary>
    public Posture Turned(float yaw) => From(channel => channel switch
    {
        HipsOffset or LeftFoot or RightFoot => Quaternion.FromYaw(yaw) * this[channel],
        HipsAngles or LeftFootAngles or RightFootAngles or LeftGripAngles or RightGripAngles => this[channel] + new Vector3(0, yaw, 0),
        _ => this[channel],
    });

    public Posture Nudge(PostureChannel channel, float x, float y = 0, float z = 0) => Set(channel, this[channel] + new Vector3(x, y, z));

    private Posture Loose(int side, Vector3 point) => Hand(side, point, firmness: 0);

    private Posture Grip(int side, Vector3 point, Vector3 angles)
    {
        var style = OnSide(LeftArmStyle, side);
        return Set(style, this[style] with { Y = 1 }).Set(OnSide(LeftGripAngles, side), angles).Hand(side, ChestFrame.Inverted * point, 1);
    }

    private Posture Hand(int side, Vector3 point, float firmness)
    {
        var style = OnSide(LeftArmStyle, side);
        return Set(OnSide(LeftHand, side), point).Set(style, this[style] with { X = firmness }).Joined(side < 0 ? 0 : this[Extras].Y);
    }

    private Posture Joined(float firmness) => Set(Extras, this[Extras] with { Y = firmness });

    private Posture Set(PostureChannel channel, Vector3 value)
    {
        Vector3[] changed = [.. values];
        changed[(int)channel] = value;
        return new Posture(changed);
    }
}
