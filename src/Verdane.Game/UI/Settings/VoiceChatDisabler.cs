namespace Verdane.Game.UI;

/// <summary>Hides what a build with voice chat has no use for.</summary>
public sealed class VoiceChatDisabler : Component
{
    internal List<SceneObject> dependentObj = [];

    protected override void OnStart()
    {
        if (GlobalSettings.applicationSettings.HasVoiceChat)
            dependentObj.ForEach(dependent => dependent.SetActive(false));
    }
}
