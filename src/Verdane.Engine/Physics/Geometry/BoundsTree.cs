/*
 * Keeps leaves and branches in one array, linked by index: a leaf holds an item, a branch the
 * united bounds and layers of its two children. Add pairs the newcomer with a leaf under a new
 * branch, and Remove puts the sibling in the branch's place; both then repair everything up to the
 * root. Collect and Follow descend from the root and drop a subtree as soon as its layers or
 * bounds miss. Rotations change links and not slots, so a leaf's index holds until it is removed.
 * The tree must not change during a search, whose pending indices would go stale.
 */
namespace Verdane.Engine.Physics;

/// <summary>
/// A height-balanced tree of boxes. Every node knows the layers below it, so a search for a rare layer skips nearly all of it.
/// </summary>
internal sealed class BoundsTree<T>
{
    private const int None = -1;

    // A balanced tree this deep would hold more leaves than fit in memory.
    private const int DeepestSearch = 64;

    private Node[] nodes = new Node[16];
    private int used;
    /// <summary>
    /// Head of a chain of freed slots, linked through their Parent fields.
    /// </summary>
    private int firstFree = None;
    private int root = None;

    /// <summary>Adds an item and returns the leaf to remove it by.</summary>
    public int Add(T item, in Bounds bounds, int layers = ~0)
    {
        var leaf = Allocate();
        nodes[leaf] = new Node { Item = item, Bounds = bounds, Layers = layers, Parent = None };
        if (root == None)
            return root = leaf;

        var sibling = CheapestSibling(bounds);
        var branch = Allocate();
        nodes[branch] = default;
        // Comes before Join, which overwrites the sibling's Parent that Replace has to read.
        Replace(sibling, branch);
        Join(branch, sibling, leaf);
        RepairFrom(branch);
        return leaf;
    }

    /// <summary>
    /// Takes an index from Add that has not been removed since, as a freed slot may already hold
    /// another node.
    /// </summary>
    public void Remove(int leaf)
    {
        var branch = nodes[leaf].Parent;
        Free(leaf);
        if (branch == None)
        {
            root = None;
            return;
        }

        var sibling = nodes[branch].Left == leaf ? nodes[branch].Right : nodes[branch].Left;
        // The branch is freed only after this, because Free overwrites the Parent that Replace
        // follows.
        Replace(branch, sibling);
        Free(branch);
        RepairFrom(nodes[sibling].Parent);
    }

    /// <summary>Appends the items whose bounds overlap the area.</summary>
    public void Collect(in Bounds area, int layers, List<T> found)
    {
        if (root == None)
            return;

        // Each branch popped pushes two children, so the stack grows by at most one entry per
        // level.
        Span<int> pending = stackalloc int[DeepestSearch];
        var count = 0;
        pending[count++] = root;
        while (count > 0)
        {
            ref var node = ref nodes[pending[--count]];
            if ((node.Layers & layers) == 0 || !node.Bounds.Overlaps(area))
                continue;

            if (node.Height == 0)
            {
                found.Add(node.Item);
                continue;
            }

            pending[count++] = node.Left;
            pending[count++] = node.Right;
        }
    }

    public void Follow<TVisitor>(in Passage passage, int layers, ref TVisitor visitor) where TVisitor : struct, IPassageVisitor<T>
    {
        if (root == None)
            return;

        Span<(int Node, float Enter)> pending = stackalloc (int, float)[DeepestSearch];
        var count = 0;
        pending[count++] = (root, EntryOf(root, passage, layers, visitor.Reach));
        while (count > 0)
        {
            var (index, enter) = pending[--count];
            // Reach is read afresh, since a visit may have shortened it after this node was
            // pushed.
            if (enter > visitor.Reach)
                continue;

            ref var node = ref nodes[index];
            if (node.Height == 0)
            {
                visitor.Visit(node.Item);
                continue;
            }

            var left = (Node: node.Left, Enter: EntryOf(node.Left, passage, layers, visitor.Reach));
            var right = (Node: node.Right, Enter: EntryOf(node.Right, passage, layers, visitor.Reach));
            // The nearer child goes on top. With entries at 2 and 5, the one at 2 is searched
            // first, and a hit there at 3 discards the other unopened.
            pending[count++] = left.Enter < right.Enter ? right : left;
            pending[count++] = left.Enter < right.Enter ? left : right;
        }
    }

    private float EntryOf(int index, in Passage passage, int layers, float reach) =>
        (nodes[index].Layers & layers) != 0 && passage.Crosses(nodes[index].Bounds, reach, out var enter, out _)
            ? enter
            : float.PositiveInfinity;

    private int CheapestSibling(in Bounds bounds)
    {
        var index = root;
        while (nodes[index].Height > 0)
        {
            var (left, right) = (nodes[index].Left, nodes[index].Right);
            index = CostOfEntering(left, bounds) < CostOfEntering(right, bounds) ? left : right;
        }

        return index;
    }

    private float CostOfEntering(int index, in Bounds bounds)
    {
        // The growth decides; the small share of the size prefers the tighter of two boxes that both hold the newcomer already.
        ref var node = ref nodes[index];
        // A leaf is charged the whole union, as it would need a new branch of that size. Of two
        // branches that already hold the box, costs of 10 and 4 give 1 and 0.4, so the smaller
        // wins.
        return node.Bounds.Including(bounds).Cost - (node.Height == 0 ? 0 : node.Bounds.Cost * 0.9f);
    }

    /// <summary>
    /// Goes on to the root even where nothing leans, because the bounds, layers and height of each
    /// ancestor depend on what changed below.
    /// </summary>
    private void RepairFrom(int index)
    {
        for (; index != None; index = nodes[index].Parent)
        {
            var (left, right) = (nodes[index].Left, nodes[index].Right);
            var lean = nodes[left].Height - nodes[right].Height;
            if (lean > 1)
                Rotate(index, tall: left, low: right);
            else if (lean < -1)
                Rotate(index, tall: right, low: left);
            else
                Join(index, left, right);
        }
    }

    /// <summary>Lifts the taller grandchild by a level, and lowers the low child to sit beside the other one.</summary>
    private void Rotate(int index, int tall, int low)
    {
        var (lifted, kept) = (nodes[tall].Left, nodes[tall].Right);
        // The taller grandchild must rise: with heights 1 and 0 beside a low child of 0, the top
        // drops from 3 to 2. At equal heights either choice balances, so the one that makes the
        // cheaper box with the low child stays down.
        var swap = nodes[lifted].Height == nodes[kept].Height
            ? nodes[lifted].Bounds.Including(nodes[low].Bounds).Cost < nodes[kept].Bounds.Including(nodes[low].Bounds).Cost
            : nodes[lifted].Height < nodes[kept].Height;
        if (swap)
            (lifted, kept) = (kept, lifted);

        // The lower branch is joined first, since the upper one takes its bounds, layers and
        // height from it.
        Join(tall, kept, low);
        Join(index, lifted, tall);
    }

    private void Join(int branch, int left, int right)
    {
        ref var node = ref nodes[branch];
        (node.Left, node.Right) = (left, right);
        node.Bounds = nodes[left].Bounds.Including(nodes[right].Bounds);
        node.Layers = nodes[left].Layers | nodes[right].Layers;
        node.Height = 1 + Math.Max(nodes[left].Height, nodes[right].Height);
        nodes[left].Parent = branch;
        nodes[right].Parent = branch;
    }

    private void Replace(int old, int replacement)
    {
        var parent = nodes[old].Parent;
        nodes[replacement].Parent = parent;
        if (parent == None)
            root = replacement;
        else if (nodes[parent].Left == old)
            nodes[parent].Left = replacement;
        else
            nodes[parent].Right = replacement;
    }

    private int Allocate()
    {
        if (firstFree != None)
        {
            var index = firstFree;
            firstFree = nodes[index].Parent;
            return index;
        }

        // Growing replaces the array, so no ref to a node may be held across a call to Allocate.
        if (used == nodes.Length)
            Array.Resize(ref nodes, used * 2);
        return used++;
    }

    private void Free(int index)
    {
        // A fresh node also drops the item, which the array would otherwise keep alive.
        nodes[index] = new Node { Parent = firstFree };
        firstFree = index;
    }

    private struct Node
    {
        public Bounds Bounds;
        public T Item;
        public int Layers;
        public int Parent;
        public int Left;
        public int Right;
        /// <summary>
        /// Zero marks a leaf; a branch is one more than its taller child.
        /// </summary>
        public int Height;
    }
}
