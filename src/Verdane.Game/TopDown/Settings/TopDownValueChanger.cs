namespace Verdane.Game.TopDown;

/// <summary>How fast the camera turns, and whether a thumb can leave the player running.</summary>
public sealed class TopDownValueChanger : SettingsCategoryValueChanger
{
    internal Slider? rotationSensitivity;

    /// <summary>There is nothing to lock without a touch screen.</summary>
    internal MultiOptionsSwitch? autoSprint;

    public static void OnRotationSensitivityChanged(float value) => Settings.camSensitivityX = value;

    public override void SaveSettingValues() => UserGameSettings.Save();

    protected override void SetupEvents()
    {
        rotationSensitivity?.Changed.Add(OnRotationSensitivityChanged);
        autoSprint?.onClickEvent += static option => Settings.autoSprint = option == 1;
    }

    protected override void SetupOptions()
    {
        rotationSensitivity?.SetQuietly(Settings.camSensitivityX);
        if (autoSprint is not null)
            SetupMultiOptionSwitch(autoSprint, OptionFor(Settings.autoSprint));
    }
}
