namespace Verdane.Engine.UI;

/// <summary>Something the player operates, by pointer or through the <see cref="Focus"/>.</summary>
public abstract class Control : UiComponent, IHoverTarget, IPressTarget
{
    private const float FadeSeconds = 0.1f;

    private readonly List<(Action<Color> Apply, StateColors Colors)> looks = [];
    private int hoverCount;
    private int pressCount;
    private bool groupsAllow = true;
    private ControlState? shown;
    private ControlState shownBefore;
    private float fade = 1;

    public bool Interactable { get; set; } = true;

    /// <summary>Keeps the chosen look, as the current tab does, wherever the pointer and the focus go.</summary>
    public bool IsMarked { get; set; }

    public bool TakesFocus { get; set; } = true;

    /// <summary>Has the focus begin here when its screen appears, and not at what is marked.</summary>
    public bool StartsFocus { get; set; }

    /// <summary>Enabled, interactable and in no group that forbids it.</summary>
    public bool IsUsable => IsLive && Interactable && GroupsAllow();

    public bool HasFocus => Focus.Current == this;

    public ControlState State =>
        !Interactable || !groupsAllow ? ControlState.Disabled
        : IsMarked ? ControlState.Marked
        : pressCount > 0 ? ControlState.Pressed
        : hoverCount > 0 || (Focus.IsShown && HasFocus) ? ControlState.Hovered
        : ControlState.Normal;

    /// <summary>Makes a visual's tint follow this control's state.</summary>
    public void AddLook(UiVisual visual, StateColors colors) => AddLook(color => visual.Tint = color, colors);

    public void AddLook(Action<Color> apply, StateColors colors)
    {
        looks.Add((apply, colors));
        apply(colors[State]);
    }

    /// <summary>Acts as the confirm key does while it has the focus.</summary>
    public virtual void Submit()
    {
    }

    /// <summary>Offers it a step of the arrow keys; true if it used the step, so that the focus stays.</summary>
    public virtual bool Nudge(Vector2 step) => false;

    public virtual void OnHoverStart(UiPointer pointer) => hoverCount++;

    public virtual void OnHoverEnd(UiPointer pointer) => hoverCount = Math.Max(0, hoverCount - 1);

    public virtual void OnPress(UiPointer pointer) => pressCount++;

    public virtual void OnRelease(UiPointer pointer) => pressCount = Math.Max(0, pressCount - 1);

    internal void NoteGroups() => groupsAllow = GroupsAllow();

    internal void NoteFocus(bool focused) => OnFocusChanged(focused);

    protected virtual void OnFocusChanged(bool focused)
    {
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (hoverCount, pressCount, shown) = (0, 0, null);
    }

    protected override void OnBeforeRender()
    {
        base.OnBeforeRender();
        var state = State;
        if (state != shown)
            (shownBefore, shown, fade) = (shown ?? state, state, 0);

        if (fade < 1)
        {
            fade = MathF.Min(1, fade + Time.UnscaledDelta / FadeSeconds);
            foreach (var (apply, colors) in looks)
                apply(Color.Mix(colors[shownBefore], colors[state], fade));
        }
    }

    private protected override void Attach(UiNode node) => node.Control = this;

    private protected override void Detach(UiNode node) => node.Control = null;

    private bool GroupsAllow()
    {
        for (var above = Rect; above is not null; above = above.Parent)
        {
            for (var group = above.Node.Group; group is not null; group = group.Next)
            {
                if (group is { Enabled: true, Interactable: false })
                    return false;
            }
        }

        return true;
    }
}
