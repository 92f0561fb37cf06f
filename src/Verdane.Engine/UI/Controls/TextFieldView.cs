/*
 * Show is given the editor's state and lays the parts out again only when that state, the
 * unfinished composition or the room has changed. Arrange then scrolls the line sideways just
 * enough to keep the caret in view. IndexUnder goes the other way, from a pointer to a text index,
 * using the letters as last laid out.
 */
namespace Verdane.Engine.UI;

/// <summary>Draws a text field's line, caret and selection. All four parts are children of one masked rectangle.</summary>
public sealed class TextFieldView
{
    private const float CaretWidth = 2;
    private const float BlinkSeconds = 1;

    private readonly Label line;
    private readonly Label placeholder;
    private readonly Image caret;
    private readonly Image selection;
    private (string Text, int Caret, int Anchor, string Composition, bool IsEditing, Vector2 Room) shown;
    private float scroll;
    private float changedAt;

    public TextFieldView(Label line, Label placeholder, Image caret, Image selection)
    {
        (this.line, this.placeholder, this.caret, this.selection) = (line, placeholder, caret, selection);
        (line.IsLiteral, line.Wraps, line.Overflow) = (true, false, TextOverflow.Spill);
    }

    internal void Show(TextEditor editor, bool isEditing)
    {
        var composition = isEditing ? Inputs.Text.Composition : "";
        var state = (editor.Text, editor.Caret, editor.Anchor, composition, isEditing, line.Rect.Parent!.Size);
        // A change also restarts the blink, so the caret stays visible while the player types or
        // moves it.
        if (state != shown)
        {
            (shown, changedAt) = (state, Time.UnscaledNow);
            Arrange();
        }

        caret.Enabled = isEditing && (Time.UnscaledNow - changedAt) % BlinkSeconds < BlinkSeconds / 2;
    }

    internal int IndexUnder(UiPointer pointer)
    {
        pointer.PointIn(line.Rect, out var point);
        foreach (var letter in line.Placed().Placed)
        {
            // The border is the middle of a letter: one at 10 with an advance of 8 is chosen up to
            // 14, and beyond that the next.
            if (point.X - line.Rect.Corner.X < letter.Position.X + letter.Advance / 2)
                return letter.SourceIndex;
        }

        // The text is null until the first Show.
        return shown.Text?.Length ?? 0;
    }

    private void Arrange()
    {
        // The composition is only displayed here, not put into the editor. The line needs its text
        // before EdgeBefore can measure it.
        var text = shown.Text.Insert(shown.Caret, shown.Composition);
        line.Text = text;
        placeholder.Enabled = text.Length == 0;

        // Unfinished text is highlighted in the same way as a selection.
        var at = EdgeBefore(shown.Caret + shown.Composition.Length);
        var from = EdgeBefore(shown.Composition.Length > 0 ? shown.Caret : shown.Anchor);
        var room = shown.Room.X - CaretWidth;
        // The old scroll is kept if the caret still fits: with room 100 and the caret at 130, 0
        // becomes 30, while 50 stays. The outer limits leave no gap after the end of the text.
        scroll = shown.IsEditing ? Scalar.Clamp(Scalar.Clamp(scroll, at - room, at), 0, MathF.Max(0, line.PreferredWidth - room)) : 0;

        var height = line.Size * line.LineHeight;
        var top = (shown.Room.Y - height) / 2;
        line.Rect.Place(new Vector2(-scroll, top), new Vector2(line.PreferredWidth, height));
        caret.Rect.Place(new Vector2(at - scroll, top), new Vector2(CaretWidth, height));
        selection.Rect.Place(new Vector2(MathF.Min(at, from) - scroll, top), new Vector2(MathF.Abs(at - from), height));
        selection.Enabled = shown.IsEditing;
        if (shown.IsEditing)
            Inputs.Text.CaretPosition = caret.Rect.ToScreen(Vector2.Zero);
    }

    private float EdgeBefore(int index)
    {
        float edge = 0;
        foreach (var letter in line.Placed().Placed)
            edge += letter.SourceIndex < index ? letter.Advance : 0;

        return edge;
    }
}
