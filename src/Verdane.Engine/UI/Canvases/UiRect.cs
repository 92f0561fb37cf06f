namespace Verdane.Engine.UI;

/// <summary>
/// Makes its object a rectangle of the UI, y up. Two anchors mark a box in the parent's rectangle, as fractions of it; the size
/// is that box's plus <see cref="SizeOffset"/>, and the pivot lies <see cref="Offset"/> away from the same point of the box.
/// Rotation and scale are the transform's, and moving the transform moves the rectangle.
/// </summary>
public sealed class UiRect : Component
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 offset;
    private Vector2 sizeOffset;
    private Vector2 size;
    private Vector2 writtenPosition;
    private Transform? knownParent;
    private UiRect? parent;

    public UiRect() => Node = new UiNode(this);

    /// <summary>The rectangle of an object, added if it has none.</summary>
    public static UiRect Of(SceneObject owner) => owner.Get<UiRect>() ?? owner.Add(new UiRect());

    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }

    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    public Vector2 Offset { get => Synced().offset; set => Change(ref offset, value); }

    /// <summary>A width or height that code changes, here or through <see cref="Size"/>, becomes what it asks of layouts.</summary>
    public Vector2 SizeOffset
    {
        get => sizeOffset;
        set
        {
            var before = sizeOffset;
            Change(ref sizeOffset, value);
            if (before != value)
            {
                Sizing = Sizing with
                {
                    Width = before.X != value.X && anchorMin.X == anchorMax.X ? value.X : Sizing.Width,
                    Height = before.Y != value.Y && anchorMin.Y == anchorMax.Y ? value.Y : Sizing.Height,
                };
            }
        }
    }

    public Vector2 Size { get => Synced().size; set => SizeOffset = value - AnchoredSize; }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }

    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>The rectangle in its own space, whose origin is the pivot.</summary>
    public Rect Area => new(Corner.X, Corner.Y, size.X, size.Y);

    /// <summary>The middle of the rectangle in the world; on a screen canvas that is in pixels.</summary>
    public Vector3 WorldCenter => Transform.ToWorldPoint(new Vector3(Corner + size / 2, 0));

    public UiRect? Parent => Synced().parent;

    /// <summary>The outermost canvas above it.</summary>
    public UiCanvas? Canvas => Parent?.Canvas ?? Object?.Get<UiCanvas>();

    public Sizing Sizing
    {
        get;
        set
        {
            // Before the change too, for the parent whose layout it may be leaving.
            RequestLayout();
            field = value;
            RequestLayout();
        }
    } = Sizing.Natural;

    /// <summary>The alpha of all groups on and above it, as it was last drawn.</summary>
    public float DrawnAlpha => Node.Placement.Alpha;

    public float PreferredWidth => Node.PreferredWidth();

    /// <summary>The bottom left corner in its own space.</summary>
    internal Vector2 Corner => -pivot * Size;

    internal UiNode Node { get; }

    private Vector2 AnchoredSize => (anchorMax - anchorMin) * (Parent?.Size ?? default);

    public float PreferredHeight(float width) => Node.PreferredHeight(width);

    /// <summary>Covers the parent, less an inset.</summary>
    public UiRect Stretch(Edges inset = default)
    {
        Synced();
        (anchorMin, anchorMax, sizeOffset) = (Vector2.Zero, Vector2.One, -new Vector2(inset.Horizontal, inset.Vertical));
        offset = new Vector2(inset.Left, inset.Bottom) + sizeOffset * pivot;
        Resolve();
        return this;
    }

    /// <summary>Holds one point of this rectangle, given as fractions, to the same point of the parent.</summary>
    public UiRect Pin(Vector2 point, Vector2 shift = default)
    {
        Synced();
        (anchorMin, anchorMax, pivot, offset, sizeOffset) = (point, point, point, shift, Vector2.Max(size, default));
        Resolve();
        return this;
    }

    /// <summary>Places it as layouts do: by its top left corner, measured rightwards and downwards from the parent's.</summary>
    public void Place(Vector2 topLeft, Vector2 newSize)
    {
        Synced();
        var placing = (Vector2.UnitY, Vector2.UnitY, newSize, new Vector2(topLeft.X, -topLeft.Y - newSize.Y) + newSize * pivot);
        if (placing != (anchorMin, anchorMax, sizeOffset, offset))
        {
            (anchorMin, anchorMax, sizeOffset, offset) = placing;
            Resolve();
        }
    }

    /// <summary>Has it measured and arranged again before the next frame is drawn.</summary>
    public void RequestLayout() => Node.Invalidate();

    /// <summary>Arranges it and everything inside at once, for code that needs the new sizes straight away.</summary>
    public void LayOutNow()
    {
        var top = this;
        while (top.Parent is { Node.Layout: not null } above && !top.Sizing.Floats)
            top = above;

        top.Node.Scan();
        top.Node.Arrange();

        // That used up the changes which would have told the canvas to draw again.
        top.Node.Repaint();
    }

    /// <summary>Converts a screen point to this rectangle's own space; false when it misses the rectangle's plane.</summary>
    public bool FromScreen(Vector2 screenPoint, out Vector2 local)
    {
        var canvas = Canvas;
        if (canvas is { IsInWorld: true })
        {
            local = default;
            return Camera.Main is { } camera && FromRay(camera.RayThrough(screenPoint), out local);
        }

        canvas?.FitScreen();
        var point = Transform.ToLocalPoint(new Vector3(screenPoint, 0));
        local = new Vector2(point.X, point.Y);
        return true;
    }

    /// <summary>Where a ray in the world meets this rectangle's plane, in its own space.</summary>
    public bool FromRay(Ray ray, out Vector2 local)
    {
        var origin = Transform.ToLocalPoint(ray.Origin);
        var direction = Transform.ToLocalPoint(ray.Origin + ray.Direction) - origin;
        var distance = -origin.Z / direction.Z;
        local = new Vector2(origin.X + direction.X * distance, origin.Y + direction.Y * distance);
        return float.IsFinite(distance) && distance >= 0;
    }

    /// <summary>Where it lies on the screen, in pixels, unless it is turned.</summary>
    public Rect ScreenArea => Rect.Between(ToScreen(Vector2.Zero), ToScreen(Vector2.One));

    /// <summary>The screen position of a point given as fractions of the rectangle.</summary>
    public Vector2 ToScreen(Vector2 fraction)
    {
        var point = Transform.ToWorldPoint(new Vector3(Corner + size * fraction, 0));
        if (Canvas is { IsInWorld: true } canvas && Camera.Main is { } camera)
            point = camera.ToScreen(canvas.FacesCamera ? Vector3.Transform(canvas.Transform.ToLocalPoint(point), canvas.ToWorld(camera)) : point);
        return new Vector2(point.X, point.Y);
    }

    public bool Contains(Vector2 screenPoint) => FromScreen(screenPoint, out var local) && Covers(local);

    internal bool Covers(Vector2 local) => (local - Corner) is { X: >= 0, Y: >= 0 } inside && inside.X <= size.X && inside.Y <= size.Y;

    /// <summary>Changes the size for a layout's reasons, which leaves its sizing alone.</summary>
    internal void Fit(Vector2 newSize) => Change(ref sizeOffset, newSize - AnchoredSize);

    /// <summary>Catches up with a new parent, or with a position written straight to the transform.</summary>
    internal UiRect Synced()
    {
        if (Object is null)
            return this;

        var reparented = knownParent != Transform.Parent || (parent is null && knownParent?.Object.Get<UiRect>() is not null);
        if (reparented)
        {
            knownParent = Transform.Parent;
            parent = knownParent?.Object.Get<UiRect>();
        }

        var position = new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        if (parent is not null && position != writtenPosition)
            (offset, writtenPosition) = (position - AnchorPoint(parent), position);

        if (reparented)
            Resolve();

        return this;
    }

    private Vector2 AnchorPoint(UiRect within) => within.Corner + within.size * (anchorMin + (anchorMax - anchorMin) * pivot);

    private void Change(ref Vector2 setting, Vector2 value)
    {
        Synced();
        if (setting != value)
        {
            setting = value;
            Resolve();
        }
    }

    private void Resolve()
    {
        var (oldSize, oldCorner) = (size, Node.KnownCorner);
        var newSize = sizeOffset + (anchorMax - anchorMin) * (parent?.size ?? default);
        if (parent is not null)
        {
            var position = AnchorPoint(parent) + offset;
            Transform.LocalPosition = new Vector3(position, Transform.LocalPosition.Z);
            writtenPosition = position;
        }

        if (newSize == oldSize && -pivot * newSize == oldCorner)
            return;

        // Children moved through their transforms must be noted against the old size.
        var children = Object is null ? [] : Object.Children;
        foreach (var child in children)
            child.Get<UiRect>()?.Synced();

        size = newSize;
        Node.NoteResize(-pivot * size, size);
        foreach (var child in children)
            child.Get<UiRect>()?.Resolve();
    }
}
