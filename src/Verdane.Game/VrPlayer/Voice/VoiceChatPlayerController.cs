namespace Verdane.Game.VrPlayer;

/// <summary>The voice of a player in a headset.</summary>
public sealed class VoiceChatPlayerController : PlayerVoice;
