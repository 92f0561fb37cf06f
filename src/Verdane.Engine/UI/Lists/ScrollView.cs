namespace Verdane.Engine.UI;

/// <summary>A window onto a taller <see cref="Content"/>, moved by dragging, the wheel, a bar or the focus. Pair it with a mask.</summary>
public class ScrollView : Layout, IDragTarget, IWheelTarget
{
    private const float WheelStep = 60;
    private const float KeySpeed = 700;
    private const float Friction = 5;
    private const float RestingSpeed = 5;

    private float scroll;
    private float velocity;
    private float? grip;
    private float scrollLastFrame;

    /// <summary>A child of this object.</summary>
    public UiRect Content { get; set; } = null!;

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

    /// <summary>How far the content is moved out past the top.</summary>
    public float Scroll
    {
        get => scroll;
        set
        {
            scroll = Scalar.Clamp(value, 0, Travel);
            Put(Content, new Vector2(0, -scroll), Content.Size);
            Bar?.SetQuietly(Fraction);
        }
    }

    /// <summary>The scroll as a bar counts it: 1 at the top.</summary>
    public float Fraction
    {
        get => 1 - Scalar.Share(0, Travel, scroll);
        set => Scroll = (1 - value) * Travel;
    }

    /// <summary>The most it can scroll.</summary>
    public float Travel { get; private set; }

    /// <summary>Scrolls just far enough to show something inside the content.</summary>
    public void Reveal(UiRect target)
    {
        var corner = target.Transform.ToWorldPoint(new Vector3(target.Area.Min.X, target.Area.Max.Y, 0));
        var top = Content.Area.Max.Y - Content.Transform.ToLocalPoint(corner).Y;
        Reveal(top, target.Height);
    }

    public virtual void OnDragStart(UiPointer pointer) => grip = pointer.PointIn(Rect, out var point) ? scroll - point.Y : null;

    public virtual void OnDragMove(UiPointer pointer)
    {
        if (grip is { } held && pointer.PointIn(Rect, out var point))
            Scroll = held + point.Y;
    }

    public virtual void OnDragEnd(UiPointer pointer) => grip = null;

    public virtual void OnWheel(UiPointer pointer, Vector2 notches)
    {
        if (Travel == 0)
            Object.Parent?.GetInParents<IWheelTarget>()?.OnWheel(pointer, notches);

        velocity = 0;
        Scroll -= WheelStep * notches.Y;
    }

    protected void Reveal(float top, float height) => Scroll = MathF.Min(MathF.Max(scroll, top + height - Room.Y), top);

    protected override float ContentWidth(List<UiRect> children) => Content.PreferredWidth;

    protected override float ContentHeight(List<UiRect> children, float width) => Content.PreferredHeight(width);

    /// <summary>How tall the content wants to be in a window of some size.</summary>
    protected virtual float FullHeight(Vector2 window) => Content.PreferredHeight(window.X);

    protected override void Arrange(List<UiRect> children)
    {
        var wasAtEnd = FollowsEnd && scroll >= Travel - 1;
        var window = Room;
        var height = FullHeight(window);
        var needsBar = Bar is not null && height > window.Y + 0.5f;
        if (needsBar)
        {
            window.X -= Bar!.Rect.Width;
            height = FullHeight(window);
            Bar.Coverage = window.Y / height;
        }

        Bar?.Object.SetActive(needsBar);
        Put(Content, new Vector2(0, -scroll), window with { Y = MathF.Max(window.Y, height) });
        Travel = MathF.Max(height - window.Y, 0);
        Scroll = wasAtEnd ? Travel : scroll;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (grip, velocity) = (null, 0);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (grip is not null && Time.UnscaledDelta > 0)
        {
            velocity = float.Lerp(velocity, (scroll - scrollLastFrame) / Time.UnscaledDelta, 0.5f);
        }
        else if (MathF.Abs(velocity) > RestingSpeed)
        {
            Scroll += velocity * Time.UnscaledDelta;
            velocity *= MathF.Exp(-Friction * Time.UnscaledDelta);
        }
        else if (FocusKeys.ScrollLean is var lean and not 0 && FocusSearch.CanScroll(this))
        {
            Scroll -= lean * KeySpeed * Time.UnscaledDelta;
        }

        scrollLastFrame = scroll;
    }
}
