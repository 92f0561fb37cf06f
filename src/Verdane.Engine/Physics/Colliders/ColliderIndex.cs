namespace Verdane.Engine.Physics;

/// <summary>Finds the colliders in an area or along a path.</summary>
internal sealed class ColliderIndex
{
    private readonly BoundsTree<ColliderEntry>[] trees = [new(), new(), new(), new()];
    private readonly List<ColliderEntry> stale = [];
    private int staleLayers;

    public BoundsTree<ColliderEntry> this[ColliderRole role] => trees[(int)role];

    public void Queue(ColliderEntry entry) => stale.Add(entry);

    public void NoteStale(int oldLayer, int newLayer) => staleLayers |= (1 << oldLayer) | (1 << newLayer);

    /// <summary>Catches up with every change, unless none concerns these layers: a ground probe need not wait for hit boxes.</summary>
    public void Refresh(int layers = ~0)
    {
        if ((staleLayers & layers) == 0)
            return;

        for (var index = 0; index < stale.Count; index++)
            stale[index].Refresh();
        stale.Clear();
        staleLayers = 0;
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

    public void Follow<TVisitor>(in Passage passage, int layers, bool triggers, ref TVisitor visitor)
        where TVisitor : struct, IPassageVisitor<ColliderEntry>
    {
        Refresh(layers);
        foreach (var tree in Trees(triggers))
            tree.Follow(passage, layers, ref visitor);
    }

    private ReadOnlySpan<BoundsTree<ColliderEntry>> Trees(bool triggers) => triggers ? trees : trees.AsSpan(0, (int)ColliderRole.Trigger);
}
