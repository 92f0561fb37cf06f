namespace Verdane.Engine.UI;

/// <summary>Finds where the focus goes, among the controls that a pointer could reach too.</summary>
internal static class FocusSearch
{
    private const float SidewaysCost = 6;

    /// <summary>More than any distance on a screen.</summary>
    private const float Far = 100_000;

    /// <summary>Further out than anything is that lies straight ahead.</summary>
    private const int Askew = int.MaxValue - 1;

    private enum Bearing
    {
        Ahead,

        /// <summary>Off to one side, or over one another.</summary>
        Askew,

        /// <summary>Beside it, where the step doesn't lead.</summary>
        Aside,
    }

    /// <summary>
    /// Where to go without a direction: beside a control that is gone from the screen, in its own panel if there is anything left, or else to
    /// where a new screen wants it, or to what is marked there, or to its top left.
    /// </summary>
    public static Control? First(Control? gone = null) => gone.Exists() ? Best(gone, default, outermost: int.MaxValue) : Best(null, default);

    /// <summary>
    /// It looks in the panel that it is in, and then in those that lie that way: to the right of a list are the buttons of the next panel, at
    /// whatever height, and not the tabs above the list. Null if nothing is there.
    /// </summary>
    public static Control? Next(Control from, Vector2 step) =>
        Best(from, step, outermost: Askew) ?? (step.Y != 0 ? Best(from, step) : null);

    /// <summary>False behind a pop-up. What is merely scrolled out of sight counts as reachable if its scroll view is.</summary>
    public static bool CanReach(Control control)
    {
        if (control is not { TakesFocus: true, IsUsable: true, Rect.Canvas: { IsInWorld: false, IsLive: true } }
            || control.Rect.Node.Placement.Alpha <= 0 || control.GetInParents<UiCanvas>() is not { TakesFocus: true, IsLive: true })
        {
            return false;
        }

        return IsUncovered(control.Rect)
            || (control.GetInParents<ScrollView>() is { } view && IsScrolledAway(control.Rect) && IsUncovered(view.Rect));
    }

    /// <summary>True for a text in view that is longer than its window.</summary>
    public static bool CanScroll(ScrollView view) =>
        view.Travel > 0 && view.GetInParents<UiCanvas>() is { TakesFocus: true, IsLive: true } && IsUncovered(view.Rect)
        && !view.Content.Object.GetAllInChildren<Control>().Exists(control => control.TakesFocus);

    public static bool IsUncovered(UiRect rect) => Pointers.HitAt(rect.ToScreen(new Vector2(0.5f))).Object?.IsInside(rect.Object) == true;

    private static bool IsScrolledAway(UiRect rect)
    {
        var placement = rect.Node.Placement;
        return !placement.Shows(Vector2.Transform(rect.Area.Center, placement.ToCanvas));
    }

    /// <summary>
    /// From outside, what a list hides is at the list's edge, and behind all that it shows; its real place may be behind other controls.
    /// </summary>
    private static float CostOfEntering(Control from, Control to, Vector2 step, ref Rect there)
    {
        if (!IsScrolledAway(to.Rect) || to.GetInParents<ScrollView>() is not { } view || from.Object.IsInside(view.Object))
            return 0;

        var window = ScreenArea(view.Rect);
        var shift = Vector2.Clamp(there.Center, window.Min, window.Max) - there.Center;
        there = Rect.Between(there.Min + shift, there.Max + shift);
        return Vector2.Dot(Vector2.Abs(step), window.Size);
    }

    /// <summary>A list is gone through to its end before what is beyond it.</summary>
    private static float CostOfLeaving(Control from, Control to, Vector2 step)
    {
        if (step.Y == 0 || from.GetInParents<ScrollView>() is not { } view || to.Object.IsInside(view.Object))
            return 0;

        var left = step.Y < 0 ? view.Travel - view.Scroll : view.Scroll;
        return left > 1 ? ScreenArea(view.Rect).Size.Y : 0;
    }

    /// <param name="outermost">If set, what is ahead within the same things goes first, and nothing counts from further out than this.</param>
    private static Control? Best(Control? from, Vector2 step, int? outermost = null)
    {
        var (best, bestLevel, bestCost) = (default(Control), outermost ?? 0, float.PositiveInfinity);
        var canvases = UiSystem.Current.Canvases;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            foreach (var node in canvases[i].DrawOrder.Nodes)
            {
                if (node.Control is not { } candidate || candidate == from)
                    continue;

                var cost = Cost(from, candidate, step);
                if (float.IsPositiveInfinity(cost))
                    continue;

                var level = outermost is null ? 0 : LevelOf(from!.Rect, candidate.Rect, step);
                if ((level < bestLevel || (level == bestLevel && cost < bestCost)) && CanReach(candidate))
                    (best, bestLevel, bestCost) = (candidate, level, cost);
            }
        }

        return best;
    }

    private static float Cost(Control? from, Control to, Vector2 step)
    {
        if (from is not null && step != Vector2.Zero)
        {
            var there = SeenArea(to.Rect);
            return CostOfEntering(from, to, step, ref there) + StepCost(from.Rect, to.Rect, there, step) + CostOfLeaving(from, to, step);
        }

        var place = ScreenArea(to.Rect);
        return from is not null && from.GetInParents<UiCanvas>(includeInactive: true) == to.GetInParents<UiCanvas>()
            ? Vector2.Distance(place.Center, ScreenArea(from.Rect).Center)
            : place.Min.X - place.Max.Y + (to.StartsFocus ? 0 : to.IsMarked ? Far : 2 * Far);
    }

    private static int LevelOf(UiRect from, UiRect to, Vector2 step) => Relation(from, to, step) switch
    {
        (var level, var bearing) when bearing == Bearing.Ahead || step == default => level,
        (_, Bearing.Askew) => Askew,
        _ => int.MaxValue,
    };

    /// <summary>
    /// How far out from one control the innermost thing is that holds the other too, and where a step leads that goes from the one's part
    /// of the thing to the other's.
    /// </summary>
    private static (int Level, Bearing Bearing) Relation(UiRect from, UiRect to, Vector2 step)
    {
        // A row may hold a button of its own.
        if (to.Object.IsInside(from.Object) || from.Object.IsInside(to.Object))
            return (0, Bearing.Ahead);

        var (level, mine) = (0, from);
        for (; mine.Parent is { } around; mine = around, level++)
        {
            if (!to.Object.IsInside(around.Object))
                continue;

            var theirs = to;
            while (theirs.Parent is { } above && above != around)
                theirs = above;
            return (level, BearingOf(from, to, step) == Bearing.Ahead ? Bearing.Ahead : BearingOf(mine, theirs, step));
        }

        return (level, BearingOf(from, to, step));
    }

    private static Bearing BearingOf(UiRect from, UiRect to, Vector2 step)
    {
        const float Tolerance = 1;
        var (here, there) = (ScreenArea(from), ScreenArea(to));
        var gaps = Vector2.Max(there.Min - here.Max, here.Min - there.Max) + new Vector2(Tolerance);
        var (along, sideways) = step.X != 0 ? (gaps.X, gaps.Y) : (gaps.Y, gaps.X);
        return along < 0 && sideways >= 0 ? Bearing.Aside
            : along >= 0 && sideways < 0 && Vector2.Dot(there.Center - here.Center, step) > 0 ? Bearing.Ahead
            : Bearing.Askew;
    }

    private static float StepCost(UiRect from, UiRect to, Rect there, Vector2 step)
    {
        var here = ScreenArea(from);
        var apart = there.Center - here.Center;
        var gaps = Vector2.Max(Vector2.Abs(apart) - (here.Size + there.Size) / 2, Vector2.Zero);
        var (along, sideways) = (Vector2.Abs(step), new Vector2(MathF.Abs(step.Y), MathF.Abs(step.X)));
        var ahead = Vector2.Dot(apart, step);
        var isAhead = ahead > (to.Object.IsInside(from.Object) ? apart.Length() * 0.7f : Vector2.Dot(here.Size, along) / 2);
        return isAhead ? Vector2.Dot(gaps, along + sideways * SidewaysCost) + apart.Length() / 20 : float.PositiveInfinity;
    }

    /// <summary>A list's last row is often cut off. The rest of it would seem to lie beside the buttons below.</summary>
    private static Rect SeenArea(UiRect rect)
    {
        var area = ScreenArea(rect);
        var (clip, scale, middle) = (rect.Node.Placement.Clip, rect.Canvas!.Scale, Display.Size / 2);
        var min = Vector2.Max(area.Min, new Vector2(clip.X, clip.Y) * scale + middle);
        var max = Vector2.Min(area.Max, new Vector2(clip.Z, clip.W) * scale + middle);
        return Vector2.LessThanAll(min, max) ? Rect.Between(min, max) : area;
    }

    private static Rect ScreenArea(UiRect rect) => Rect.Between(rect.ToScreen(Vector2.Zero), rect.ToScreen(Vector2.One));
}
