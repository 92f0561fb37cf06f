/*
 * Holds components in one bucket per run order, with buckets sorted ascending. A component's Slots
 * entry records its place, so Remove needs no search within the bucket: it leaves a null gap,
 * which keeps the other places valid during a pass. Run visits the buckets in turn and closes gaps
 * only before it starts on a bucket.
 */
namespace Verdane.Engine.Scenes;

/// <summary>The live components that override one per-frame hook, by run order and then in the order they came alive.</summary>
internal sealed class HookList(int slot)
{
    private const int LookAhead = 6;

    private readonly List<Bucket> buckets = [];

    /// <summary>Implemented by structs, so that the loop is compiled once for each hook with the call inlined.</summary>
    public interface ICall
    {
        static abstract void Call(Component component);
    }

    public void Add(Component component)
    {
        if (component.Slots[slot] != 0)
            return;
        var bucket = BucketFor(component.Kind.Order);
        if (bucket.Count == bucket.Members.Length)
            Array.Resize(ref bucket.Members, bucket.Count * 2);
        bucket.Members[bucket.Count++] = component;
        // The place counts from 1, because 0 means not listed: the first member sits at index 0
        // and gets place 1.
        component.Slots[slot] = bucket.Count;
    }

    public void Remove(Component component)
    {
        if (component.Slots[slot] == 0)
            return;
        var bucket = BucketFor(component.Kind.Order);
        bucket.Members[component.Slots[slot] - 1] = null;
        bucket.Gaps++;
        component.Slots[slot] = 0;
    }

    public void Run<TCall>() where TCall : struct, ICall
    {
        for (var index = 0; index < buckets.Count; index++)
        {
            var bucket = buckets[index];
            Run<TCall>(bucket);

            // A hook may have inserted an earlier bucket.
            index = buckets.IndexOf(bucket);
        }
    }

    private void Run<TCall>(Bucket bucket) where TCall : struct, ICall
    {
        // Closing gaps touches every member, and stepping over one touches none.
        if (bucket.Gaps * 4 > bucket.Count)
            CloseGaps(bucket);

        // Fixed before the loop, so what a hook adds to this bucket waits for the next pass. A
        // resize does no harm, as Members is read anew at each step.
        var count = bucket.Count;
        // Visit normally covers the whole range in one call. If the hook at index 4 throws, Cursor
        // is still 4: the exception is logged against that member and the loop resumes at 5.
        for (bucket.Cursor = 0; bucket.Cursor < count; bucket.Cursor++)
        {
            try
            {
                Visit<TCall>(bucket, count);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, bucket.Members[bucket.Cursor]);
            }
        }
    }

    private static void Visit<TCall>(Bucket bucket, int count) where TCall : struct, ICall
    {
        for (var index = bucket.Cursor; index < count; index++)
        {
            bucket.Cursor = index;
            Prefetch.Soon<Component?>(bucket.Members, index + LookAhead);
            if (bucket.Members[index] is { } component)
                TCall.Call(component);
        }
    }

    /// <summary>
    /// Slides members down in order and renumbers their slots. With 16 entries, 4 gaps are left
    /// alone (16 &gt; 16 fails) and 5 are closed, leaving 11. It must not run while the bucket is
    /// being walked, or members would be skipped.
    /// </summary>
    private void CloseGaps(Bucket bucket)
    {
        var kept = 0;
        for (var index = 0; index < bucket.Count; index++)
        {
            if (bucket.Members[index] is not { } component)
                continue;
            bucket.Members[kept++] = component;
            component.Slots[slot] = kept;
        }

        Array.Clear(bucket.Members, kept, bucket.Count - kept);
        bucket.Count = kept;
        bucket.Gaps = 0;
    }

    /// <summary>
    /// Finds the bucket for an order, or inserts one where it keeps the list ascending.
    /// </summary>
    private Bucket BucketFor(int order)
    {
        var index = 0;
        while (index < buckets.Count && buckets[index].Order < order)
            index++;
        if (index == buckets.Count || buckets[index].Order != order)
            buckets.Insert(index, new Bucket(order));
        return buckets[index];
    }

    private sealed class Bucket(int order)
    {
        public readonly int Order = order;
        /// <summary>
        /// Starts above zero, since Add grows it by doubling.
        /// </summary>
        public Component?[] Members = new Component?[16];
        public int Count;
        public int Cursor;
        public int Gaps;
    }
}
