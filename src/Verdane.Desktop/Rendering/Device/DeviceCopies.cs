/*
 * Caches copies by resource Id and holds their owners only weakly, so that the cache keeps no
 * resource alive. Sweep has to be called for the copies of collected owners to be freed.
 */
namespace Verdane.Desktop.Rendering;

/// <summary>The device's copies of one kind of resource, made on first use and freed once the resource has been collected.</summary>
internal sealed class DeviceCopies<TResource, TCopy>(Func<TResource, TCopy> create)
    where TResource : RenderResource
    where TCopy : IDisposable
{
    private readonly Dictionary<int, (WeakReference<TResource> Owner, TCopy Copy)> copies = [];
    private int collectionsAtLastSweep;

    public TCopy this[TResource resource]
    {
        get
        {
            if (!copies.TryGetValue(resource.Id, out var entry))
                copies[resource.Id] = entry = (new WeakReference<TResource>(resource), create(resource));

            return entry.Copy;
        }
    }

    public void Sweep()
    {
        // Generation 2 collections raise this count too. An owner lost to a generation 0
        // collection waits for the next rise.
        if (collectionsAtLastSweep == GC.CollectionCount(1))
            return;

        collectionsAtLastSweep = GC.CollectionCount(1);
        foreach (var (id, entry) in copies)
        {
            if (!entry.Owner.TryGetTarget(out _))
            {
                entry.Copy.Dispose();
                // Dictionary allows removal during enumeration.
                copies.Remove(id);
            }
        }
    }
}
