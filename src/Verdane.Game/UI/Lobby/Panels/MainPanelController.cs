namespace Verdane.Game.UI;

/// <summary>Marks the lobby's main panel.</summary>
public sealed class MainPanelController : Component;
