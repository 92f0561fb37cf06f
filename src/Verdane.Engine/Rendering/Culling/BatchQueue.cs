using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>The batches of one pass. They are reused from frame to frame.</summary>
public sealed class BatchQueue
{
    private readonly Dictionary<(int Mesh, int Slot, Material Material, DrawStyle Style), DrawBatch> open = [];
    private readonly List<DrawBatch> pool = [];
    private readonly List<DrawBatch> batches = [];
    private readonly List<DrawInstance> gathered = [];
    private readonly List<(DrawBatch Batch, int Offset, int Count)> runs = [];
    private readonly List<DrawInstance> instances = [];
    private DrawBatch? latest;

    public ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>The copies of all batches, in the order they are drawn.</summary>
    public ReadOnlySpan<DrawInstance> Instances => CollectionsMarshal.AsSpan(instances);

    internal void Clear()
    {
        gathered.Clear();
        runs.Clear();
        open.Clear();
        batches.Clear();
        latest = null;
    }

    /// <summary>The batch that gathers all copies of this kind.</summary>
    internal DrawBatch Shared(Mesh mesh, int slot, Material material, DrawStyle style)
    {
        if (latest?.Takes(mesh, slot, material, style) == true)
            return latest;

        ref var batch = ref CollectionsMarshal.GetValueRefOrAddDefault(open, (mesh.Id, slot, material, style), out _);
        return latest = batch ??= Separate(mesh, slot, material, style);
    }

    internal DrawBatch Separate(Mesh mesh, int slot, Material material, DrawStyle style)
    {
        if (pool.Count == batches.Count)
            pool.Add(new DrawBatch(this));

        var batch = pool[batches.Count];
        batch.Begin(mesh, slot, material, style);
        batches.Add(batch);
        return batch;
    }

    internal void Gather(DrawBatch batch, ReadOnlySpan<DrawInstance> copies)
    {
        runs.Add((batch, batch.Count, copies.Length));
        gathered.AddRange(copies);
    }

    internal void Sort(Comparison<DrawBatch> order) => batches.Sort(order);

    /// <summary>Lines up the copies, which came in any order, batch by batch.</summary>
    internal void Pack()
    {
        var first = 0;
        foreach (var batch in batches)
        {
            batch.First = first;
            first += batch.Count;
        }

        CollectionsMarshal.SetCount(instances, first);
        var left = CollectionsMarshal.AsSpan(gathered);
        foreach (var (batch, offset, count) in runs)
        {
            left[..count].CopyTo(CollectionsMarshal.AsSpan(instances)[(batch.First + offset)..]);
            left = left[count..];
        }
    }

    /// <summary>Makes one batch of each run of packed batches that are of the same kind.</summary>
    internal void JoinNeighbours()
    {
        var kept = 0;
        foreach (var batch in Batches)
        {
            if (kept > 0 && batches[kept - 1].Takes(batch.Mesh, batch.Slot, batch.Material, batch.Style))
            {
                batches[kept - 1].Count += batch.Count;
            }
            else
            {
                batches[kept++] = batch;
            }
        }

        CollectionsMarshal.SetCount(batches, kept);
    }
}
