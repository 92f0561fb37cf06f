namespace Verdane.Content.Screens;

/// <summary>Marks a button of the lobby that loads a game, so that somebody watches whether it ever starts.</summary>
internal sealed class WayIntoPlay : Component;
