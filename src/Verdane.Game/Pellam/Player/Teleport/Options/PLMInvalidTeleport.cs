namespace Verdane.Game.Pellam;

/// <summary>Marks a surface that nobody can teleport onto.</summary>
public sealed class PLMInvalidTeleport : Component;
