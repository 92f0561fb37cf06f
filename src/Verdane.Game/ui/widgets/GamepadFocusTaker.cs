namespace Verdane.Game.UI;

/// <summary>Puts the gamepad's focus on the first control under this object whenever it appears.</summary>
public sealed class GamepadFocusTaker : Component
{
    protected override void OnEnable() => StartRoutine(TakeFocus());

    private IEnumerator<Wait> TakeFocus()
    {
        // Otherwise the press that brought the controls up would also choose one.
        yield return Wait.Frame;
        if (DeviceDetector.CurrentController == ControllerType.Gamepad && GetInChildren<Control>() is { } first)
            Focus.Show(first);
    }
}
