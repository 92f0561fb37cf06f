namespace Verdane.Engine.Animation;

/// <summary>The bones that a layer moves.</summary>
public sealed class BoneMask
{
    private readonly HashSet<BoneName> bones = [];

    /// <summary>A bone and everything below it.</summary>
    public static BoneMask Branch(Skeleton skeleton, BoneName top) => new BoneMask().WithBranch(skeleton, top);

    public BoneMask With(BoneName bone)
    {
        bones.Add(bone);
        return this;
    }

    public BoneMask WithBranch(Skeleton skeleton, BoneName top)
    {
        var branch = new HashSet<int>();
        for (var i = 0; i < skeleton.Count; i++)
        {
            var bone = skeleton.Bones[i];
            if (bone.Name == top || branch.Contains(bone.Parent))
            {
                branch.Add(i);
                With(bone.Name);
            }
        }

        return this;
    }

    internal bool Contains(BoneName bone) => bones.Contains(bone);
}
