namespace Verdane.Engine.Maths;

public static class Vector2Extensions
{
    extension(Vector2 vector)
    {
        /// <summary>Zero for a vector too short to have a direction.</summary>
        public Vector2 Normalized =>
            vector.Length() is > Vector3Extensions.ShortestDirection and var length ? vector / length : Vector2.Zero;

        /// <summary>Reads the vector as x and z.</summary>
        public Vector3 OnGround(float height = 0) => new(vector.X, height, vector.Y);

        public Vector2 LimitedTo(float length) => vector.LengthSquared() > length * length ? vector.Normalized * length : vector;

        /// <summary>Turned anticlockwise, with y up.</summary>
        public Vector2 Rotated(float degrees)
        {
            var (sin, cos) = MathF.SinCos(degrees * Scalar.ToRadians);
            return new Vector2(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
        }

        public static Vector2 Mix(Vector2 from, Vector2 to, float t) => from + (to - from) * Scalar.Clamp01(t);

        public static Vector2 Approach(Vector2 current, Vector2 target, float maxStep) =>
            Vector3.Approach(current.OnGround(), target.OnGround(), maxStep).XZ;

        /// <summary>Degrees, positive anticlockwise with y up.</summary>
        public static float SignedAngle(Vector2 from, Vector2 to) =>
            MathF.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to) + 0f) * Scalar.ToDegrees;
    }
}
