namespace Verdane.Engine.UI;

/// <summary>
/// The control that keys and gamepads act on. It shows, and can be submitted, only once the player has moved it with arrows, the
/// pad or the stick, so a button clicked earlier does not fire again on a key that plays the game. While it shows it never hides behind
/// a new screen, and it goes back to where it was when that screen closes.
/// </summary>
public static class Focus
{
    private const int MostLeftBehind = 16;
    private const float LongestRest = 0.8f;

    private static readonly Color RingColor = new(1, 0.93f, 0.78f);

    /// <summary>Where it was on the screens that are now covered, the latest last.</summary>
    private static readonly List<Control> LeftBehind = [];

    private static FocusKeys keys = new();

    /// <summary>Until then it stays on a button that cannot be used, as some rest for a moment after a press.</summary>
    private static float waitsUntil;

    public static Control? Current { get; private set; }

    public static bool IsShown { get; private set; }

    /// <summary>Whether keys go to a control now, and so must not do anything else.</summary>
    public static bool TakesKeys => IsShown && Current is { IsLive: true };

    /// <summary>Set while the player has nothing to point with, so that a new screen can be submitted at once.</summary>
    public static bool IsAlwaysShown { get; set; }

    public static void Set(Control? control) => Set(control, IsShown || IsAlwaysShown);

    /// <param name="shown">Whether the player sees it, and can submit it at once.</param>
    public static void Set(Control? control, bool shown)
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

    /// <summary>Whether the player could go to it now: not while it is hidden, or behind a pop-up.</summary>
    public static bool CanReach(Control control) => FocusSearch.CanReach(control);

    internal static void Reset()
    {
        (Current, IsShown, IsAlwaysShown, waitsUntil, keys) = (null, false, false, 0, new FocusKeys());
        LeftBehind.Clear();
    }

    internal static void NotePress(Control? control)
    {
        LeftBehind.Clear();
        Set(control is { TakesFocus: true, IsUsable: true } ? control : null, shown: false);
    }

    internal static void Update()
    {
        var player = Current.OrNull()?.GetInParents<IFocusPlayer>();
        var step = keys.ReadStep(player);
        if (!Inputs.Text.IsTyping || (step != Vector2.Zero && !IsBesideTheGame(Current)))
            Act(step, player);

        // What plays the game by the same stick lets go of it by itself.
        keys.Take(buttons: TakesKeys, stick: TakesKeys && Current!.GetInParents<IFocusPlayer>() is null);
    }

    internal static void PaintRing(ref Painter painter, UiNode node)
    {
        const float Gap = 3;
        var radius = (node.Visuals is [Image image, ..] ? image.CornerRadius : 4) + Gap;
        var (area, clear) = (node.Rect.Area.Grown(Gap), RingColor.WithAlpha(0));
        painter.Box(area.Min, area.Max, new BoxStyle(clear, clear, radius) { Border = RingColor, BorderWidth = 2 });
    }

    private static void Act(Vector2 step, IFocusPlayer? player)
    {
        if (!IsShown && !IsAlwaysShown && step == Vector2.Zero)
        {
            Current = Current.OrNull();
        }
        else if (Current is not { } control || !FocusSearch.CanReach(control))
        {
            // And no more than that: the press that brought up a screen must not submit one of its controls too.
            if (step != Vector2.Zero || !IsResting(Current))
                Settle();
        }
        else if (step != Vector2.Zero)
        {
            Move(control, step);
        }
        else if (IsShown && (FocusKeys.Submits || player is { Submits: true }))
        {
            waitsUntil = Time.SteadyNow + LongestRest;
            control.Submit();
        }
    }

    /// <summary>Whether it is in view, but only pointers and keys get to it, as to a chat beside the game.</summary>
    private static bool IsBesideTheGame(Control? control) =>
        control is { IsLive: true } && !FocusSearch.CanReach(control) && FocusSearch.IsUncovered(control.Rect);

    private static bool IsResting(Control? control) =>
        Time.SteadyNow < waitsUntil && control is { IsLive: true, Interactable: false } && FocusSearch.IsUncovered(control.Rect);

    private static void Settle()
    {
        if (Current is not null)
            LeftBehind.Add(Current);
        else
            keys.Pause();

        LeftBehind.RemoveAll(control => control.IsDestroyed);
        var place = LeftBehind.FindLastIndex(FocusSearch.CanReach);
        var next = place < 0 ? FocusSearch.First(Current) : LeftBehind[place];
        var kept = next is null ? 0 : place < 0 ? LeftBehind.Count : place;
        LeftBehind.RemoveRange(kept, LeftBehind.Count - kept);
        LeftBehind.RemoveRange(0, Math.Max(0, LeftBehind.Count - MostLeftBehind));
        Set(next, shown: IsShown || next is not null);
        RevealCurrent();
    }

    private static void Move(Control from, Vector2 step)
    {
        Set(!IsShown || from.Nudge(step) ? from : FocusSearch.Next(from, step) ?? from, shown: true);
        RevealCurrent();
    }

    private static void RevealCurrent() => Current?.GetInParents<ScrollView>()?.Reveal(Current.Rect);
}
