namespace Verdane.Game.Player;

/// <summary>Sends the local player's voice while the talk key is held, or all the time if they chose that.</summary>
public abstract partial class PlayerVoice : NetComponent, IGlobalVoice
{
    [Wired] internal NetVoice voice;
    [Wired] internal PlayerCustomProperties properties;

    public bool IsGlobalVoiceEnabled => IsSpawned && IsGlobal;

    [Synced] private partial bool IsGlobal { get; set; }

    public virtual void SetGlobalVoiceEnabled(bool isGlobal)
    {
        if (HasAuthority)
            IsGlobal = isGlobal;
    }

    protected override void OnFrame()
    {
        var isEnabled = UserGameSettings.Settings.enableVoiceChat;
        voice.IsMuted = !isEnabled;
        if (!HasAuthority)
            return;
        var isTalking = isEnabled && !Runner.IsSolo
            && (UserGameSettings.Settings.enableAlwaysSpeak || InputController.Instance.ControllsActions.Player.PushToTalk.IsHeld);
        voice.IsTransmitting = isTalking;

        // Without a microphone the key alone says nothing.
        if (properties.IsSpeaking != voice.IsSpeaking)
            properties.IsSpeaking = voice.IsSpeaking;
    }
}
