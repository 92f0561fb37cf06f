namespace Verdane.Engine.Animation;

/// <summary>Bends the two bones above a tip so that the tip reaches a target.</summary>
public sealed class TwoBoneRule : BoneRule
{
    public required Transform Tip { get; set; }

    public Transform? Target { get; set; }

    /// <summary>What the middle joint bends towards.</summary>
    public Transform? Hint { get; set; }

    /// <summary>How much the tip takes the target's rotation.</summary>
    public float RotationWeight { get; set; } = 1;

    internal override void Apply(float weight, PoseJournal journal)
    {
        if (Target.Exists() && Tip.Parent is { Parent: { } root } middle)
        {
            var goal = Target.Pose;
            var hint = Hint.Exists() ? Vector3.Mix(middle.Position, Hint.Position, weight) : (Vector3?)null;
            new TwoBoneSolver(root, middle, Tip).Reach(Vector3.Mix(Tip.Position, goal.Position, weight), hint, root.Forward, journal);
            journal.Pull(Tip, goal, 0, weight * RotationWeight);
        }
    }
}
