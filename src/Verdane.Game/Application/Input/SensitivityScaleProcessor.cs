namespace Verdane.Game.Application;

/// <summary>Scales a stick or mouse movement by one of the player's sensitivity settings.</summary>
public sealed class SensitivityScaleProcessor(SensitivityScaleProcessor.Setting settings)
{
    public enum Setting
    {
        camX = 1,
        camY = 2,
        camAimReduction = 3,
    }

    public InputValue Process(InputValue value) => value.Vector2 * settings switch
    {
        Setting.camX => UserGameSettings.Settings.camSensitivityX,
        Setting.camY => UserGameSettings.Settings.camSensitivityY,
        Setting.camAimReduction => UserGameSettings.Settings.camSensitivityReduction,
        _ => 1,
    };
}
