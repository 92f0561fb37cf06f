namespace Verdane.Engine.Animation;

/// <summary>
/// Makes changes to bones that can be taken back. Without that, a partly weighted change to a bone that no clip
/// rewrites would build on itself frame after frame.
/// </summary>
internal sealed class PoseJournal
{
    private readonly List<(Transform Bone, Pose Before, Pose After)> changes = [];

    public void Turn(Transform bone, Quaternion rotation)
    {
        var before = bone.LocalPose;
        bone.Rotation = rotation;
        changes.Add((bone, before, bone.LocalPose));
    }

    public void Move(Transform bone, Vector3 position)
    {
        var before = bone.LocalPose;
        bone.Position = position;
        changes.Add((bone, before, bone.LocalPose));
    }

    /// <summary>Moves and turns a bone part of the way to a pose.</summary>
    public void Pull(Transform bone, Pose pose, float positionWeight, float rotationWeight)
    {
        if (positionWeight > 0)
            Move(bone, Vector3.Mix(bone.Position, pose.Position, positionWeight));

        if (rotationWeight > 0)
            Turn(bone, Quaternion.Mix(bone.Rotation, pose.Rotation, rotationWeight));
    }

    /// <summary>Restores what nothing else has written since.</summary>
    public void Undo()
    {
        for (var i = changes.Count - 1; i >= 0; i--)
        {
            var (bone, before, after) = changes[i];
            bone.SetLocal(
                bone.LocalPosition == after.Position ? before.Position : bone.LocalPosition,
                bone.LocalRotation == after.Rotation ? before.Rotation : bone.LocalRotation);
        }

        changes.Clear();
    }

    /// <summary>Lets the changes stand.</summary>
    public void Forget() => changes.Clear();
}
