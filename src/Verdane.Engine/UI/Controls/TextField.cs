using System.Diagnostics.CodeAnalysis;

namespace Verdane.Engine.UI;

/// <summary>A line of text that the player edits. It is marked while being edited, and then keys do not reach the game.</summary>
public class TextField : Control, IDragTarget
{
    private readonly TextEditor editor = new();
    private int editingSince;
    private bool isFirstPress;

    public WiredEvent<string> Changed { get; } = new();

    /// <summary>Raised by the enter key.</summary>
    public WiredEvent<string> Submitted { get; } = new();

    /// <summary>Raised whenever editing stops, after <see cref="Submitted"/> if that was the reason.</summary>
    public WiredEvent<string> EditingEnded { get; } = new();

    public WiredEvent EditingBegan { get; } = new();

    public TextFieldView? View { get; set; }

    /// <summary>The most characters it takes; zero for no limit.</summary>
    public int MaxLength { get => editor.MaxLength; set => editor.MaxLength = value; }

    public bool IsEditing { get; private set; }

    public bool DragsAtOnce => true;

    [AllowNull]
    public string Text
    {
        get => editor.Text;
        set
        {
            var before = Text;
            SetQuietly(value);
            Announce(before);
        }
    }

    public void SetQuietly(string? text) => editor.Reset(text ?? "");

    public void BeginEditing()
    {
        if (IsEditing || !IsUsable)
            return;

        editor.MoveTo(Text.Length, extends: false);
        GoOnEditing();
        EditingBegan.Raise();
    }

    /// <summary>What is typed next replaces all that stands there.</summary>
    public void SelectAll() => editor.SelectAll();

    /// <summary>Takes a key from a keyboard on the screen, and shows the caret again, which went with the press of that key.</summary>
    public void Type(Keystroke stroke)
    {
        var before = Text;
        editor.Apply(stroke);
        Announce(before);
        if (!IsEditing && IsUsable && !Focus.IsShown)
            GoOnEditing();
    }

    public void EndEditing() => EndEditing(submits: false);

    public override void Submit() => BeginEditing();

    public override void OnPress(UiPointer pointer)
    {
        base.OnPress(pointer);
        isFirstPress = !IsEditing;
        BeginEditing();
        editor.MoveTo(View?.IndexUnder(pointer) ?? Text.Length, Inputs.Keyboard.Shift);
    }

    public override void OnRelease(UiPointer pointer)
    {
        base.OnRelease(pointer);

        // What is typed after the click that opens a field replaces what stood there.
        if (isFirstPress && IsEditing && !editor.HasSelection)
            editor.SelectAll();
    }

    public void OnDragStart(UiPointer pointer)
    {
    }

    public void OnDragMove(UiPointer pointer) => editor.MoveTo(View?.IndexUnder(pointer) ?? Text.Length, extends: true);

    public void OnDragEnd(UiPointer pointer)
    {
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (!focused)
            EndEditing();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        EndEditing();
    }

    protected override void OnFrame()
    {
        base.OnFrame();

        // The key that opened the field must not be typed into it, or close it again.
        if (!IsEditing || Time.Frame == editingSince)
            return;

        foreach (var stroke in Inputs.Keyboard.Strokes)
        {
            if (IsEditing && Inputs.Text.Composition.Length == 0)
                Apply(stroke);
        }

        if (!IsUsable || Inputs.Gamepad is { } pad && (pad[GamepadButton.East].WentDown || pad[GamepadButton.South].WentDown))
            EndEditing(submits: Inputs.Gamepad?[GamepadButton.South].WentDown == true);
    }

    protected override void OnBeforeRender()
    {
        base.OnBeforeRender();
        View?.Show(editor, IsEditing);
    }

    private void GoOnEditing()
    {
        (IsEditing, IsMarked, editingSince) = (true, true, Time.Frame);
        Focus.Set(this);
        Inputs.Text.Begin(this);
    }

    private void Apply(Keystroke stroke)
    {
        if (stroke.Key is Key.Enter or Key.Escape or Key.Tab && !stroke.IsRepeat)
        {
            EndEditing(submits: stroke.Key == Key.Enter);
            if (stroke.Key == Key.Tab && FocusSearch.Next(this, new Vector2(0, stroke.Shift ? 1 : -1)) is TextField next)
                next.BeginEditing();

            return;
        }

        var before = Text;
        editor.Apply(stroke);
        Announce(before);
    }

    private void Announce(string before)
    {
        if (Text != before)
            Changed.Raise(Text);
    }

    private void EndEditing(bool submits)
    {
        if (!IsEditing)
            return;

        (IsEditing, IsMarked) = (false, false);
        Inputs.Text.End(this);
        if (submits)
            Submitted.Raise(Text);

        EditingEnded.Raise(Text);
    }
}
