namespace Verdane.Game.TopDown;

/// <summary>The voice of a player who is seen from above.</summary>
public sealed class TopDownVoiceChat : PlayerVoice;
