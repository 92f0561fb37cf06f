/*
 * Builds the settings' page about controls, whose content depends on whether the device has keys.
 * Two tables pair the label of a key or button with an action, Key and PadButton turn the entries
 * into hints, and KeyList lays these out in two columns. The TopDownValueChanger is returned along
 * with the page, and its fields are filled while the page is being built.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The settings' page about controls: how the camera turns and a thumb runs, and what each key and button does.</summary>
internal static class TopDownControls
{
    /// <summary>
    /// The second value is the end of a text key, not a caption: "Reload" becomes
    /// Settings_Key_Reload. The table for the gamepad uses the same prefix, so an action in both
    /// shares one text.
    /// </summary>
    private static readonly (string Key, string Action)[] Keys =
    [
        ("W A S D", "Move"), ("Shift", "Sprint"), ("F", "Interact"), ("R", "Reload"), ("E", "QuickUse"), ("N", "TurnView"),
        ("Alt", "Wheel"), ("Q", "Weapons"), ("Tab", "Items"), ("Esc", "Menu"), ("I", "Inventory"), ("L", "Quests"), ("M", "Map"), ("Z", "Track"),
        ("Space", "Skip"), ("Enter", "Chat"), ("V", "Talk"), ("F11", "FullScreen"),
    ];

    private static readonly (string Key, string Action)[] PadButtons =
    [
        ("LS", "Move"), ("L3", "Sprint"), ("RT", "Use"), ("LT", "Aim"), ("A", "Interact"), ("X", "Reload"), ("Y", "QuickUse"),
        ("RS", "Look"), ("R3", "Talk"), ("LB", "Weapons"), ("RB", "Items"), ("Start", "Menu"), ("Select", "Map"),
        ("↑", "Inventory"), ("→", "Quests"), ("↓", "Track"), ("←", "Skip"),
    ];

    /// <summary>
    /// With keys, the page has the camera slider, the list of keys and the list of pad buttons.
    /// Without them, auto-sprint takes the place of the keys, and camera.autoSprint is set in that
    /// case alone. The entries left out stay in the array as null.
    /// </summary>
    public static ControlSettings Build(bool hasKeys)
    {
        var camera = new TopDownValueChanger();
        return new(camera,
        [
            Ui.Setting("Settings_CameraSensitivity", camera.rotationSensitivity = Ui.Slider(0.1f, 3)),
            hasKeys ? null : Ui.Setting("Settings_AutoSprint", camera.autoSprint = Ui.Options()),
            hasKeys
                ? KeyList(
                    [
                        Ui.MouseHint(Icons.MouseLeft, "Settings_Key_Use"),
                        Ui.MouseHint(Icons.MouseRight, "Settings_Key_Aim"),
                        .. Keys.Select(Key),
                    ],
                    ControllerType.Gamepad)
                : null,
            KeyList([.. PadButtons.Select(PadButton)], hiddenFrom: ControllerType.Keyboard),
        ]);
    }

    private static StackLayout KeyList(Component[] keys, ControllerType hiddenFrom) =>
        Ui.Card(Ui.Grid(2, keys)).With(new DisableForSpecificController { controller = hiddenFrom });

    private static StackLayout Key((string Key, string Action) entry) => Ui.KeyHint(entry.Key, $"Settings_Key_{entry.Action}");

    private static StackLayout PadButton((string Key, string Action) entry) => Ui.Hint(entry.Key, $"Settings_Key_{entry.Action}");
}
