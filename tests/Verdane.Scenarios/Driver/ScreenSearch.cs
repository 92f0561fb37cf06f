namespace Verdane.Scenarios;

/// <summary>Finds things on the screen by the name of their object, or by the words they show.</summary>
internal static class ScreenSearch
{
    /// <summary>Every rectangle that is drawn and not faded out, back to front.</summary>
    public static IEnumerable<UiRect> Visible() => UiSystem.Current.Canvases
        .SelectMany(canvas => canvas.Drawn)
        .Where(rect => rect.Exists() && rect.Object.IsActiveInHierarchy && rect.DrawnAlpha > 0.01f);

    public static IEnumerable<Label> Labels() =>
        Visible().Select(rect => rect.Get<Label>()).OfType<Label>()
            .Where(label => label is { Enabled: true, Alpha: > 0.01f, Text.Length: > 0 });

    public static string WordsOf(Label label) => label.IsLiteral ? label.Text : Markup.Strip(label.Text).Trim();

    public static string AllWords() => string.Join(" | ", Labels().Select(WordsOf));

    /// <summary>What a name or a text could mean, frontmost first. "Row/Next" is a Next somewhere inside a Row.</summary>
    public static List<UiRect> Matches(string nameOrText)
    {
        var found = Visible().Where(rect => IsCalled(rect, nameOrText)).Reverse().ToList();
        if (found.Count == 0 && nameOrText.LastIndexOf('/') is var slash and > 0)
        {
            var outer = Matches(nameOrText[..slash]);
            found = Matches(nameOrText[(slash + 1)..]).FindAll(rect => outer.Exists(owner => rect.Object.IsInside(owner.Object)));
        }

        return found;
    }

    /// <summary>The object that would take a press on a rectangle: its own, or the nearest above that handles the pointer.</summary>
    public static SceneObject? HandlerOf(SceneObject? pressed)
    {
        while (pressed is not null && !pressed.GetAll<IPointerTarget>().Exists(target => target is ITapTarget or IPressTarget))
            pressed = pressed.Parent;

        return pressed;
    }

    /// <summary>Why a player could not press it, or null if they could.</summary>
    public static string? Obstacle(UiRect rect)
    {
        var point = rect.ToScreen(new Vector2(0.5f));
        var (handler, hit) = (HandlerOf(rect.Object), Pointers.HitAt(point).Object);
        return !rect.Object.IsActiveInHierarchy || !Visible().Contains(rect) ? "is hidden"
            : handler is null ? "is not a control"
            : handler.Get<Control>() is { IsUsable: false } ? "is not interactable"
            : !new Rect(Vector2.Zero, Display.Size).Contains(point) ? "is off the screen"
            : HandlerOf(hit)?.IsInside(handler) != true ? $"is covered by {hit?.ToString() ?? "a mask"}"
            : null;
    }

    /// <summary>Whether a player would hit a button that has only just appeared, or come to light, by mistake, which does not count.</summary>
    public static bool IsTooNew(UiRect rect) => HandlerOf(rect.Object)?.Get<Button>() is { IsUsable: true } button
        && (!button.IsReady || Pointers.IsSecondTap(rect.ToScreen(new Vector2(0.5f))));

    private static bool IsCalled(UiRect rect, string nameOrText) =>
        rect.Object.Name == nameOrText
        || (rect.Get<Label>() is { Enabled: true } label && WordsOf(label).Equals(nameOrText, StringComparison.OrdinalIgnoreCase));
}
