namespace Verdane.Game.Pellam;

/// <summary>Marks what a player can climb.</summary>
public sealed class PLMClimbable : Component;
