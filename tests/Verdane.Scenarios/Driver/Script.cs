namespace Verdane.Scenarios;

/// <summary>
/// What one player does. It runs in the game's own process, so it cannot capture variables: pass values with Tell and Hear.
/// </summary>
public delegate Task Script(PlayedGame game);
