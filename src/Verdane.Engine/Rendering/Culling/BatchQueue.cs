using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>The batches of one pass. They are reused from frame to frame.</summary>
public sealed class BatchQueue
{
    private readonly Dictionary<(int Mesh, int Slot, Material Material, DrawStyle Style), DrawBatch> open = [];
    private readonly List<DrawBatch> pool = [];
    private readonly List<DrawBatch> batches = [];
    private DrawBatch? latest;

    public ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(batches);

    internal void Clear()
    {
        open.Clear();
        batches.Clear();
        latest = null;
    }

    /// <summary>The batch that gathers all copies of this kind.</summary>
    internal DrawBatch Shared(Mesh mesh, int slot, Material material, DrawStyle style)
    {
        if (latest?.Takes(mesh, slot, material, style) == true)
        {
            return latest;
        }

        ref var batch = ref CollectionsMarshal.GetValueRefOrAddDefault(open, (mesh.Id, slot, material, style), out _);
        return latest = batch ??= Separate(mesh, slot, material, style);
    }

    internal DrawBatch Separate(Mesh mesh, int slot, Material material, DrawStyle style)
    {
        if (pool.Count == batches.Count)
        {
            pool.Add(new DrawBatch());
        }

        var batch = pool[batches.Count];
        batch.Begin(mesh, slot, material, style);
        batches.Add(batch);
        return batch;
    }

    internal void Sort(Comparison<DrawBatch> order) => batches.Sort(order);

    /// <summary>Makes one batch of each run of the same kind, which keeps the order of the copies.</summary>
    internal void JoinNeighbours()
    {
        var kept = 0;
        foreach (var batch in Batches)
        {
            if (kept > 0 && batches[kept - 1].Takes(batch.Mesh, batch.Slot, batch.Material, batch.Style))
            {
                batches[kept - 1].Add(batch.Instances, batch.Distance);
            }
            else
            {
                batches[kept++] = batch;
            }
        }

        CollectionsMarshal.SetCount(batches, kept);
    }
}
