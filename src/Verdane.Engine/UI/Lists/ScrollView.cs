namespace Verdane.Engine.UI;

/// <summary>A window onto a larger <see cref="Content"/>, moved by dragging, the wheel, a bar or the focus. Pair it with a mask.</summary>
public class ScrollView : Layout, IDragTarget, IWheelTarget
{
    private const float WheelStep = 60;
    private const float KeySpeed = 700;
    private const float Friction = 5;
    private const float RestingSpeed = 5;

    private Vector2 scroll;
    private Vector2 velocity;
    private Vector2? grip;
    private Vector2 scrollLastFrame;

    /// <summary>Raised with <see cref="Scroll"/> when it changes.</summary>
    public WiredEvent<Vector2> Scrolled { get; } = new();

    /// <summary>A child of this object.</summary>
    public UiRect Content { get; set; } = null!;

    /// <summary>The direction it scrolls in, or null for both.</summary>
    public Axis? Axis { get; set; } = UI.Axis.Vertical;

    /// <summary>Shown along the edge while there is something to scroll to.</summary>
    public ScrollBar? Bar
    {
        get;
        set
        {
            field = value;
            value?.Changed.Wire(moved => Fraction = moved);
        }
    }

    /// <summary>Stays at the end when the content grows, unless the player has scrolled back.</summary>
    public bool FollowsEnd { get; set; }

    /// <summary>How far the content is moved out past the left and the top.</summary>
    public Vector2 Scroll
    {
        get => scroll;
        set
        {
            var before = scroll;
            scroll = Vector2.Clamp(value, Vector2.Zero, Travel);
            ShowScroll();
            if (scroll != before)
                Scrolled.Raise(scroll);
        }
    }

    /// <summary>The scroll as a bar counts it: 1 at the top or the right.</summary>
    public float Fraction
    {
        get => Axis == UI.Axis.Horizontal ? Scalar.Share(0, Travel.X, scroll.X) : 1 - Scalar.Share(0, Travel.Y, scroll.Y);
        set => Scroll = Axis == UI.Axis.Horizontal ? scroll with { X = value * Travel.X } : scroll with { Y = (1 - value) * Travel.Y };
    }

    /// <summary>The most it can scroll.</summary>
    public Vector2 Travel { get; private set; }

    /// <summary>Scrolls just far enough to show something inside the content.</summary>
    public void Reveal(UiRect target)
    {
        var area = target.Area;
        var topLeft = Content.Transform.ToLocalPoint(target.Transform.ToWorldPoint(new Vector3(area.Min.X, area.Max.Y, 0)));
        Reveal(new Vector2(topLeft.X - Content.Area.Min.X, Content.Area.Max.Y - topLeft.Y), area.Size);
    }

    public virtual void OnDragStart(UiPointer pointer) => grip = pointer.PointIn(Rect, out var point) ? scroll + Flipped(point) : null;

    public virtual void OnDragMove(UiPointer pointer)
    {
        if (grip is { } held && pointer.PointIn(Rect, out var point))
            Scroll = held - Flipped(point);
    }

    public virtual void OnDragEnd(UiPointer pointer) => grip = null;

    public virtual void OnWheel(UiPointer pointer, Vector2 notches)
    {
        if (Travel == Vector2.Zero)
            Object.Parent?.GetInParents<IWheelTarget>()?.OnWheel(pointer, notches);

        velocity = Vector2.Zero;
        Scroll += WheelStep * (Axis == UI.Axis.Horizontal ? new Vector2(notches.X - notches.Y, 0) : Flipped(notches));
    }

    protected void Reveal(Vector2 topLeft, Vector2 size) => Scroll = Vector2.Min(Vector2.Max(scroll, topLeft + size - Room), topLeft);

    protected override float ContentWidth(List<UiRect> children) => Content.PreferredWidth;

    protected override float ContentHeight(List<UiRect> children, float width) =>
        Axis == UI.Axis.Vertical ? Content.PreferredHeight(width)
        : Content.PreferredHeight(Content.PreferredWidth) + (Bar?.Rect.Height ?? 0);

    /// <summary>How large the content wants to be in a window of some size.</summary>
    protected virtual Vector2 SizeContent(Vector2 window)
    {
        var width = Axis == UI.Axis.Vertical ? window.X : MathF.Max(window.X, Content.PreferredWidth);
        return new Vector2(width, Axis == UI.Axis.Horizontal ? window.Y : MathF.Max(window.Y, Content.PreferredHeight(width)));
    }

    protected override void Arrange(List<UiRect> children)
    {
        var wasAtEnd = FollowsEnd && scroll.Y >= Travel.Y - 1;
        var window = Room;
        var size = SizeContent(window);
        var needsBar = Bar is not null && size[(int)Bar.Axis] > window[(int)Bar.Axis] + 0.5f;
        if (needsBar)
        {
            window -= Bar!.Axis == UI.Axis.Vertical ? new Vector2(Bar.Rect.Width, 0) : new Vector2(0, Bar.Rect.Height);
            size = SizeContent(window);
            Bar.Coverage = window[(int)Bar.Axis] / size[(int)Bar.Axis];
        }

        Bar?.Object.SetActive(needsBar);
        Put(Content, -scroll, size);
        Travel = Vector2.Max(size - window, Vector2.Zero);
        Scroll = wasAtEnd ? scroll with { Y = Travel.Y } : scroll;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (grip, velocity) = (null, Vector2.Zero);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (grip is not null && Time.UnscaledDelta > 0)
        {
            velocity = Vector2.Lerp(velocity, (scroll - scrollLastFrame) / Time.UnscaledDelta, 0.5f);
        }
        else if (velocity.Length() > RestingSpeed)
        {
            Scroll += velocity * Time.UnscaledDelta;
            velocity *= MathF.Exp(-Friction * Time.UnscaledDelta);
        }
        else if (FocusKeys.ScrollLean is var lean and not 0 && FocusSearch.CanScroll(this))
        {
            Scroll -= new Vector2(0, lean * KeySpeed * Time.UnscaledDelta);
        }

        scrollLastFrame = scroll;
    }

    private static Vector2 Flipped(Vector2 vector) => vector with { Y = -vector.Y };

    private void ShowScroll()
    {
        Put(Content, -scroll, Content.Size);
        Bar?.SetQuietly(Fraction);
    }
}
