namespace Verdane.Game.UI;

/// <summary>Shows part of the display only while the settings ask for it.</summary>
public sealed class DisplaySettingSwitch(UserInterfaceDisplaySettings setting, Action<bool> show) : Component
{
    protected override void OnStart()
    {
        UserGameSettings.OnUserSettingsSave += Follow;
        Follow();
    }

    protected override void OnDestroy() => UserGameSettings.OnUserSettingsSave -= Follow;

    private void Follow() => show(UserGameSettings.CheckInterfaceDisplaySettings(setting));
}
