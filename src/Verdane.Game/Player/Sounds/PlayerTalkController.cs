namespace Verdane.Game.Player;

/// <summary>Plays the player's own voice lines.</summary>
public sealed class PlayerTalkController : TalkController;
