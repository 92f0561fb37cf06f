namespace Verdane.Game.TopDown;

/// <summary>How fast the camera turns.</summary>
public sealed class TopDownValueChanger : SettingsCategoryValueChanger
{
    internal Slider? rotationSensitivity;

    public static void OnRotationSensitivityChanged(float value) => Settings.camSensitivityX = value;

    public override void SaveSettingValues() => UserGameSettings.Save();

    protected override void SetupEvents() => rotationSensitivity?.Changed.Add(OnRotationSensitivityChanged);

    protected override void SetupOptions() => rotationSensitivity?.SetQuietly(Settings.camSensitivityX);
}
