namespace Verdane.Game.UI;

/// <summary>Steers with a stick, and drives with a forward and a backward button.</summary>
public sealed class VehicleButtonJoystick : Component, IJoystick
{
    [Wired] internal IJoystick moveJoystick;

    private bool forward;
    private bool backward;

    public Vector2 Direction => new(moveJoystick.Horizontal, CalculateButtonsAxis());

    public void OnForward(bool pressed) => forward = pressed;

    public void OnBackward(bool pressed) => backward = pressed;

    public float CalculateButtonsAxis() => (forward ? 1 : 0) - (backward ? 1 : 0);
}
