/*
 * Flattens a canvas's nodes into one list, parents before children, and gives each the placement
 * that painting and pointer tests go by: matrix, clip, alpha and pointer blocking. Rebuild adds
 * the main tree first and the raised inner canvases after it, leaving out masked branches;
 * Complete rebuilds in full if any were left out. Paint, NextHit and HasPanelAt use the placements
 * of the last rebuild, so a moved node is drawn and hit at its old place until the next one.
 * Version goes up with each rebuild.
 */
using System.Runtime.InteropServices;

namespace Verdane.Engine.UI;

/// <summary>A canvas's tree flattened, back to front. Drawing walks it forwards and the pointer backwards.</summary>
internal sealed class DrawOrder(UiCanvas canvas)
{
    /// <summary>
    /// Inner canvases put off until the main tree is in the list. Adding one can put off more, from
    /// deeper inside it.
    /// </summary>
    private readonly List<UiNode> raised = [];
    private bool wasPruned;

    public List<UiNode> Nodes { get; } = [];

    public int Version { get; private set; }

    public float Scale { get; private set; }

    /// <summary>Leaves out branches that lie wholly outside their mask, such as most of a map's markers.</summary>
    public void Rebuild() => Rebuild(prunes: true);

    /// <summary>Puts back what was left out.</summary>
    public void Complete()
    {
        if (wasPruned)
            Rebuild(prunes: false);
    }

    public void Paint(QuadList quads)
    {
        quads.Clear();
        var painter = new Painter(quads, canvas.IsInWorld ? 0 : Scale, Display.Size / 2, endsAtWindow: !canvas.PrefersBoard);
        var focused = Focus.IsShown ? Focus.Current?.Rect.Node : null;
        foreach (var node in Nodes)
        {
            // The focused node is kept even without visuals, because its ring is painted in this
            // loop.
            if (node.Placement.Alpha <= 0 || (node.Visuals.Count == 0 && node != focused) || IsMaskedAway(node) || !node.Rect.Exists())
                continue;

            painter.Begin(node.Placement);
            foreach (var visual in node.Visuals)
            {
                if (visual.Enabled)
                    visual.Paint(ref painter);
            }

            // Comes after the node's own visuals to lie on top of them; its children are painted
            // later and can cover it.
            if (node == focused)
                Focus.PaintRing(ref painter, node);
        }
    }

    /// <summary>The frontmost rectangle that stops the pointer at a point of the canvas.</summary>
    public UiRect? HitAt(Vector2 point)
    {
        var place = Nodes.Count;
        return NextHit(point, ref place);
    }

    /// <summary>
    /// The frontmost rectangle that stops the pointer among the nodes before a place, which moves on to the one that is found.
    /// </summary>
    public UiRect? NextHit(Vector2 point, ref int place)
    {
        // Start with Nodes.Count and pass the same variable again to look further back. With 3
        // nodes, a hit at 1 leaves the place at 1, and the next call starts at 0. It ends below 0
        // when nothing is found.
        while (--place >= 0)
        {
            var node = Nodes[place];
            // IsLetThrough comes last, since it climbs the ancestors and calls their conditions.
            if (node.Placement.BlocksPointer && node.Placement.Shows(point) && Covers(node, point) && node.Rect.Exists()
                && node.Rect.Object.IsActiveInHierarchy && CatchesPointer(node) && !IsLetThrough(node.Rect))
            {
                return node.Rect;
            }
        }

        return null;
    }

    /// <summary>Whether a filled box no larger than this is drawn at a point of the canvas.</summary>
    public bool HasPanelAt(Vector2 point, Vector2 largest)
    {
        const float faintest = 0.4f;
        for (var i = 0; i < Nodes.Count; i++)
        {
            var node = Nodes[i];
            // Only the first visual counts, and its alpha is multiplied by the node's: 0.5 in a
            // node at 0.7 makes 0.35, which is too faint.
            if (node.Placement.Alpha > faintest && node.Visuals is [Image { Enabled: true, Sprite: null, Texture: null, IsHollow: false } box, ..]
                && box.Color.A * node.Placement.Alpha > faintest && Vector2.LessThanOrEqualAll(node.KnownSize, largest)
                && node.Placement.Shows(point) && Covers(node, point) && node.Rect.Exists())
            {
                return true;
            }
        }

        return false;
    }

    private static bool Covers(UiNode node, Vector2 point)
    {
        var matrix = node.Placement.ToCanvas;
        // Brings the point into the node's own space, so that turned and scaled nodes are tested
        // exactly. With a corner at (-50, -20) and a size of (100, 40), the local point (10, 5)
        // lies (60, 25) inside. Edges count as covered; a matrix without an inverse, such as a
        // scale of 0, covers nothing.
        return Matrix3x2.Invert(new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42), out var toLocal)
            && Vector2.Transform(point, toLocal) - node.KnownCorner is { X: >= 0, Y: >= 0 } inside
            && Vector2.LessThanOrEqualAll(inside, node.KnownSize);
    }

    private static bool CatchesPointer(UiNode node)
    {
        foreach (var visual in node.Visuals)
        {
            if (visual is { Enabled: true, CatchesPointer: true })
                return true;
        }

        // Without a catching visual, an enabled pointer target on the object still stops the
        // pointer.
        return node.Rect.Object.Get<IPointerTarget>() is Component { Enabled: true };
    }

    private static bool IsLetThrough(UiRect? rect)
    {
        // One enabled group whose condition holds is enough, on the rectangle itself or any
        // ancestor.
        for (; rect is not null; rect = rect.Parent)
        {
            for (var group = rect.Node.Group; group is not null; group = group.Next)
            {
                if (group is { Enabled: true, LetsThroughWhile: { } holds } && holds())
                    return true;
            }
        }

        return false;
    }

    /// <summary>
    /// A node that starts with a line is kept wherever its box lies.
    /// </summary>
    private static bool IsMaskedAway(UiNode node) =>
        node.Placement.Clip != Placement.Unclipped && node.Visuals is not [UiLine, ..] && node.Placement.Hides(node.Box);

    private void Rebuild(bool prunes)
    {
        wasPruned = false;
        Nodes.Clear();
        raised.Clear();
        Add(canvas.Rect.Node, Placement.Root, prunes);
        while (raised.Count > 0)
        {
            // Searched anew each round because Add can extend the list. The strict comparison
            // leaves ties to the earlier entry: of the orders 5, 2 and 2, the first 2 is taken.
            var lowest = raised[0];
            foreach (var node in raised)
                lowest = node.Canvas!.Order < lowest.Canvas!.Order ? node : lowest;

            raised.Remove(lowest);
            Add(lowest, lowest.Placement, prunes);
        }

        Scale = canvas.Scale;
        Version++;
    }

    private void Add(UiNode node, Placement placement, bool prunes)
    {
        for (var group = node.Group; group is not null; group = group.Next)
        {
            if (!group.Enabled)
                continue;
            // Groups add up on the way down: an alpha of 0.5 inside 0.5 gives 0.25, and below a
            // group that does not block the pointer no node can block it again.
            placement = placement with
            {
                Alpha = placement.Alpha * group.Alpha,
                BlocksPointer = placement.BlocksPointer && group.BlocksPointer,
            };
        }

        node.Placement = placement;
        Nodes.Add(node);
        node.Control?.NoteGroups();
        // The node already has its placement, so its mask clips the children and not the node
        // itself. A margin of 4 widens bounds of (0, 0, 100, 50) to (-4, -4, 104, 54).
        if (node.Mask is { Enabled: true } mask)
            placement = placement.ClippedTo(placement.BoundsOf(node.Box) + new Vector4(-1, -1, 1, 1) * mask.Margin, mask.CornerRadius);

        var isMasked = prunes && placement.Clip != Placement.Unclipped;
        var children = CollectionsMarshal.AsSpan(node.Children);
        for (var i = 0; i < children.Length; i++)
        {
            Prefetch.Soon(children, i + 2);
            var child = children[i];
            // The child's reach is tested with this node's placement, before the child's own
            // matrix is applied. A child without a known reach is kept.
            if (isMasked && child.Reach is { } reach && placement.Hides(reach))
            {
                wasPruned = true;
                continue;
            }

            AddInside(child, placement with { ToCanvas = child.ToParent * placement.ToCanvas }, prunes);
        }
    }

    /// <summary>An inner canvas that is raised comes later, in front of what else there is, and no mask around it cuts it off.</summary>
    private void AddInside(UiNode node, Placement inherited, bool prunes)
    {
        // An enabled canvas of order 0 or less stays in tree order like a plain node, and one
        // above 0 is put off. A disabled one is dropped with all it contains.
        if (node.Canvas is null or { Enabled: true, Order: <= 0 })
        {
            Add(node, inherited, prunes);
        }
        else if (node.Canvas.Enabled)
        {
            node.Placement = inherited with { Clip = Placement.Unclipped, ClipRadius = 0 };
            raised.Add(node);
        }
    }
}
