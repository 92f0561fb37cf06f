namespace Verdane.Game.Application;

/// <summary>Switches voice chat off when the microphone may not be used. It never holds start-up up.</summary>
public sealed class PermissionRequestStep : InitSequenceStep
{
    public override ErrorType ErrorType => ErrorType.InitPermissions;

    public static void EnableVoiceChat()
    {
        UserGameSettings.Settings.enableVoiceChat = true;
        UserGameSettings.Save();
    }

    public static void DisableVoiceChat() => UserGameSettings.Settings.enableVoiceChat = false;

    public static void DeniedAndDontAskAgain()
    {
        UserGameSettings.Settings.dontAskAgain = true;
        UserGameSettings.Save();
    }

    protected override void Run()
    {
        // A desktop has no dialog to ask with: the answer is already given.
        if (!App.HasMicrophonePermission)
            DisableVoiceChat();
        base.Run();
    }
}
