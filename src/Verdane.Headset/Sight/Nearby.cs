namespace Verdane.Headset;

/// <summary>Finds things by how near they are to a point.</summary>
internal static class Nearby
{
    // The player alone, with what they hold and wear, has dozens.
    private static readonly Collider[] Found = new Collider[256];

    /// <summary>The first thing that is picked from the colliders there.</summary>
    public static T? Find<T>(Vector3 center, float radius, Func<Collider, T?> pick) where T : class
    {
        var count = Probe.OverlapSphere(center, radius, Found);
        var first = default(T);
        for (var i = 0; i < count && first is null; i++)
            first = pick(Found[i]);
        Array.Clear(Found, 0, count);
        return first;
    }
}
