namespace Verdane.Engine.UI;

/// <summary>
/// The control that keys and gamepads act on. It shows, and can be submitted, only once the player has moved it with arrows, the
/// pad or the stick, so a button clicked earlier does not fire again on a key that plays the game.
/// </summary>
public static class Focus
{
    private static FocusKeys keys = new();

    public static Control? Current { get; private set; }

    public static bool IsShown { get; private set; }

    public static Color RingColor { get; set; } = new(1, 0.93f, 0.78f);

    public static void Set(Control? control) => Set(control, IsShown);

    /// <summary>For controls that appear in answer to a gamepad, which must be able to submit one at once.</summary>
    public static void Show(Control control) => Set(control, shown: true);

    internal static void Reset() => (Current, IsShown, keys) = (null, false, new FocusKeys());

    internal static void NotePress(Control? control) => Set(control is { TakesFocus: true, IsUsable: true } ? control : null, shown: false);

    internal static void Update()
    {
        if (Current is { IsLive: false })
        {
            Set(null);
        }

        var step = keys.ReadStep();
        if (Inputs.Text.IsTyping)
        {
            return;
        }

        if (step != Vector2.Zero)
        {
            Move(step);
        }
        else if (FocusKeys.Submits && IsShown && Current is { } control && FocusSearch.CanReach(control))
        {
            control.Submit();
        }
    }

    private static void Move(Vector2 step)
    {
        if (Current is null || !FocusSearch.CanReach(Current))
        {
            var first = FocusSearch.First();
            Set(first, shown: first is not null);
        }
        else
        {
            Set(!IsShown || Current.Nudge(step) ? Current : FocusSearch.Next(Current, step) ?? Current, shown: true);
        }

        if (Current is not null)
        {
            Current.GetInParents<ScrollView>()?.Reveal(Current.Rect);
        }
    }

    internal static void PaintRing(ref Painter painter, UiNode node)
    {
        const float Gap = 3;
        float radius = (node.Visuals is [Image image, ..] ? image.CornerRadius : 4) + Gap;
        var (area, clear) = (node.Rect.Area.Grown(Gap), RingColor.WithAlpha(0));
        painter.Box(area.Min, area.Max, new BoxStyle(clear, clear, radius) { Border = RingColor, BorderWidth = 2 });
    }

    private static void Set(Control? control, bool shown)
    {
        var previous = Current;
        (Current, IsShown) = (control, shown);
        previous?.Rect.Node.Repaint();
        control?.Rect.Node.Repaint();
        if (previous != control)
        {
            previous.OrNull()?.NoteFocus(false);
            control?.NoteFocus(true);
        }
    }
}
