namespace Verdane.Headset;

/// <summary>Finds things by how near they are to a point or to a line.</summary>
internal static class Nearby
{
    // The player alone, with what they hold and wear, has dozens.
    private static readonly Collider[] Found = new Collider[256];

    /// <summary>The colliders around a point. There is room for one such search at a time.</summary>
    public static Colliders Around(Vector3 center, float radius, bool triggers = true) =>
        new(Found.AsSpan(0, Probe.OverlapSphere(center, radius, Found, triggers: triggers)));

    /// <summary>The colliders along the start of a line. There is room for one such search at a time.</summary>
    public static Colliders Along(Ray line, float length, float radius, bool triggers = true) =>
        new(Found.AsSpan(0, Probe.OverlapCapsule(line.Origin, line.At(length), radius, Found, triggers: triggers)));

    /// <summary>The first thing that is picked from the colliders around a point.</summary>
    public static T? Find<T>(Vector3 center, float radius, Func<Collider, T?> pick) where T : class
    {
        foreach (var collider in Around(center, radius))
        {
            if (pick(collider) is { } first)
                return first;
        }

        return null;
    }

    /// <summary>To be gone through once, and then forgotten: they would stay in memory together with their scene.</summary>
    public ref struct Colliders(Span<Collider> found)
    {
        private readonly Span<Collider> found = found;
        private int index = -1;

        public readonly Collider Current => found[index];

        public readonly Colliders GetEnumerator() => this;

        public bool MoveNext() => ++index < found.Length;

        public readonly void Dispose() => found.Clear();
    }
}
