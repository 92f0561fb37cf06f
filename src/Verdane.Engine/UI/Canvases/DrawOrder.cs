namespace Verdane.Engine.UI;

/// <summary>A canvas's tree flattened, back to front. Drawing walks it forwards and the pointer backwards.</summary>
internal sealed class DrawOrder(UiCanvas canvas)
{
    private readonly List<UiNode> raised = [];

    public List<UiNode> Nodes { get; } = [];

    public int Version { get; private set; }

    public float Scale { get; private set; }

    public void Rebuild()
    {
        Nodes.Clear();
        raised.Clear();
        Add(canvas.Rect.Node, Placement.Root);
        while (raised.Count > 0)
        {
            var lowest = raised[0];
            foreach (var node in raised)
            {
                lowest = node.Canvas!.Order < lowest.Canvas!.Order ? node : lowest;
            }

            raised.Remove(lowest);
            Add(lowest, lowest.Placement);
        }

        Scale = canvas.Scale;
        Version++;
    }

    public void Paint(QuadList quads)
    {
        quads.Clear();
        var painter = new Painter(quads, canvas.IsInWorld ? 0 : Scale, Display.Size / 2);
        var focused = Focus.IsShown ? Focus.Current?.Rect.Node : null;
        foreach (var node in Nodes)
        {
            if (node.Placement.Alpha <= 0 || (node.Visuals.Count == 0 && node != focused) || IsMaskedAway(node))
            {
                continue;
            }

            painter.Begin(node.Placement);
            foreach (var visual in node.Visuals)
            {
                if (visual.Enabled)
                {
                    visual.Paint(ref painter);
                }
            }

            if (node == focused)
            {
                Focus.PaintRing(ref painter, node);
            }
        }
    }

    /// <summary>The frontmost rectangle that stops the pointer at a point of the canvas.</summary>
    public UiRect? HitAt(Vector2 point)
    {
        for (int i = Nodes.Count - 1; i >= 0; i--)
        {
            var node = Nodes[i];
            var placement = node.Placement;
            if (placement.BlocksPointer && placement.Shows(point) && Covers(node, point) && node.Rect.Exists()
                && node.Rect.Object.IsActiveInHierarchy && CatchesPointer(node))
            {
                return node.Rect;
            }
        }

        return null;
    }

    private static bool Covers(UiNode node, Vector2 point)
    {
        var matrix = node.Placement.ToCanvas;
        return Matrix3x2.Invert(new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42), out var toLocal)
            && Vector2.Transform(point, toLocal) - node.KnownCorner is { X: >= 0, Y: >= 0 } inside
            && Vector2.LessThanOrEqualAll(inside, node.KnownSize);
    }

    private static bool CatchesPointer(UiNode node)
    {
        foreach (var visual in node.Visuals)
        {
            if (visual is { Enabled: true, CatchesPointer: true })
            {
                return true;
            }
        }

        return node.Rect.Object.Get<IPointerTarget>() is Component { Enabled: true };
    }

    private static bool IsMaskedAway(UiNode node)
    {
        const float Overhang = 32;
        var clip = node.Placement.Clip;
        if (clip == Placement.Unclipped || !node.Rect.Exists() || node.Visuals is [UiLine, ..])
        {
            return !node.Rect.Exists();
        }

        var box = node.Placement.BoundsOf(node);
        return box.X > clip.Z + Overhang || box.Z < clip.X - Overhang || box.Y > clip.W + Overhang || box.W < clip.Y - Overhang;
    }

    private void Add(UiNode node, Placement placement)
    {
        if (node.Group is { Enabled: true } group)
        {
            placement = placement with
            {
                Alpha = placement.Alpha * group.Alpha,
                BlocksPointer = placement.BlocksPointer && group.BlocksPointer,
            };
        }

        node.Placement = placement;
        Nodes.Add(node);
        node.Control?.NoteGroups();
        if (node.Mask is { Enabled: true } mask)
        {
            placement = placement.ClippedTo(placement.BoundsOf(node) + new Vector4(-1, -1, 1, 1) * mask.Margin, mask.CornerRadius);
        }

        foreach (var child in node.Children)
        {
            var inherited = placement with { ToCanvas = LocalMatrix(child.Transform) * placement.ToCanvas };
            if (child.Node.Canvas is null or { Enabled: true, Order: <= 0 })
            {
                Add(child.Node, inherited);
            }
            else if (child.Node.Canvas.Enabled)
            {
                child.Node.Placement = inherited with { Clip = Placement.Unclipped, ClipRadius = 0 };
                raised.Add(child.Node);
            }
        }
    }

    private static Matrix4x4 LocalMatrix(Transform transform)
    {
        var matrix = Matrix4x4.CreateScale(transform.LocalScale);
        matrix = transform.LocalRotation.IsIdentity ? matrix : matrix * Matrix4x4.CreateFromQuaternion(transform.LocalRotation);
        matrix.Translation = transform.LocalPosition;
        return matrix;
    }
}
