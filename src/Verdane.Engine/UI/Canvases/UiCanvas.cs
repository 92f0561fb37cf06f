namespace Verdane.Engine.UI;

/// <summary>
/// The root of a tree of rectangles, drawn in hierarchy order over the screen or standing in the world. Disabling it hides the
/// tree while its components keep running. A canvas inside another is only that switch, unless it has an <see cref="Order"/>:
/// then it is drawn above the rest and outside their masks, as a pop-up needs.
/// </summary>
[RunOrder(RunOrderAttribute.Early)]
public sealed class UiCanvas : UiComponent, IHierarchyListener
{
    /// <summary>Weak, because a pooled canvas outlives the camera's scene and must not keep it in memory.</summary>
    private WeakReference<Camera>? viewer;

    private readonly QuadList quads = new();
    private int paintedVersion = -1;

    public UiCanvas() => DrawOrder = new DrawOrder(this);

    /// <summary>The room that screens are designed for.</summary>
    public static Vector2 DesignSize => new(1280, 720);

    /// <summary>
    /// The room that screens have at least, whatever the window. With less of it everything is drawn larger, as a small screen held in the
    /// hand needs.
    /// </summary>
    public static Vector2 LeastSize { get; set; } = DesignSize;

    /// <summary>Stands in the world, at the size of its rectangle times its transform's scale, and is read looking along +Z.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>Is shown on the <see cref="UiBoard"/> while there is one, and otherwise over the window.</summary>
    public bool PrefersBoard { get; set; }

    /// <summary>Higher orders are drawn later and hit first. Of equals, the one that was shown last is in front.</summary>
    public int Order
    {
        get;
        set
        {
            Restyle(ref field, value);
            if (IsLive)
                UiSystem.Current.ForgetRoots();
        }
    }

    /// <summary>In the world: is drawn turned towards whichever camera looks at it.</summary>
    public bool FacesCamera { get; set; }

    /// <summary>The camera to face, in place of whichever is drawing.</summary>
    public Camera? Viewer
    {
        get => viewer is not null && viewer.TryGetTarget(out var camera) ? camera.OrNull() : null;
        set => viewer = value is null ? null : new WeakReference<Camera>(value);
    }

    /// <summary>In the world: is not hidden by what stands in front of it.</summary>
    public bool ShowsThroughWalls { get; set; }

    /// <summary>Hides even a canvas that shows through walls when it is nearer to the camera than this, as a hand before the eyes is.</summary>
    public float HiddenWithin { get; set; }

    /// <summary>In the world: is not drawn for cameras further away than this.</summary>
    public float DrawDistance { get; set; } = 120;

    /// <summary>Whether arrow keys and gamepads can reach its controls. Off for a HUD, where those keys play the game.</summary>
    public bool TakesFocus { get; set; } = true;

    /// <summary>The board that this is on now.</summary>
    public UiBoard? Board => PrefersBoard && !IsInWorld ? UiBoard.Current : null;

    /// <summary>Pixels for each unit of a screen canvas.</summary>
    public float Scale => IsInWorld ? 1 : MathF.Max(0.01f, MathF.Min(Display.Width / LeastSize.X, Display.Height / LeastSize.Y));

    /// <summary>What to draw, as of the last refresh.</summary>
    public QuadList Quads
    {
        get
        {
            if (paintedVersion != DrawOrder.Version)
            {
                paintedVersion = DrawOrder.Version;
                DrawOrder.Paint(quads);
            }

            return quads;
        }
    }

    /// <summary>The active rectangles of the tree, masked or not, back to front, as of the last refresh.</summary>
    public IEnumerable<UiRect> Drawn
    {
        get
        {
            DrawOrder.Complete();
            return DrawOrder.Nodes.Select(node => node.Rect);
        }
    }

    internal DrawOrder DrawOrder { get; }

    internal bool IsRoot => Transform.Parent?.Object.GetInParents<UiCanvas>() is null;

    /// <summary>A scale applied on top of the transform's.</summary>
    internal float ContentScale { get; set; } = 1;

    /// <summary>From the canvas's space to the world as <paramref name="camera"/> sees it, or to screen pixels.</summary>
    public Matrix4x4 ToWorld(Camera? camera)
    {
        if (!IsInWorld)
            return Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateTranslation(new Vector3(Display.Size / 2, 0));

        var rotation = FacesCamera && (Viewer ?? camera) is { } faced ? faced.Transform.Rotation : Transform.Rotation;
        return Matrix4x4.CreateScale(Transform.WorldScale * ContentScale) * Matrix4x4.CreateFromQuaternion(rotation)
            * Matrix4x4.CreateTranslation(Transform.Position);
    }

    void IHierarchyListener.AncestryChanged() => UiSystem.Current.ForgetRoots();

    internal void BringUpToDate()
    {
        FitScreen();
        var staleness = Rect.Node.Scan();

        // Arranging can show, hide or fill things, which asks for another round.
        for (var round = 0; round < 3 && (staleness & Staleness.Layout) != 0; round++)
        {
            Rect.Node.Arrange();
            staleness = Rect.Node.Scan() | Staleness.Paint;
        }

        if (staleness != Staleness.None || DrawOrder.Scale != Scale)
            DrawOrder.Rebuild();
    }

    /// <summary>Poses a screen canvas so that the world positions of its rectangles are screen pixels.</summary>
    internal void FitScreen()
    {
        if (IsInWorld)
            return;

        Rect.Fit(Display.Size / Scale);
        var (center, scale) = (new Vector3(Display.Size / 2, 0), new Vector3(Scale) / (Transform.Parent?.WorldScale ?? Vector3.One));
        if (Transform.Position != center || Transform.LocalScale != scale || !Transform.Rotation.IsIdentity)
            (Transform.Position, Transform.Rotation, Transform.LocalScale) = (center, Quaternion.Identity, scale);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        UiSystem.Current.Add(this);
        if (IsRoot)
            FitScreen();
    }

    /// <summary>Lays out early, so that the components inside find their sizes when they start.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        if (IsRoot)
            BringUpToDate();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        UiSystem.Current.Remove(this);
    }

    private protected override void Attach(UiNode node) => node.Canvas = this;

    private protected override void Detach(UiNode node)
    {
        node.Canvas = null;
        UiSystem.Current.ForgetRoots();
    }
}
