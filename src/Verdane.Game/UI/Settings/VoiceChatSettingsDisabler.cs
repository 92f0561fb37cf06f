namespace Verdane.Game.UI;

/// <summary>Hides the voice-chat settings where the microphone may not be used.</summary>
public sealed class VoiceChatSettingsDisabler : Component
{
    internal List<SceneObject> objectsToDisable = [];

    protected override void OnEnable()
    {
        if (!App.HasMicrophonePermission)
            objectsToDisable.ForEach(setting => setting.SetActive(false));
    }
}
