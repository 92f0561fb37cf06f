/*
 * Builds the clips for an unarmed person on foot. A Gait holds a carriage and a stride, and Bake
 * turns it into a clip; the faster and sideways gaits are copies of Running or Walking with some
 * values replaced, so a change to either spreads to its copies. Idle is keyed by hand, and Falls
 * supplies the death and the rise. Static fields are set in order, so the gaits must stay above
 * the clips baked from them.
 */
using static Verdane.Content.Clips.Posture;

namespace Verdane.Content.Clips;

/// <summary>A living person getting about with empty hands. The gaits carry root motion and step events.</summary>
public static class MovementClips
{
    /// <summary>
    /// The speeds go into the strides below, so changing one changes the baked clips and their root
    /// motion.
    /// </summary>
    public const float WalkSpeed = 1.4f;
    public const float RunSpeed = 3.6f;
    public const float SprintSpeed = 6;
    public const float StrafeSpeed = 2.6f;

    private static readonly Choreography Moves = new("");

    internal static readonly Gait Walking = new(Stand.Hips(0, -0.014f, 0.01f).Torso(3).Gaze(), new(WalkSpeed, 0.94f, 0.57f, 0.06f));

    internal static readonly Gait Running =
        new(Stand.Hips(0, -0.05f, 0.03f).Torso(18).Gaze(3).Hands(0.26f, 1.1f, 0.17f).Fists(0.85f).Elbows(14),
            new(RunSpeed, 0.66f, 0.33f, 0.2f))
        {
            Bounce = 0.032f, ArmSwing = (0.21f, 0.21f), StanceWidth = 0.08f,
        };

    /// <summary>
    /// Starts from Running's carriage, keeping its fists and elbows, and inherits its bounce and
    /// stance width.
    /// </summary>
    internal static readonly Gait Sprinting = Running with
    {
        Carriage = Running.Carriage.Hips(0, -0.07f, 0.08f).Torso(36).Gaze(6).Hands(0.26f, 1.16f, 0.18f),
        Stride = new(SprintSpeed, 0.55f, 0.25f, 0.32f),
        ArmSwing = (0.3f, 0.3f),
        Twist = 9,
    };

    /// <summary>
    /// Shifts the weight to one side, then the other. The last 1.4 s blend back to Stand, which
    /// closes the loop.
    /// </summary>
    public static readonly MotionClip Idle = Moves.Loop("Idle", 6,
        (0, Stand),
        (1.6f, Stand.Hips(0.025f, -0.025f, 0, roll: 2).Torso(-2, 3, -3).Gaze(0, 9)),
        (3, Stand.Hips(0.02f, -0.02f, 0, roll: 2).Torso(2, 2, -2).Gaze(2, 7)),
        (4.6f, Stand.Hips(-0.02f, -0.025f, 0, roll: -2).Torso(-2, -3, 3).Gaze(-1, -8)));

    public static readonly MotionClip Walk = Walking.Bake(Moves, "Walk");
    public static readonly MotionClip Run = Running.Bake(Moves, "Run");
    public static readonly MotionClip Sprint = Sprinting.Bake(Moves, "Sprint");

    /// <summary>
    /// Running in eight directions, clockwise from straight ahead. The hips stay square, so an aim layered on top holds true.
    /// </summary>
    public static readonly IReadOnlyList<MotionClip> Strafes =
        [.. Enumerable.Range(0, 8).Select(index => Strafing(Scalar.AngleBetween(0, index * 45)).Bake(Moves, $"Strafe{index * 45}"))];

    /// <summary>Walking in eight directions, clockwise from straight ahead, with the hips square for an aim.</summary>
    public static readonly IReadOnlyList<MotionClip> Steps =
        [.. Enumerable.Range(0, 8).Select(index => Stepping(Scalar.AngleBetween(0, index * 45)).Bake(Moves, $"Step{index * 45}"))];

    /// <summary>Stepping on the spot, turning 90 degrees a cycle by root motion.</summary>
    public static readonly MotionClip TurnLeft = Turn("TurnLeft", -90);

    /// <inheritdoc cref="TurnLeft"/>
    public static readonly MotionClip TurnRight = Turn("TurnRight", 90);

    public static readonly MotionClip Death = Falls.Backward(Moves, "Death", Stand, isHard: false);

    /// <summary>
    /// Sets Weight on a copy, so the other clips built from Moves keep theirs.
    /// </summary>
    public static readonly MotionClip GetUp = Falls.Rise(Moves with { Weight = 0.6f }, "GetUp", Stand).Raises(ClipEvents.Respawned, 0.9f);

    /// <summary>
    /// Drops Running's lean and twist to keep the upper body steady, but keeps its arm carriage.
    /// Callers index the eight results by heading / 45, so 6 is 270 degrees, straight left.
    /// </summary>
    internal static Gait Strafing(float heading) => Running with
    {
        Carriage = Running.Carriage.Hips(0, -0.07f, 0).Torso(6).Gaze(),
        Stride = new(StrafeSpeed, 0.58f, 0.4f, 0.11f),
        Heading = heading,
        Twist = 0,
        Bounce = 0.016f,
        StanceWidth = 0.11f,
        ArmSwing = (0.07f, 0.07f),
    };

    /// <summary>
    /// Keeps Walking's stride, so each direction has the same speed. Even heading 0 differs from
    /// Walk, having no twist and less arm swing.
    /// </summary>
    private static Gait Stepping(float heading) => Walking with { Heading = heading, Twist = 0, ArmSwing = (0.04f, 0.04f) };

    private static MotionClip Turn(string name, float yaw)
    {
        // A stride speed of 0 keeps the feet on the spot. Cycle samples the gait through At
        // instead of Bake, so that the yaw can be added over exactly one stride.
        var stepping = Walking with { Stride = new(0, 0.8f, 0.6f, 0.05f), Heading = 180, ArmSwing = (0.03f, 0.03f), Twist = 3 };
        return Moves.Cycle(name, stepping.Stride.Seconds, stepping.At, yaw: yaw);
    }
}
