namespace Verdane.Scenarios;

/// <summary>Looks over what is on the screen for what a player would see as broken.</summary>
public static class LayoutAudit
{
    private const float Tolerance = 1.5f;

    private static readonly Vector2[] Steps = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    /// <summary>
    /// Raw text keys, texts that do not fit, controls that are off the screen, squashed or on top of each other, and controls that arrow
    /// keys and gamepads cannot get to.
    /// </summary>
    public static List<string> Faults()
    {
        var controls = ScreenSearch.Visible()
            .Where(rect => rect.Get<Control>() is not null && rect.Canvas is { IsInWorld: false }).ToList();
        return [.. ScreenSearch.Labels().SelectMany(FaultsOf), .. controls.SelectMany(rect => FaultsOf(rect, controls)), .. OutOfFocus(controls)];
    }

    private static IEnumerable<string> OutOfFocus(List<UiRect> controls)
    {
        var reached = new List<Control>();
        if (FocusSearch.First() is { } first)
            reached.Add(first);
        for (var next = 0; next < reached.Count; next++)
            reached.AddRange(Neighbours(reached[next]).Except(reached).ToList());

        return controls.Select(rect => rect.Require<Control>()).Where(FocusSearch.CanReach).Except(reached)
            .Select(control => $"The focus does not get to a control ({control.Object})");
    }

    private static List<Control> Neighbours(Control from)
    {
        // The focus scrolls what it gets to into view.
        var view = from.GetInParents<ScrollView>();
        var scroll = view?.Scroll ?? default;
        view?.Reveal(from.Rect);
        var ways = from is Slider ? Steps[2..] : Steps;
        var found = ways.Select(step => FocusSearch.Next(from, step)).OfType<Control>().Distinct().ToList();
        view?.Scroll = scroll;
        return found;
    }

    private static IEnumerable<string> FaultsOf(Label label)
    {
        if (!label.IsLiteral && label.Text.Contains("Key_", StringComparison.OrdinalIgnoreCase))
            yield return $"A raw text key shows: '{label.Text}' ({label.Object})";

        // What players write may be any length, and is meant to be cut short.
        if (label is { IsLiteral: false, Overflow: TextOverflow.Shrink, Overflows: true })
            yield return $"'{label.Text}' does not fit {label.Rect.Width:0} x {label.Rect.Height:0} ({label.Object})";
    }

    private static IEnumerable<string> FaultsOf(UiRect control, List<UiRect> all)
    {
        var area = AreaOf(control);
        var screen = new Rect(Vector2.Zero, Display.Size).Grown(Tolerance);
        if (control.GetInParents<UiMask>() is null && !(screen.Contains(area.Min) && screen.Contains(area.Max)))
            yield return $"A control is off the screen ({control.Object})";

        if (MathF.Min(control.Width, control.Height) < 8 || control.Height < control.Sizing.Height * 0.75f)
            yield return $"A control is squashed to {control.Width:0} x {control.Height:0} ({control.Object})";

        var overlapping = all.SkipWhile(other => other != control).Skip(1)
            .Where(other => AreaOf(other).Overlaps(area.Grown(-Tolerance)) && AreNeighbours(control, other));
        foreach (var other in overlapping)
            yield return $"Two controls overlap ({control.Object} and {other.Object})";
    }

    /// <summary>Both can be pressed and neither holds the other. Markers on a map may overlap, and a pop-up covers on purpose.</summary>
    private static bool AreNeighbours(UiRect first, UiRect second) =>
        !second.Object.IsInside(first.Object)
        && first.GetInParents<UiMask>() is null && second.GetInParents<UiMask>() is null
        && ScreenSearch.Obstacle(first) is null && ScreenSearch.Obstacle(second) is null;

    private static Rect AreaOf(UiRect rect) => Rect.Between(rect.ToScreen(Vector2.Zero), rect.ToScreen(Vector2.One));
}
