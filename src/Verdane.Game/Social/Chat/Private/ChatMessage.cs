namespace Verdane.Game.Social;

/// <summary>One private message.</summary>
public sealed record ChatMessage(string Sender, string Message);
