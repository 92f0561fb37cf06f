using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>Sets a posture walking. The left foot lands at the start of the cycle and the right one halfway.</summary>
internal sealed record Gait(Posture Carriage, Stride Stride)
{
    private const float LegReach = 0.827f;
    private const float HipJointY = 0.92f;

    /// <summary>The direction of travel, in degrees to the right of where the body faces.</summary>
    public float Heading { get; init; }

    public float StanceWidth { get; init; } = 0.1f;

    public float Bounce { get; init; } = 0.02f;

    /// <summary>How far the hips turn with each step, in degrees; the shoulders turn against them.</summary>
    public float Twist { get; init; } = 7;

    /// <summary>How far the body rocks from side to side, in degrees.</summary>
    public float Rock { get; init; } = 1.5f;

    /// <summary>How far each hand swings forward, in metres.</summary>
    public (float Left, float Right) ArmSwing { get; init; } = (0.18f, 0.18f);

    /// <summary>How lame a leg is, from 0 to 1: positive for the right, negative for the left.</summary>
    public float Limp { get; init; }

    /// <summary>How far the head lolls behind the body's movement, in degrees.</summary>
    public float Loll { get; init; }

    /// <summary>Whether its steps are to be told from those of a walk.</summary>
    public bool HasRunningSteps { get; init; }

    public MotionClip Bake(Choreography choreography, string name)
    {
        var (left, right) = MathF.Abs(Heading) > 100 ? (ClipEvents.StepBackLeft, ClipEvents.StepBackRight)
            : HasRunningSteps ? (ClipEvents.RunStepLeft, ClipEvents.RunStepRight)
            : (ClipEvents.StepLeft, ClipEvents.StepRight);
        return choreography.Cycle(name, Stride.Seconds, At, Quaternion.FromYaw(Heading) * Vector3.UnitZ * Stride.Distance)
            .Raises(left, 0.02f)
            .Raises(right, 0.52f);
    }

    public Posture At(float phase)
    {
        var leftLeads = Spline.Wave(phase + 0.3f);
        var overLeft = Spline.Wave(phase - Stride.Planted / 2 + 0.25f);

        // A walker vaults over the planted leg; a runner sinks into it.
        var rise = Spline.Wave(2 * phase - Stride.Planted + 0.25f) * (Stride.Planted > 0.5f ? Bounce : -Bounce);
        var lurch = Limp * Spline.Wave(phase + 0.5f - Stride.Planted / 2 + 0.25f);
        var posture = Carriage
            .Nudge(HipsOffset, -overLeft * Rock * 0.008f, rise - lurch * 0.025f)
            .Nudge(HipsAngles, 0, leftLeads * Twist + Limp * 12)
            .Nudge(TorsoAngles, lurch * 9 - rise * 50, leftLeads * Twist * -2.2f, overLeft * Rock * (1 + MathF.Abs(Limp)))
            .Nudge(HeadAngles, Loll * Spline.Wave(2 * phase - 0.2f) / 2, leftLeads * Twist * 1.2f - Limp * 12,
                Loll * Spline.Wave(phase - 0.2f))
            .Nudge(LeftHand, 0, SwingRise(-leftLeads, ArmSwing.Left) - rise, -leftLeads * ArmSwing.Left)
            .Nudge(RightHand, 0, SwingRise(leftLeads, ArmSwing.Right) - rise, leftLeads * ArmSwing.Right);
        return WithinReach(Step(Step(posture, -1, phase), 1, phase + 0.5f));
    }

    private static float SwingRise(float swing, float reach) => reach * swing * (0.25f + 0.3f * swing);

    /// <summary>Lowers the hips as far as both legs need, so that a long stride never pulls a foot off the ground.</summary>
    private static Posture WithinReach(Posture posture)
    {
        var drop = 0f;
        foreach (var side in (int[])[-1, 1])
        {
            var joint = posture[HipsOffset] + Quaternion.FromYaw(posture[HipsAngles].Y) * new Vector3(side * HumanRig.HipX, HipJointY, 0);
            var leg = joint - PostureSolver.Ankle(posture, side);
            drop = MathF.Max(drop, leg.Y - MathF.Sqrt(MathF.Max(0.1f, LegReach * LegReach - leg.Flat.LengthSquared())));
        }

        return posture.Nudge(HipsOffset, 0, -drop);
    }

    private Posture Step(Posture posture, int side, float phase)
    {
        var (ahead, height, roll) = Stride.Foot(phase);
        var direction = Quaternion.FromYaw(Heading) * Vector3.UnitZ;
        var lameness = MathF.Max(0, Limp * side);

        // Going sideways, one foot passes in front of the other.
        var stagger = -side * direction.X * 0.12f;
        var trail = direction.Z * Stride.Distance * Stride.Planted * 0.08f;
        var place = direction * ahead + new Vector3(side * StanceWidth, 0, stagger - trail);
        var toeOut = 5 + lameness * 30 + side * direction.X * 25;
        var pitch = roll * (direction.Z > 0.1f ? 42 * direction.Z : 0) + (direction.Z > 0.1f ? 0 : height * 120);
        return posture.Foot(side, place.X * side, height * (1 - lameness * 0.9f), place.Z, pitch, toeOut);
    }
}
