/*
 * Carries four voice-chat choices between the switches and Settings. SetupEvents ties each switch
 * to a handler that stores its choice as a bool, and SetupOptions goes the other way, putting the
 * stored values on the switches. Voice chat itself is the one choice that can be turned down, so
 * its handler sets up the switches again after storing.
 */
namespace Verdane.Game.UI;

/// <summary>The switches of voice chat. Turning it on needs the microphone.</summary>
public sealed class VoiceChatSettingsValueChanger : SettingsCategoryValueChanger
{
    [Wired] internal MultiOptionsSwitch voiceChat;
    [Wired] internal MultiOptionsSwitch alwaysSpeak;
    [Wired] internal MultiOptionsSwitch globalVoiceChat;
    [Wired] internal MultiOptionsSwitch voiceChatIndicator;

    /// <summary>The whole row of the global switch.</summary>
    [Wired] internal SceneObject globalVoiceChatRow;

    /// <summary>
    /// Only stores the value: the save waits for SaveSettingValues or for another handler that
    /// saves.
    /// </summary>
    public static void OnEnableAlwaysSpeak(int value) => Settings.enableAlwaysSpeak = value != 0;

    public static void OnEnableVoiceChatIndicator(int value) => Settings.enableVoiceChatIndicator = value != 0;

    public static void OnEnableGlobalVoiceChat(int value)
    {
        Settings.enableGlobalVoiceChat = value != 0;
        UserGameSettings.Save();
    }

    public void OnEnableVoiceChat(int value)
    {
        // Without permission, 1 is refused and stored as false, while 0 is never refused.
        var isRefused = value != 0 && !App.HasMicrophonePermission;
        Settings.enableVoiceChat = value != 0 && !isRefused;
        // The flag is only ever raised here; a later success does not clear it.
        Settings.dontAskAgain |= isRefused;
        UserGameSettings.Save();
        // Must follow the assignment above: it puts a refused switch back to off and shows or
        // hides the global row.
        SetupOptions();

        // The permission is the system's to give; the game cannot ask for it.
        if (isRefused)
            PopupWindowsManager.Instance.ShowPopup(new MessageWindowData("Permission_denied", "Permission_denied_message", PopupResult.Ok));
    }

    public override void SaveSettingValues() => UserGameSettings.Save();

    protected override void SetupEvents()
    {
        voiceChat.onClickEvent += OnEnableVoiceChat;
        alwaysSpeak.onClickEvent += OnEnableAlwaysSpeak;
        globalVoiceChat.onClickEvent += OnEnableGlobalVoiceChat;
        voiceChatIndicator.onClickEvent += OnEnableVoiceChatIndicator;
    }

    protected override void SetupOptions()
    {
        SetupMultiOptionSwitch(voiceChat, OptionFor(Settings.enableVoiceChat));
        SetupMultiOptionSwitch(alwaysSpeak, OptionFor(Settings.enableAlwaysSpeak));
        SetupMultiOptionSwitch(globalVoiceChat, OptionFor(Settings.enableGlobalVoiceChat));
        SetupMultiOptionSwitch(voiceChatIndicator, OptionFor(Settings.enableVoiceChatIndicator));
        globalVoiceChatRow.SetActive(GlobalSettings.applicationSettings.HasVoiceChat && Settings.enableVoiceChat);
    }
}
