namespace Verdane.Game.UI;

/// <summary>Something on the screen that writes to an input control, where actions cannot tell it from hardware.</summary>
public abstract class TouchControl : Component
{
    internal string controlPathInternal = "";

    private InputControl? control;

    /// <summary>Lets go, whatever the fingers do.</summary>
    public abstract void OnManualDisable();

    protected override void OnDisable() => OnManualDisable();

    /// <summary>Not even what stays held without a finger outlasts a call.</summary>
    protected override void OnApplicationFocused(bool focused)
    {
        if (!focused)
            OnManualDisable();
    }

    protected void Send(InputValue value)
    {
        if (controlPathInternal.Length > 0 && (control is not null || !value.IsZero))
            (control ??= VirtualControls.At(controlPathInternal)).Write(value);
    }

    /// <summary>A finger can vanish without lifting, as when a palm is taken for one.</summary>
    protected void ReleaseIfTouchIsLost(bool isHeld)
    {
        if (isHeld && TouchscreenFunctions.GetActiveTouchCount() == 0)
            OnManualDisable();
    }
}
