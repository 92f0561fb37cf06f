namespace Verdane.Engine.Maths;

/// <summary>Angles are degrees; Euler angles apply Z, then X, then Y. In <c>a * b</c>, <c>b</c> turns first.</summary>
public static class QuaternionExtensions
{
    extension(Quaternion rotation)
    {
        public Quaternion Inverted => Quaternion.Conjugate(rotation);

        /// <summary>The rotation with left and right swapped, as one hand's is for the other.</summary>
        public Quaternion Mirrored => new(rotation.X, -rotation.Y, -rotation.Z, rotation.W);

        /// <summary>No turn at all for a zero quaternion.</summary>
        public Quaternion Normalized => rotation.LengthSquared() < 1e-12f ? Quaternion.Identity : Quaternion.Normalize(rotation);

        /// <summary>Pitch, yaw and roll, each in [0, 360).</summary>
        public Vector3 Euler
        {
            get
            {
                var basis = Matrix4x4.CreateFromQuaternion(rotation.Normalized);
                var level = MathF.Sqrt(basis.M31 * basis.M31 + basis.M33 * basis.M33);
                var pitch = MathF.Atan2(-basis.M32, level);

                // Looking straight up or down, yaw and roll are one and the same turn.
                var (yaw, roll) = level > 1e-4f
                    ? (MathF.Atan2(basis.M31, basis.M33), MathF.Atan2(basis.M12, basis.M22))
                    : (MathF.Atan2(-basis.M13, basis.M11), 0);
                var degrees = new Vector3(pitch, yaw, roll) * Scalar.ToDegrees;
                return new Vector3(Scalar.Wrap(degrees.X, 360), Scalar.Wrap(degrees.Y, 360), Scalar.Wrap(degrees.Z, 360));
            }
        }

        /// <summary>The turn as an axis and 0 to 360 degrees about it.</summary>
        public (Vector3 Axis, float Degrees) AxisAngle
        {
            get
            {
                var axis = new Vector3(rotation.X, rotation.Y, rotation.Z);
                var length = axis.Length();
                return (length < 1e-7f ? Vector3.UnitX : axis / length, 2 * MathF.Atan2(length, rotation.W) * Scalar.ToDegrees);
            }
        }

        public static Vector3 operator *(Quaternion turn, Vector3 vector) => Vector3.Transform(vector, turn);

        public static Quaternion FromEuler(float pitch, float yaw, float roll) =>
            Quaternion.CreateFromYawPitchRoll(yaw * Scalar.ToRadians, pitch * Scalar.ToRadians, roll * Scalar.ToRadians);

        public static Quaternion FromEuler(Vector3 euler) => Quaternion.FromEuler(euler.X, euler.Y, euler.Z);

        public static Quaternion FromYaw(float yaw) => Quaternion.AroundAxis(Vector3.UnitY, yaw);

        public static Quaternion AroundAxis(Vector3 axis, float degrees) =>
            axis.Normalized is var unit && unit == Vector3.Zero
                ? Quaternion.Identity
                : Quaternion.CreateFromAxisAngle(unit, degrees * Scalar.ToRadians);

        public static Quaternion Look(Vector3 forward) => Quaternion.Look(forward, Vector3.UnitY);

        /// <summary>Points +Z along <paramref name="forward"/>; no turn for a zero vector.</summary>
        public static Quaternion Look(Vector3 forward, Vector3 up)
        {
            var z = forward.Normalized;
            var x = Vector3.Cross(up, z).Normalized;
            if (x == Vector3.Zero)
                return Quaternion.Between(Vector3.UnitZ, z);
            var y = Vector3.Cross(z, x);
            return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        }

        /// <summary>The shortest turn from one direction to another.</summary>
        public static Quaternion Between(Vector3 from, Vector3 to)
        {
            var (a, b) = (from.Normalized, to.Normalized);
            var cosine = Vector3.Dot(a, b);
            if (cosine > -0.999999f)
                return new Quaternion(Vector3.Cross(a, b), 1 + cosine).Normalized;
            return Quaternion.AroundAxis((MathF.Abs(a.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX).OnPlane(a), 180);
        }

        /// <summary>0 to 180.</summary>
        public static float Angle(Quaternion from, Quaternion to) =>
            MathF.Abs(Scalar.AngleBetween(0, (from.Inverted * to).AxisAngle.Degrees));

        /// <summary>Along the shortest arc, with <paramref name="t"/> clamped to 0..1.</summary>
        public static Quaternion Mix(Quaternion from, Quaternion to, float t) => Quaternion.Slerp(from, to, Scalar.Clamp01(t)).Normalized;

        public static Quaternion Approach(Quaternion current, Quaternion target, float maxDegrees) =>
            Quaternion.Angle(current, target) is var angle && angle <= maxDegrees
                ? target
                : Quaternion.Mix(current, target, maxDegrees / angle);
    }
}
