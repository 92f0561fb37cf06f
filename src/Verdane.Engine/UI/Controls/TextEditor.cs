/*
 * Holds a line of text with two indices into its UTF-16 units, Caret and Anchor, whose span is the
 * selection. Apply turns a keystroke into a caret move, an insertion or a clipboard shortcut. Text
 * changes go through Insert, which replaces the selection and leaves both indices after the new
 * text, so deleting is inserting nothing.
 */
using System.Globalization;
using System.Text;

namespace Verdane.Engine.UI;

/// <summary>One line of text with a caret and a selection, edited by keystrokes.</summary>
internal sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The end of the selection where the caret is not.</summary>
    public int Anchor { get; private set; }

    public int MaxLength { get; set; }

    public bool HasSelection => Caret != Anchor;

    private Range Selection => Math.Min(Caret, Anchor)..Math.Max(Caret, Anchor);

    public void Reset(string text)
    {
        (Text, Caret, Anchor) = ("", 0, 0);
        Insert(text);
    }

    public void MoveTo(int index, bool extends)
    {
        Caret = Scalar.Clamp(index, 0, Text.Length);
        Anchor = extends ? Anchor : Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    /// <summary>Replaces the selection by as much of a text as is allowed.</summary>
    public void Insert(string text)
    {
        var (start, length) = Selection.GetOffsetAndLength(Text.Length);
        // What is replaced gives its space back: with a limit of 10, 8 characters and 3 of them
        // selected, 5 may come in.
        var room = MaxLength > 0 ? MaxLength - (Text.Length - length) : int.MaxValue;
        var allowed = new StringBuilder();
        // Going by runes keeps surrogate pairs whole. One that does not fit is skipped, and a
        // shorter one after it may still go in.
        foreach (var rune in text.EnumerateRunes())
        {
            if (!Rune.IsControl(rune) && allowed.Length + rune.Utf16SequenceLength <= room)
                allowed.Append(rune.ToString());
        }

        Text = $"{Text[..start]}{allowed}{Text[(start + length)..]}";
        MoveTo(start + allowed.Length, extends: false);
    }

    public void Apply(Keystroke stroke)
    {
        switch (stroke.Key)
        {
            case Key.None when stroke.Text is not null:
                Insert(stroke.Text);
                break;
            case Key.Left:
                // Without shift, a selection collapses to its near end instead of the caret moving
                // a step.
                MoveTo(HasSelection && !stroke.Shift ? Selection.Start.Value : Before(stroke.Ctrl), stroke.Shift);
                break;
            case Key.Right:
                MoveTo(HasSelection && !stroke.Shift ? Selection.End.Value : After(stroke.Ctrl), stroke.Shift);
                break;
            case Key.Home or Key.End:
                MoveTo(stroke.Key == Key.Home ? 0 : Text.Length, stroke.Shift);
                break;
            case Key.Backspace or Key.Delete:
                // With nothing selected, only the caret moves and the anchor stays, which selects
                // exactly what the insertion below removes.
                Caret = HasSelection ? Caret : stroke.Key == Key.Delete ? After(stroke.Ctrl) : Before(stroke.Ctrl);
                Insert("");
                break;
            case not Key.None when stroke.Ctrl:
                TakeShortcut(Inputs.Keyboard.LegendOf(stroke.Key));
                break;
        }
    }

    private void TakeShortcut(string letter)
    {
        switch (letter)
        {
            case "A":
                SelectAll();
                break;
            case "C" or "X" when HasSelection:
                Inputs.Clipboard.Text = Text[Selection];
                if (letter == "X")
                    Insert("");

                break;
            case "V":
                Insert(Inputs.Clipboard.Text);
                break;
        }
    }

    /// <summary>
    /// By word, spaces before the caret are skipped first: in "one two " from 8, the last space
    /// left is at 3, so it returns 4. With no space, -1 + 1 gives 0.
    /// </summary>
    private int Before(bool byWord) =>
        byWord ? Text.AsSpan(0, Caret).TrimEnd().LastIndexOf(' ') + 1
        : StringInfo.ParseCombiningCharacters(Text).LastOrDefault(start => start < Caret);

    private int After(bool byWord) =>
        !byWord ? Caret + StringInfo.GetNextTextElementLength(Text, Caret)
        : Text.IndexOf(' ', Caret) is var space and >= 0 ? space + 1
        : Text.Length;
}
