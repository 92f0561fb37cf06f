namespace Verdane.Engine.Physics;

/// <summary>Finds the colliders in an area or along a path.</summary>
internal sealed class ColliderIndex
{
    private readonly BoundsTree<ColliderEntry>[] trees = [new(), new(), new(), new(), new()];

    /// <summary>The colliders that have only moved, by layer: a ground probe need not wait for hit boxes.</summary>
    private readonly List<ColliderEntry>[] moved = [.. Enumerable.Range(0, Layers.Count).Select(_ => new List<ColliderEntry>())];

    /// <summary>The colliders that may be about to join any layer.</summary>
    private readonly List<ColliderEntry> unsettled = [];

    private int movedLayers;

    public BoundsTree<ColliderEntry> this[ColliderRole role] => trees[(int)role];

    public void QueueUnsettled(ColliderEntry entry) => unsettled.Add(entry);

    public void QueueMoved(ColliderEntry entry)
    {
        moved[entry.Layer].Add(entry);
        movedLayers |= 1 << entry.Layer;
    }

    /// <summary>Catches up with every change that concerns these layers.</summary>
    public void Refresh(int layers = ~0)
    {
        while (unsettled.Count > 0 || (movedLayers & layers) != 0)
        {
            var queue = unsettled;
            if (queue.Count == 0)
            {
                var layer = BitOperations.TrailingZeroCount(movedLayers & layers);
                movedLayers &= ~(1 << layer);
                queue = moved[layer];
            }

            for (var index = 0; index < queue.Count; index++)
                queue[index].Refresh();
            queue.Clear();
        }
    }

    public void ReconsiderAll()
    {
        using var all = ListLease<ColliderEntry>.Take();
        foreach (var tree in trees)
            tree.Collect(new Bounds(new Vector3(float.MinValue), new Vector3(float.MaxValue)), ~0, all.List);
        foreach (var entry in all.List)
            entry.Reconsider();
    }

    public void Collect(Bounds area, int layers, bool triggers, List<ColliderEntry> found)
    {
        Refresh(layers);
        foreach (var tree in Trees(triggers))
            tree.Collect(area, layers, found);
    }

    /// <param name="surplus">Whether to visit what stops nothing, as there is no room for it.</param>
    public void Follow<TVisitor>(in Passage passage, int layers, bool triggers, bool surplus, ref TVisitor visitor)
        where TVisitor : struct, IPassageVisitor<ColliderEntry>
    {
        Refresh(layers);
        foreach (var tree in Trees(triggers))
        {
            if (surplus || tree != this[ColliderRole.Surplus])
                tree.Follow(passage, layers, ref visitor);
        }
    }

    private ReadOnlySpan<BoundsTree<ColliderEntry>> Trees(bool triggers) => triggers ? trees : trees.AsSpan(0, (int)ColliderRole.Trigger);
}
