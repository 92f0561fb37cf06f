namespace Verdane.Game.UI;

/// <summary>
/// Has a text field take what is typed as soon as its window opens, if there are real keys to type on. Escape then leaves the window.
/// </summary>
public sealed class TypingAtOnce : Component
{
    [Wired] internal Button back;

    /// <summary>A <see cref="FieldKeyboard"/> would draw keys over the window.</summary>
    private bool HasKeys => DeviceDetector.CurrentController == ControllerType.Keyboard && Get<FieldKeyboard>() is null;

    protected override void OnCreate() => Require<TextField>().EditingEnded.Add(LeaveByEscape);

    protected override void OnEnable()
    {
        if (HasKeys)
            CallAfter(0, Begin);
    }

    private void Begin()
    {
        var field = Require<TextField>();
        field.BeginEditing();
        field.SelectAll();
    }

    /// <summary>The field keeps the key to itself, and would want it pressed again for the window.</summary>
    private void LeaveByEscape(string text)
    {
        if (Inputs.Keyboard[Key.Escape].WentDown)
            back.Clicked.Raise();
    }
}
