namespace Verdane.Game.UI;

/// <summary>An on-screen button that code can watch and press.</summary>
public interface IButtonInput
{
    event Action<bool>? onPressChange;

    void ExternalySendValueToControl(float value);
}
