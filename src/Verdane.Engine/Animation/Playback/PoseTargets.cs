/*
 * Looks each name up once and keeps the answer, even a miss, so a child added later under a missed
 * name is not found.
 */
namespace Verdane.Engine.Animation;

/// <summary>Finds what clips name, among the bones or else among an object's children, and remembers how each rests.</summary>
internal sealed class PoseTargets(SceneObject owner, BoneTree? bones)
{
    private readonly Dictionary<BoneName, (Transform? Transform, RestPose AtRest)> found = [];

    public (Transform? Transform, RestPose AtRest) this[BoneName name] =>
        found.TryGetValue(name, out var target) ? target : found[name] = Find(name);

    private (Transform?, RestPose) Find(BoneName name)
    {
        if (bones?.Skeleton.IndexOf(name) is >= 0 and { } index)
        {
            var bone = bones.Skeleton.Bones[index];
            // A bone's rest comes from the skeleton, whatever its transform holds now.
            return (bones.Transforms[index], new RestPose(bone.Position, bone.Rotation, Vector3.One));
        }

        var child = name == BoneName.Self ? owner.Transform : owner.Find(name.Text)?.Transform;
        // A child's rest is its local pose at the first lookup, which must therefore come before
        // anything poses it.
        return (child, child is null ? default : new RestPose(child.LocalPosition, child.LocalRotation, child.LocalScale));
    }
}
