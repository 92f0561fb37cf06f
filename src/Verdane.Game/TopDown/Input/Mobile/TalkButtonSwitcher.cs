namespace Verdane.Game.TopDown;

/// <summary>Shows the phone's talk button while there is a room to talk to, and the microphone waits for the button.</summary>
public sealed class TalkButtonSwitcher : Component
{
    [Wired] internal SceneObject talkButton;

    protected override void OnEnable()
    {
        UserGameSettings.OnUserSettingsSave += Refresh;
        Refresh();
    }

    protected override void OnDisable() => UserGameSettings.OnUserSettingsSave -= Refresh;

    private void Refresh() => talkButton.SetActive(
        UserGameSettings.Settings is { enableVoiceChat: true, enableAlwaysSpeak: false }
        && RoomSettingsController.Current is { IsSinglePlayer: false });
}
