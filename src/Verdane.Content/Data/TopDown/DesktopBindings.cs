namespace Verdane.Content.Data;

/// <summary>
/// What the PC build binds beyond the shared asset, so that the mouse can fire and a gamepad can do all that the keys can.
/// </summary>
internal static class DesktopBindings
{
    public static List<ExtraBinding> All =>
    [
        new("Player", "Use", "<Mouse>/leftButton", "OutsideUi"),
        new("Global", "SkipDialogue", "<Keyboard>/space"),
        new("Player", "Sprint", "<Gamepad>/leftStickPress"),
        new("Player", "SecondaryUse", "<Gamepad>/buttonNorth"),
        new("Player", "PushToTalk", "<Gamepad>/rightStickPress"),
        new("Global", "ShowGui", "<Gamepad>/start"),
        new("Global", "ShowMap", "<Gamepad>/select"),
        new("Global", "ShowInventory", "<Gamepad>/dpad/up"),
        new("Global", "ShowQuests", "<Gamepad>/dpad/right"),
        new("Global", "ShowPathHelp", "<Gamepad>/dpad/down"),
        new("Global", "SkipDialogue", "<Gamepad>/dpad/left"),
        new("Global", "ShowWeaponSelect", "<Gamepad>/leftShoulder"),
        new("Global", "ShowItemSelect", "<Gamepad>/rightShoulder"),
        new("Global", "CloseCurrentWindow", "<Gamepad>/buttonEast"),
        new("Global", "SkipCutscene", "<Gamepad>/buttonSouth"),
    ];
}
