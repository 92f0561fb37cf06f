namespace Verdane.Game.Pellam;

/// <summary>Marks the fade that a player without one of its own uses.</summary>
public sealed class PLMGlobalFadeFinder : Component;
