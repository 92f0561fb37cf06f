namespace Verdane.Game.Player;

/// <summary>The part of a player that speaks to the others.</summary>
public interface IGlobalVoice
{
    bool IsGlobalVoiceEnabled { get; }

    /// <summary>Has the player heard at any distance, as through a walkie-talkie.</summary>
    void SetGlobalVoiceEnabled(bool isGlobal);
}
