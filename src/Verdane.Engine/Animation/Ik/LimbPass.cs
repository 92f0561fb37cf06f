/*
 * Bends arms and legs after the clips have posed them. Run starts the goals at the posed tips,
 * lets the posers change them, then solves each limb through one journal. MotionPlayer calls Undo
 * before it writes the next pose, so the journal only holds the latest pass.
 */
namespace Verdane.Engine.Animation;

/// <summary>A humanoid's IK pass: asks for goals, then bends the limbs to them.</summary>
internal sealed class LimbPass
{
    private readonly BoneTree bones;
    private readonly LimbGoals goals = new();
    private readonly PoseJournal journal = new();
    private readonly List<(LimbGoal Goal, TwoBoneSolver Solver, Vector3 Bend)> limbs = [];

    public LimbPass(BoneTree bones)
    {
        this.bones = bones;
        AddLimb(goals.LeftHand, BodyBone.LeftUpperArm, BodyBone.LeftForearm, BodyBone.LeftHand, Vector3.Back);
        AddLimb(goals.RightHand, BodyBone.RightUpperArm, BodyBone.RightForearm, BodyBone.RightHand, Vector3.Back);
        AddLimb(goals.LeftFoot, BodyBone.LeftThigh, BodyBone.LeftShin, BodyBone.LeftFoot, Vector3.Forward);
        AddLimb(goals.RightFoot, BodyBone.RightThigh, BodyBone.RightShin, BodyBone.RightFoot, Vector3.Forward);
    }

    public void Undo() => journal.Undo();

    public void Run(ILimbPoser[] posers)
    {
        foreach (var (goal, solver, _) in limbs)
        {
            (goal.Position, goal.Rotation) = solver.Tip.Pose;
            (goal.PositionWeight, goal.RotationWeight, goal.Hint) = (0, 0, null);
        }

        // Posers share the goals, so a later one sees and can overwrite what an earlier one set.
        foreach (var poser in posers)
        {
            if (poser is Component { IsLive: true })
                poser.OnPoseLimbs(goals);
        }

        foreach (var (goal, solver, bend) in limbs)
        {
            // A position that is refused skips the limb's rotation too.
            if (!Finite.Accepts(goal.Position, "goal of a limb", solver.Tip.Object))
                continue;

            if (goal.PositionWeight > 0)
            {
                // With weight 0.25 the target lies a quarter of the way from the posed tip to the
                // goal.
                var target = Vector3.Mix(solver.Tip.Position, goal.Position, goal.PositionWeight);
                solver.Reach(target, goal.Hint, bones.Transform.ToWorldDirection(bend), journal);
            }

            // Runs after Reach, because bending the limb also turns its tip. Position weight is 0,
            // as Reach has already placed the tip.
            journal.Pull(solver.Tip, new Pose(goal.Position, goal.Rotation), 0, goal.RotationWeight);
        }
    }

    private void AddLimb(LimbGoal goal, BodyBone root, BodyBone middle, BodyBone tip, Vector3 bend)
    {
        // If any of the three bones is missing, the limb is left out and its goal has no effect.
        if ((bones.Find(root), bones.Find(middle), bones.Find(tip)) is ({ } first, { } second, { } third))
            limbs.Add((goal, new TwoBoneSolver(first, second, third), bend));
    }
}
