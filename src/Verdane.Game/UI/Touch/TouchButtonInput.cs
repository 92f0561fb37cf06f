/*
 * Turns a press into 1 and a release into 0 on the input control, and reports both to listeners.
 * Subclasses decide when to call TryPress and OnManualDisable.
 */
namespace Verdane.Game.UI;

/// <summary>What the two kinds of on-screen button share.</summary>
public abstract class TouchButtonInput : TouchControl, IButtonInput
{
    public readonly WiredEvent OnPressed = new();

    public event Action<bool>? onPressChange;

    public bool Interactable { get; set; } = true;

    public bool IsPressed { get; private set; }

    /// <summary>
    /// Writes to the control alone: IsPressed and the events do not follow.
    /// </summary>
    public void ExternalySendValueToControl(float value) => Send(value);

    /// <summary>
    /// Also runs on disabling and on lost focus, so listeners can hear false without a true before
    /// it.
    /// </summary>
    public override void OnManualDisable()
    {
        Send(0f);
        IsPressed = false;
        onPressChange?.Invoke(false);
    }

    /// <summary>Presses it, unless it is switched off.</summary>
    public bool TryPress()
    {
        if (!Interactable || !IsLive)
            return false;
        Send(1f);
        IsPressed = true;
        onPressChange?.Invoke(true);
        OnPressed.Raise();
        return true;
    }
}
