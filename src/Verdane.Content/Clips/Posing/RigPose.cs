namespace Verdane.Content.Clips;

/// <summary>Poses a rig from the root outwards in the figure's own space, and writes the result into a clip's frame.</summary>
internal sealed class RigPose(FigureRig rig, ClipFrame frame)
{
    private readonly Pose[] placed = new Pose[rig.Bones.Count];

    public Pose this[int bone] => placed[bone];

    public void PlaceRoot(Vector3 offset, Vector3 angles)
    {
        placed[0] = new Pose(rig.Bones[0].Position + offset, Quaternion.FromEuler(angles));
        frame.Shift(rig.Bones[0].Name, offset);
        frame.Turn(rig.Bones[0].Name, placed[0].Rotation);
    }

    /// <summary>Turns a bone relative to its parent.</summary>
    public void Bend(int bone, Vector3 angles) => Orient(bone, placed[rig.Bones[bone].Parent].Rotation * Quaternion.FromEuler(angles));

    /// <summary>Turns a bone relative to the whole figure.</summary>
    public void Orient(int bone, Quaternion rotation)
    {
        placed[bone] = new Pose(JointOf(bone), rotation);
        frame.Turn(rig.Bones[bone].Name, (placed[rig.Bones[bone].Parent].Rotation.Inverted * rotation).Normalized);
    }

    public Vector3 JointOf(int bone) => placed[rig.Bones[bone].Parent] * RestOffset(bone);

    /// <summary>Bends a limb so that its third bone starts at the target, or as near as it reaches.</summary>
    /// <param name="upper">The first of the limb's three consecutive bones.</param>
    /// <param name="target">Where the wrist or ankle goes.</param>
    /// <param name="hinge">The axis of the middle joint; +X at rest.</param>
    /// <param name="bend">1 if that joint points forward like a knee, -1 if backward like an elbow.</param>
    public void Reach(int upper, Vector3 target, Vector3 hinge, int bend)
    {
        var (first, second) = (RestOffset(upper + 1), RestOffset(upper + 2));
        var (a, b) = (first.Length(), second.Length());
        var toTarget = target - JointOf(upper);
        var direction = toTarget.Normalized;
        var distance = Scalar.Clamp(toTarget.Length(), MathF.Abs(a - b) + 0.01f, (a + b) * 0.9995f);
        var along = (a * a - b * b + distance * distance) / (2 * distance);
        hinge = hinge.OnPlane(direction).Normalized;
        var middle = direction * along + Vector3.Cross(direction, hinge) * bend * MathF.Sqrt(MathF.Max(0, a * a - along * along));

        Quaternion Aim(Vector3 rest, Vector3 posed) => Quaternion.Look(posed, hinge) * Quaternion.Look(rest, Vector3.UnitX).Inverted;
        Orient(upper, Aim(first, middle));
        Orient(upper + 1, Aim(second, direction * distance - middle));
    }

    private Vector3 RestOffset(int bone) => rig.Bones[bone].Position - rig.Bones[rig.Bones[bone].Parent].Position;
}
