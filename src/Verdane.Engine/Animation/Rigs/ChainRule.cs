namespace Verdane.Engine.Animation;

/// <summary>Bends all bones from a root down to a tip so that the tip reaches a target.</summary>
public sealed class ChainRule : BoneRule
{
    private const int MostPasses = 16;
    private const float CloseEnough = 1e-3f;

    private readonly List<Transform> chain = [];

    public required Transform Root { get; set; }

    public required Transform Tip { get; set; }

    public Transform? Target { get; set; }

    /// <summary>How much the tip takes the target's rotation.</summary>
    public float RotationWeight { get; set; } = 1;

    internal override void Apply(float weight, PoseJournal journal)
    {
        if (!Target.Exists() || !FindChain())
            return;

        var goal = Target.Pose;
        Span<Vector3> joints = stackalloc Vector3[chain.Count];
        Span<float> lengths = stackalloc float[chain.Count];
        for (var i = 0; i < chain.Count; i++)
        {
            joints[i] = chain[i].Position;
            lengths[i] = i == 0 ? 0 : Vector3.Distance(joints[i], joints[i - 1]);
        }

        Solve(joints, lengths, Vector3.Mix(Tip.Position, goal.Position, weight));
        for (var i = 0; i < chain.Count - 1; i++)
        {
            var start = chain[i].Position;
            journal.Turn(chain[i], Quaternion.Between(chain[i + 1].Position - start, joints[i + 1] - start) * chain[i].Rotation);
        }

        journal.Pull(Tip, goal, 0, weight * RotationWeight);
    }

    /// <summary>Drags the chain by its tip to the target and by its root back home, until both ends are in place.</summary>
    private static void Solve(Span<Vector3> joints, ReadOnlySpan<float> lengths, Vector3 target)
    {
        for (var pass = 0; pass < MostPasses && Vector3.Distance(joints[^1], target) > CloseEnough; pass++)
        {
            joints[^1] = target;
            for (var i = joints.Length - 2; i > 0; i--)
                joints[i] = joints[i + 1] + (joints[i] - joints[i + 1]).Normalized * lengths[i + 1];

            for (var i = 1; i < joints.Length; i++)
                joints[i] = joints[i - 1] + (joints[i] - joints[i - 1]).Normalized * lengths[i];
        }
    }

    private bool FindChain()
    {
        chain.Clear();
        for (var bone = Tip; bone is not null; bone = bone.Parent)
        {
            chain.Insert(0, bone);
            if (bone == Root)
                return true;
        }

        return false;
    }
}
