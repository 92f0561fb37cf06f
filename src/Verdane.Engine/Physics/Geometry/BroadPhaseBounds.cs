namespace Verdane.Engine.Physics;

/// <summary>What the broad phase asks of bounds beyond the everyday.</summary>
internal static class BroadPhaseBounds
{
    extension(Bounds bounds)
    {
        /// <summary>Half the surface area: proportional to the chance that a query meets the box.</summary>
        public float Cost
        {
            get
            {
                var size = bounds.Size;
                return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
            }
        }

        public static Bounds Reaching(Vector3 center, Vector3 halfSize) => new(center - halfSize, center + halfSize);

        public static Bounds OfPoints(ReadOnlySpan<Vector3> points)
        {
            var all = Bounds.Empty;
            foreach (var point in points)
                all = all.Including(point);
            return all;
        }

        public bool Encloses(Bounds other) =>
            Vector3.LessThanOrEqualAll(bounds.Min, other.Min) && Vector3.LessThanOrEqualAll(other.Max, bounds.Max);

        public Bounds Swept(Vector3 motion) => bounds.Including(new Bounds(bounds.Min + motion, bounds.Max + motion));
    }
}
