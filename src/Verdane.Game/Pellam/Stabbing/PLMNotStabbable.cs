namespace Verdane.Game.Pellam;

/// <summary>Marks what even a blade that stabs anything glances off.</summary>
public class PLMNotStabbable : Component;
