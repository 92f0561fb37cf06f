namespace Verdane.Game.UI;

/// <summary>The key that takes back a character.</summary>
public sealed class BackspaceButton : OnScreenKey
{
    public override string Value => VRKeyboardWindowController.BackKey;
}
