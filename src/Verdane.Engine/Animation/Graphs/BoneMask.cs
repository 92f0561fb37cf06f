namespace Verdane.Engine.Animation;

/// <summary>The bones a layer moves, and how much.</summary>
public sealed class BoneMask
{
    private readonly Dictionary<BoneName, float> weights = [];

    /// <summary>A bone and everything below it.</summary>
    public static BoneMask Branch(Skeleton skeleton, BoneName top) => new BoneMask().WithBranch(skeleton, top);

    public BoneMask With(BoneName bone, float weight = 1)
    {
        weights[bone] = weight;
        return this;
    }

    public BoneMask WithBranch(Skeleton skeleton, BoneName top, float weight = 1)
    {
        var branch = new HashSet<int>();
        for (var i = 0; i < skeleton.Count; i++)
        {
            var bone = skeleton.Bones[i];
            if (bone.Name == top || branch.Contains(bone.Parent))
            {
                branch.Add(i);
                With(bone.Name, weight);
            }
        }

        return this;
    }

    internal float WeightOf(BoneName bone) => weights.GetValueOrDefault(bone);
}
