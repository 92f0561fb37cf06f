namespace Verdane.Engine.Animation;

/// <summary>
/// The legs of a <see cref="TrackedBody"/>: the feet stay where the animation has them while the hips come down, and look for holds on
/// a wall when there is nothing to stand on.
/// </summary>
internal sealed class TrackedLegs
{
    /// <summary>How much of the way that the hips go back the feet go too, so that the weight stays above them.</summary>
    private const float ShareOfBalance = 0.5f;

    private readonly BoneTree tree;
    private readonly Transform hips;
    private readonly (TwoBoneSolver Bones, WallFoot Foot)[] legs;
    private readonly Pose[] animated = new Pose[2];
    private readonly float length;

    private TrackedLegs(BoneTree tree, TwoBoneSolver left, TwoBoneSolver right)
    {
        this.tree = tree;
        hips = tree[BodyBone.Hips];
        legs = [(left, new WallFoot(-1)), (right, new WallFoot(1))];
        length = tree.Skeleton.RestPosition(BodyBone.Hips).Y;
    }

    public static TrackedLegs? Of(BoneTree tree)
    {
        TwoBoneSolver? Find(BodyBone thigh, BodyBone shin, BodyBone foot) =>
            (tree.Find(thigh), tree.Find(shin), tree.Find(foot)) is ({ } hip, { } knee, { } ankle) ? new(hip, knee, ankle) : null;

        return Find(BodyBone.LeftThigh, BodyBone.LeftShin, BodyBone.LeftFoot) is { } left
            && Find(BodyBone.RightThigh, BodyBone.RightShin, BodyBone.RightFoot) is { } right
            ? new TrackedLegs(tree, left, right)
            : null;
    }

    public void NoteAnimatedFeet()
    {
        for (var index = 0; index < legs.Length; index++)
            animated[index] = legs[index].Bones.Tip.Pose;
    }

    public void Forget()
    {
        foreach (var (_, foot) in legs)
            foot.LetGo();
    }

    public void Stand(Quaternion heading, float hipsBack, LayerMask footholds, PoseJournal journal)
    {
        var scaled = length * tree.Transform.WorldScale.Y;
        var isHanging = footholds.Bits != 0 && !Probe.CastRay(hips.Position, Vector3.Down, out _, scaled * 1.35f, footholds, triggers: false);
        if (!isHanging)
            Forget();

        for (var index = 0; index < legs.Length; index++)
        {
            var (bones, foot) = legs[index];
            var goal = animated[index];
            goal = goal with { Position = goal.Position - heading * Vector3.UnitZ * hipsBack * ShareOfBalance };
            if (isHanging)
                goal = foot.Climb(hips.Position, heading, scaled, footholds, mayStep: !legs[1 - index].Foot.IsStepping) ?? goal;

            var knee = hips.Position + heading * new Vector3(foot.Side * 0.45f, 0, 1);
            bones.Reach(goal.Position, knee, heading * Vector3.Forward, journal);
            journal.Turn(bones.Tip, goal.Rotation);
        }
    }
}
