namespace Verdane.Engine.Maths;

/// <summary>A position and a rotation.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public Pose(Vector3 position, float yaw = 0) : this(position, Quaternion.FromYaw(yaw))
    {
    }

    public static Pose Identity => new(Vector3.Zero, Quaternion.Identity);

    public Vector3 Forward => Rotation * Vector3.UnitZ;

    public Pose Inverted => new(Rotation.Inverted * -Position, Rotation.Inverted);

    /// <summary>The pose with left and right swapped, as one hand's is for the other.</summary>
    public Pose Mirrored => new(Position with { X = -Position.X }, Rotation.Mirrored);

    // The record's own would print every property, and Inverted has one of its own without end.
    public override string ToString() => $"{Position} turned {Rotation.Euler}";

    public static Pose Mix(Pose from, Pose to, float t) =>
        new(Vector3.Mix(from.Position, to.Position, t), Quaternion.Mix(from.Rotation, to.Rotation, t));

    public static Vector3 operator *(Pose frame, Vector3 point) => frame.Position + frame.Rotation * point;

    public static Pose operator *(Pose frame, Pose local) => new(frame * local.Position, frame.Rotation * local.Rotation);
}
