namespace Verdane.Engine.Input;

/// <summary>Who is typing, and the text an input method is still composing. Finished text arrives as keystrokes.</summary>
public sealed class TextEntry
{
    private object? owner;

    /// <summary>While true the window accepts text, and keys do not reach the actions.</summary>
    public bool IsTyping => owner is not null;

    /// <summary>Unfinished text to show at the caret; empty when there is none.</summary>
    public string Composition { get; private set; } = "";

    /// <summary>Where the caret is, in screen pixels, so that the input method's own window opens beside it.</summary>
    public Vector2 CaretPosition { get; set; }

    public void Begin(object field) => owner = field;

    /// <summary>Ends typing, unless another field has taken over meanwhile.</summary>
    public void End(object field)
    {
        if (owner == field)
        {
            owner = null;
            Composition = "";
        }
    }

    public void Compose(string text) => Composition = text;
}
