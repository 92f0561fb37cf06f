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
    private bool isRefused;

    /// <summary>
    /// A <see cref="FieldKeyboard"/> draws keys over the window, so it waits for a press on the field, unless there is nothing else left to do.
    /// </summary>
    private bool HasKeys => Get<FieldKeyboard>() is null ? DeviceDetector.CurrentController == ControllerType.Keyboard : isRefused;

    /// <summary>Asks for another text in place of the one that was refused.</summary>
    public void AskAgain() => (dueSince, isRefused) = (Time.Frame, true);

    protected override void OnCreate()
    {
        var field = Require<TextField>();
        field.Submitted.Add(_ => AskIfAlone());
        field.EditingEnded.Add(LeaveByEscape);
    }

    protected override void OnEnable()
    {
        (dueSince, isRefused) = (null, false);
        AskIfAlone();
    }

    protected override void OnFrame()
    {
        // What was opened in this frame covers the field only from the next, and the key that closed it is not meant for the field.
        var field = Require<TextField>();
        if (!Focus.CanReach(field))
        {
            if (back is not null || dueSince is not null)
                dueSince = Time.Frame;
        }
        else if (dueSince < Time.Frame - 1)
        {
            if (HasKeys)
            {
                field.BeginEditing();
                field.SelectAll();
            }

            (dueSince, isRefused) = (null, false);
        }
    }

    private void AskIfAlone()
    {
        if (back is not null)
            dueSince = Time.Frame;
    }

    /// <summary>The field keeps the key to itself, and would want it pressed again for the window.</summary>
    private void LeaveByEscape(string text)
    {
        if (Inputs.Keyboard[Key.Escape].WentDown)
            back?.Clicked.Raise();
    }
}
