namespace Verdane.Content.Data;

/// <summary>What each build binds beyond the shared asset.</summary>
internal static class BuildBindings
{
    /// <summary>Where the phone's controls write a finger's movement, in pixels.</summary>
    public const string Slide = "<Joystick>/delta";

    public static List<ExtraBinding> Phone => [new("Player", "RotateCamera", Slide)];

    /// <summary>So that the mouse can fire, and a gamepad can do all that the keys can.</summary>
    public static List<ExtraBinding> Desktop =>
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
