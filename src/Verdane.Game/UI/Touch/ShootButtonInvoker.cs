namespace Verdane.Game.UI;

/// <summary>Holds the fire button down while a stick is pulled well out, so that one thumb aims and fires.</summary>
public sealed class ShootButtonInvoker : Component
{
    [Wired] internal TouchJoystick shootJoystick;
    [Wired] internal IButtonInput shootButton;

    protected override void OnStart() => shootJoystick.OnPulledOut += Forward;

    private void Forward(bool isPressed) => shootButton.ExternalySendValueToControl(isPressed ? 1 : 0);
}
