namespace Verdane.Engine.Maths;

/// <summary>Left-handed: +X right, +Y up, +Z forward. Angles are degrees.</summary>
public static class Vector3Extensions
{
    internal const float ShortestDirection = 1e-5f;

    extension(Vector3 vector)
    {
        public static Vector3 Up => Vector3.UnitY;

        public static Vector3 Down => -Vector3.UnitY;

        public static Vector3 Right => Vector3.UnitX;

        public static Vector3 Left => -Vector3.UnitX;

        public static Vector3 Forward => Vector3.UnitZ;

        public static Vector3 Back => -Vector3.UnitZ;

        /// <summary>Zero for a vector too short to have a direction.</summary>
        public Vector3 Normalized => vector.Length() is > ShortestDirection and var length ? vector / length : Vector3.Zero;

        /// <summary>Without its height.</summary>
        public Vector3 Flat => new(vector.X, 0, vector.Z);

        public Vector2 XZ => new(vector.X, vector.Z);

        public Vector2 XY => new(vector.X, vector.Y);

        public bool AllFinite => float.IsFinite(vector.X + vector.Y + vector.Z);

        /// <summary>The heading, clockwise from +Z seen from above, in (-180, 180].</summary>
        public float Yaw => MathF.Atan2(vector.X, vector.Z) * Scalar.ToDegrees;

        public Vector3 LimitedTo(float length) => vector.LengthSquared() > length * length ? vector.Normalized * length : vector;

        /// <summary>The part of the vector that lies along an axis of any length.</summary>
        public Vector3 Along(Vector3 axis) =>
            axis.LengthSquared() is > 1e-20f and var squared ? axis * (Vector3.Dot(vector, axis) / squared) : Vector3.Zero;

        public Vector3 OnPlane(Vector3 normal) => vector - vector.Along(normal);

        /// <summary>Clamps <paramref name="t"/> to 0..1; <see cref="Vector3.Lerp(Vector3, Vector3, float)"/> does not.</summary>
        public static Vector3 Mix(Vector3 from, Vector3 to, float t) => from + (to - from) * Scalar.Clamp01(t);

        public static Vector3 Approach(Vector3 current, Vector3 target, float maxStep) =>
            Vector3.Distance(current, target) <= MathF.Max(maxStep, ShortestDirection)
                ? target
                : current + (target - current).Normalized * maxStep;

        /// <inheritdoc cref="Scalar.Spring"/>
        public static Vector3 Spring(Vector3 current, Vector3 target, ref Vector3 velocity, float smoothTime, float elapsed) => new(
            Scalar.Spring(current.X, target.X, ref velocity.X, smoothTime, elapsed),
            Scalar.Spring(current.Y, target.Y, ref velocity.Y, smoothTime, elapsed),
            Scalar.Spring(current.Z, target.Z, ref velocity.Z, smoothTime, elapsed));

        /// <summary>0 to 180; 0 when either is zero.</summary>
        public static float Angle(Vector3 from, Vector3 to) =>
            MathF.Atan2(Vector3.Cross(from, to).Length(), Vector3.Dot(from, to) + 0f) * Scalar.ToDegrees;

        /// <summary>Positive for a turn that is clockwise seen from the tip of the axis.</summary>
        public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) =>
            Vector3.Angle(from, to) * Scalar.Sign(Vector3.Dot(axis, Vector3.Cross(from, to)));
    }
}
