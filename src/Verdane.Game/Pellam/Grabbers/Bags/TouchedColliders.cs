namespace Verdane.Game.Pellam;

/// <summary>Which colliders of which things are inside a trigger.</summary>
internal sealed class TouchedColliders<T> where T : class
{
    private readonly Dictionary<T, HashSet<Collider>> touched = [];

    public void Add(T thing, Collider collider)
    {
        if (!touched.TryGetValue(thing, out var colliders))
            touched[thing] = colliders = [];
        colliders.Add(collider);
    }

    /// <summary>Whether that was the last one of the thing.</summary>
    public bool Remove(T thing, Collider collider)
    {
        if (!touched.TryGetValue(thing, out var colliders))
            return true;
        colliders.Remove(collider);
        return colliders.Count == 0;
    }

    public void Forget(T thing) => touched.Remove(thing);

    /// <summary>Null when the thing is known by other means than touch.</summary>
    public HashSet<Collider>? Of(T thing) => touched.GetValueOrDefault(thing);
}
