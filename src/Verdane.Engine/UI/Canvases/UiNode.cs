namespace Verdane.Engine.UI;

/// <summary>
/// A rectangle's place in the retained tree: its active children, what is attached to it, and what has changed. A change marks the
/// way up to the canvas; each frame <see cref="Scan"/> follows the marks down, and only then is anything measured, arranged or drawn again.
/// </summary>
internal sealed class UiNode(UiRect rect) : IOwnChangeWatcher
{
    private const float ScreenMargin = 24;

    private readonly List<Transform> knownChildren = [];
    private Matrix4x4 toParent;
    private int knownChildrenVersion = -1;
    private bool hasPlainChildren;
    private float? measuredWidth;
    private (float Width, float Height)? measuredHeight;
    private UiNode? scanner;
    private bool needsScan = true;
    private bool needsLayout = true;
    private bool needsPaint = true;
    private bool isReachKnown;
    private Vector4? reach;

    public UiRect Rect => rect;

    public List<UiNode> Children { get; } = [];

    public List<UiVisual> Visuals { get; } = [];

    public Layout? Layout { get; set; }

    /// <summary>The first of its groups.</summary>
    public UiGroup? Group { get; set; }

    public UiMask? Mask { get; set; }

    public UiCanvas? Canvas { get; set; }

    public Control? Control { get; set; }

    public Vector2 KnownCorner { get; private set; }

    public Vector2 KnownSize { get; private set; }

    /// <summary>Takes points into the parent's space, as of the last scan.</summary>
    public ref readonly Matrix4x4 ToParent => ref toParent;

    /// <summary>Left, bottom, right and top in its own space.</summary>
    public Vector4 Box => new(KnownCorner, KnownCorner.X + KnownSize.X, KnownCorner.Y + KnownSize.Y);

    /// <summary>
    /// The box around it and everything inside it, in its parent's space. Null for a branch that matters wherever it is: focus can go
    /// to a control that is scrolled away, an inner canvas may escape the mask, and a line does not keep to its rectangle.
    /// </summary>
    public Vector4? Reach
    {
        get
        {
            if (!isReachKnown)
                (reach, isReachKnown) = (MeasureReach(), true);

            return reach;
        }
    }

    /// <summary>How it was last drawn.</summary>
    public Placement Placement { get; set; }

    private IMeasurable? Content => Layout is { Enabled: true } ? Layout : rect.Object?.Get<IMeasurable>();

    public void NoteChange()
    {
        for (var node = this; node is { needsScan: false }; node = node.scanner)
            node.needsScan = true;
    }

    public void Repaint()
    {
        needsPaint = true;
        NoteChange();
    }

    public void NoteResize(Vector2 corner, Vector2 size)
    {
        (KnownCorner, KnownSize, needsLayout) = (corner, size, true);
        NoteChange();
    }

    public void Invalidate()
    {
        (measuredWidth, measuredHeight, needsLayout) = (null, null, true);
        NoteChange();
        if (!rect.Sizing.Floats)
            rect.Parent?.Node.Invalidate();
    }

    public float PreferredWidth() =>
        measuredWidth ??= rect.Sizing.Limit(Axis.Horizontal, rect.Sizing.Width ?? Content?.MeasureWidth() ?? 0);

    public float PreferredHeight(float width)
    {
        if (measuredHeight?.Width != width)
            measuredHeight = (width, rect.Sizing.Limit(Axis.Vertical, rect.Sizing.Height ?? Content?.MeasureHeight(width) ?? 0));

        return measuredHeight.Value.Height;
    }

    public Staleness Scan()
    {
        if (!needsScan)
            return Staleness.None;

        needsScan = isReachKnown = false;
        rect.Transform.OwnChangeWatcher = this;
        RefreshChildren();
        var staleness = Staleness.None;
        foreach (var child in Children)
        {
            if (child.needsScan || child.scanner != this)
                staleness |= Scan(child);
        }

        staleness |= (needsLayout ? Staleness.Layout : 0) | (needsPaint ? Staleness.Paint : 0);
        needsPaint = false;

        // A layout stays due until it has been arranged, and a plain child does not tell when it is given a rectangle.
        if (needsLayout || hasPlainChildren)
            NoteChange();

        return staleness;
    }

    public void Arrange()
    {
        if (needsLayout)
        {
            FitContent();
            needsLayout = false;
            if (Layout is { Enabled: true })
                Layout.Run();
        }

        // By index: a custom layout may lay out again from inside.
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is { needsScan: true } changed)
                changed.Arrange();
        }
    }

    private void RefreshChildren()
    {
        if (knownChildrenVersion == rect.Object.ChildrenVersion && !hasPlainChildren)
            return;
        knownChildrenVersion = rect.Object.ChildrenVersion;
        if (!ChildrenAreKnown(rect.Transform))
            CollectChildren(rect.Transform);
        hasPlainChildren = knownChildren.Count != Children.Count;
    }

    private Staleness Scan(UiNode child)
    {
        (child.scanner, child.isReachKnown) = (this, false);
        var moved = child.Rect.Transform;
        if (moved.LocalMatrix != child.toParent)
        {
            child.Rect.Synced();
            child.toParent = moved.LocalMatrix;
            needsPaint = true;
        }

        return child.Scan();
    }

    private Vector4? MeasureReach()
    {
        if (Control is not null || Canvas is not null || Visuals is [UiLine, ..])
            return null;

        var box = Box;
        foreach (var child in Children)
        {
            if (child.Reach is not { } inner)
                return null;

            box = new Vector4(Vector4.Min(box, inner).AsVector2(), MathF.Max(box.Z, inner.Z), MathF.Max(box.W, inner.W));
        }

        return Placement.Transformed(box, toParent);
    }

    private void FitContent()
    {
        var sizing = rect.Sizing;
        var isPlaced = !sizing.Floats && rect.Parent?.Node.Layout is { PlacesChildren: true };
        if (isPlaced || !(sizing.FitsWidth || sizing.FitsHeight) || (Canvas is { IsInWorld: false } && rect.Parent is null))
            return;

        var staysOnScreen = rect.Canvas is { IsInWorld: false } && (sizing.Width is null || sizing.Height is null);
        var most = staysOnScreen ? rect.Canvas!.Rect.Size - new Vector2(2 * ScreenMargin) : new Vector2(float.PositiveInfinity);
        var stretch = rect.AnchorMax - rect.AnchorMin;
        var width = sizing.FitsWidth && stretch.X == 0 ? MathF.Min(PreferredWidth(), most.X) : rect.Width;
        rect.Fit(new Vector2(width, sizing.FitsHeight && stretch.Y == 0 ? MathF.Min(PreferredHeight(width), most.Y) : rect.Height));
    }

    private bool ChildrenAreKnown(Transform transform)
    {
        var seen = 0;
        for (var i = 0; i < transform.Object.Children.Length; i++)
        {
            var child = transform.Object.Children[i].Transform;
            if (child.Object.IsActive && (seen == knownChildren.Count || knownChildren[seen++] != child))
                return false;
        }

        return seen == knownChildren.Count && (seen == Children.Count || !HasNewRect());
    }

    private bool HasNewRect()
    {
        var rects = 0;
        foreach (var child in knownChildren)
            rects += child.Object.GetInChildren<UiRect>(includeInactive: true) is null ? 0 : 1;

        return rects != Children.Count;
    }

    private void CollectChildren(Transform transform)
    {
        knownChildren.Clear();
        Children.Clear();
        for (var i = 0; i < transform.Object.Children.Length; i++)
        {
            var child = transform.Object.Children[i];
            if (!child.IsActive)
                continue;

            knownChildren.Add(child.Transform);
            if (child.Get<UiRect>() is { } own)
            {
                Children.Add(own.Synced().Node);
            }
            else if (child.GetInChildren<UiRect>(includeInactive: true) is not null)
            {
                // A plain object that holds rectangles, such as a pool's, lets them through to its parent's area.
                Children.Add(child.Add(new UiRect { Sizing = new Sizing { Floats = true } }).Stretch().Node);
            }
        }

        Invalidate();
    }
}
