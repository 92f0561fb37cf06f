/*
 * Builds a bone list by chained calls, keeping each joint's index and model position so that
 * children can refer to it. A parent must therefore be added before its children.
 */
namespace Verdane.Engine.Animation;

/// <summary>Lays a skeleton out from joint positions in model space. Every bone rests unrotated.</summary>
public sealed class SkeletonBuilder(string name)
{
    private readonly List<SkeletonBone> bones = [];
    private readonly Dictionary<BoneName, (int Index, Vector3 Position)> joints = [];

    public SkeletonBuilder Root(BoneName bone, Vector3 position) => Add(bone, (-1, Vector3.Zero), position);

    public SkeletonBuilder Bone(BoneName bone, BoneName parent, Vector3 position) => Add(bone, joints[parent], position);

    public Skeleton Build() => new(name, bones);

    private SkeletonBuilder Add(BoneName bone, (int Index, Vector3 Position) parent, Vector3 position)
    {
        // Taken before the bone is added, the count is its index. A repeated name throws here.
        joints.Add(bone, (bones.Count, position));
        // With unrotated parents a plain difference is the local offset: 1.08 - 0.98 puts the
        // spine 0.1 above the hips.
        bones.Add(new SkeletonBone(bone, parent.Index, position - parent.Position, Quaternion.Identity));
        return this;
    }
}
