namespace Verdane.Game.UI;

/// <summary>
/// Has a text field take what is typed without a click on it, if there are real keys to type on: as soon as its window opens, and again once
/// nothing covers it any more, such as the reason why a name was refused. Escape then leaves the window.
/// </summary>
public sealed class TypingAtOnce : Component
{
    /// <summary>The way out of a window that is about nothing else. In any other the field waits until it is asked for.</summary>
    internal Button? back;

    private int? dueSince;

    /// <summary>A <see cref="FieldKeyboard"/> would draw keys over the window.</summary>
    private bool HasKeys => DeviceDetector.CurrentController == ControllerType.Keyboard && Get<FieldKeyboard>() is null;

    /// <summary>Asks for another text in place of the one that stands there.</summary>
    public void AskAgain() => dueSince = Time.Frame;

    protected override void OnCreate()
    {
        var field = Require<TextField>();
        field.Submitted.Add(_ => AskIfAlone());
        field.EditingEnded.Add(LeaveByEscape);
    }

    protected override void OnEnable()
    {
        dueSince = null;
        AskIfAlone();
    }

    protected override void OnFrame()
    {
        // What was opened in this frame covers the field only from the next.
        var field = Require<TextField>();
        if (!Focus.CanReach(field))
        {
            AskIfAlone();
        }
        else if (dueSince < Time.Frame)
        {
            dueSince = null;
            if (HasKeys)
            {
                field.BeginEditing();
                field.SelectAll();
            }
        }
    }

    private void AskIfAlone()
    {
        if (back is not null)
            AskAgain();
    }

    /// <summary>The field keeps the key to itself, and would want it pressed again for the window.</summary>
    private void LeaveByEscape(string text)
    {
        if (Inputs.Keyboard[Key.Escape].WentDown)
            back?.Clicked.Raise();
    }
}
