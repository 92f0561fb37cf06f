namespace Verdane.Game.UI;

/// <summary>The popup manager of the headset build, whose windows stand in the world.</summary>
public sealed class VRPopupWindowsManager : PopupWindowsManager;
