/*
 * Collects bone names and weighs them 1, others 0. ChannelTable copies the weights when a graph is
 * made, so bones added later don't reach that graph.
 */
namespace Verdane.Engine.Animation;

/// <summary>The bones a layer moves.</summary>
public sealed class BoneMask
{
    private readonly HashSet<BoneName> bones = [];

    /// <summary>A bone and everything below it.</summary>
    public static BoneMask Branch(Skeleton skeleton, BoneName top)
    {
        var mask = new BoneMask();
        var branch = new HashSet<int>();
        // One forward pass finds the whole branch only if parents come before their children.
        for (var i = 0; i < skeleton.Count; i++)
        {
            var bone = skeleton.Bones[i];
            if (bone.Name == top || branch.Contains(bone.Parent))
            {
                branch.Add(i);
                mask.With(bone.Name);
            }
        }

        return mask;
    }

    public BoneMask With(BoneName bone)
    {
        bones.Add(bone);
        return this;
    }

    internal float WeightOf(BoneName bone) => bones.Contains(bone) ? 1 : 0;
}
