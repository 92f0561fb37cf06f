/*
 * Builds the settings page and ties each of its controls to a field of UserGameSettingsData. Build
 * makes an instance, lets AddRows fill it, and puts the hints for mouse and keyboard below. A
 * setting goes through Choose or Slide, which add the visible row and also register its read and
 * write delegates with the changer. Flip and Switch narrow Choose down to booleans. The rows stand
 * on the page in the order of the calls, and leave together with the changer in the returned
 * ControlSettings.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The settings' page about moving, turning and handedness.</summary>
internal sealed class VrControls
{
    /// <summary>The button that lets a player talk also opens the map.</summary>
    public static readonly List<ExtraBinding> Bindings =
    [
        new("Player", "PushToTalk", "<XRController>{LeftHand}/thumbstickClicked", "DominantHandSwitch", "VR"),
        new("Player", "PushToTalk", "<XRController>{RightHand}/thumbstickClicked", "DominantHandSwitch(forLeftHanded=true)", "VR"),
        new("Global", "SkipDialogue", "<Keyboard>/space"),
    ];

    /// <summary>
    /// Used in both directions, so the slider runs from -0.15 to 0.15 with 0 in the middle.
    /// </summary>
    private const float BeltRange = 0.15f;

    /// <summary>
    /// Off has to stay first, because Flip takes index 1 for true.
    /// </summary>
    private static readonly string[] OffOn = [SettingsCategoryValueChanger.SettingsOffLocKey, SettingsCategoryValueChanger.SettingsOnLocKey];
    /// <summary>
    /// Right is index 1 and so means true, which fits the two isRight settings that use these
    /// names.
    /// </summary>
    private static readonly string[] Hands = ["Settings_Hand_Left", "Settings_Hand_Right"];

    /// <summary>For who plays with a mouse and a keyboard in place of a headset.</summary>
    private static readonly (string Key, string Action)[] Keys =
    [
        ("W A S D", "Move"), ("Shift", "Sprint"), ("Ctrl", "Duck"), ("C", "Crouch"), ("← →", "TurnStick"), ("T", "Teleport"), ("F", "Interact"),
        ("Q", "TakeLeft"), ("E", "TakeRight"), ("R", "Reload"), ("G", "Throw"),
        ("1-8", "Body"), ("9", "Stash"), ("0", "Watch"), ("Tab", "Wheel"), ("I", "Inventory"), ("L", "Quests"), ("M", "Map"), ("N", "MiniMap"), ("Space", "Skip"),
        ("V", "Talk"), ("Enter", "Chat"), ("Esc", "Menu"), ("H", "Signs"),
    ];

    /// <summary>
    /// Holds the link between controls and settings. A control that is in rows but not in here
    /// would show without being tied to a setting.
    /// </summary>
    private readonly VrSettingsValueChanger changer = new();
    private readonly List<Component> rows = [];

    /// <summary>
    /// Makes a new instance for each call, so two pages never share rows or a changer.
    /// </summary>
    public static ControlSettings Build()
    {
        var page = new VrControls();
        page.AddRows();
        page.rows.Add(Ui.Section("Settings_NoHeadset"));
        // The text key of a hint is made from its action, so ("T", "Teleport") shows
        // "Settings_Key_Teleport". A new entry in Keys needs a text under such a key.
        page.rows.Add(Ui.Card(Ui.Grid(
            2,
            [
                Ui.MouseHint(Icons.MouseLeft, "Settings_Key_UseHeld"),
                Ui.MouseHint(Icons.MouseRight, "Settings_Key_AimHeld"),
                .. Keys.Select(entry => Ui.KeyHint(entry.Key, $"Settings_Key_{entry.Action}")),
            ])));
        return new(page.changer, [.. page.rows]);
    }

    /// <summary>
    /// For a setting kept as a number, the position of the option is the value written. Inserting
    /// or reordering options therefore changes what a number stored earlier means, while adding one
    /// at the end does not.
    /// </summary>
    private void AddRows()
    {
        Choose("Settings_Movement", ["Settings_Movement_Teleport", "Settings_Movement_Stick"],
            settings => settings.movementType, (settings, value) => settings.movementType = value);
        // The index is cast straight to the enum, so these names must follow the numeric order of
        // OrientationMode.
        Choose("Settings_Heading", ["Settings_Heading_Head", "Settings_Heading_Hand", "Settings_Heading_OtherHand"],
            settings => (int)settings.orientationMode,
            (settings, value) => settings.orientationMode = (UserGameSettingsData.OrientationMode)value);
        // The names come from the applier's own list, so rotationSnapType is a position in that
        // list, and an option added there appears here without a change.
        Choose("Settings_Turning", [.. VRSnapRotationOptionApplier.Options.Select(option => option.localizationKey)],
            settings => settings.rotationSnapType, (settings, value) => settings.rotationSnapType = value);
        // The applier also sets the limits of the turning speed, which keeps the slider within the
        // range it declares.
        var (slowest, fastest) = VRSnapRotationOptionApplier.SmoothSensitivityRange;
        Slide("Settings_TurnSpeed", slowest, fastest,
            settings => settings.rotationSmoothSensitivity, (settings, value) => settings.rotationSmoothSensitivity = value);
        // Writes 0 for off up to 3 for strong, four values in all, as many as the tunnel in
        // ViewEffects has intensity levels.
        Choose("Settings_Vignette", ["Settings_Off", "Settings_Vignette_Weak", "Settings_Vignette_Medium", "Settings_Vignette_Strong"],
            settings => settings.vignetteIntencity, (settings, value) => settings.vignetteIntencity = value);
        Switch("Settings_FadeTurn", settings => settings.fadeWhenRotatingSnap, (settings, isOn) => settings.fadeWhenRotatingSnap = isOn);
        Switch("Settings_FadeTeleport", settings => settings.fadeWhenTeleporting, (settings, isOn) => settings.fadeWhenTeleporting = isOn);
        Choose("Settings_Posture", ["Settings_Posture_Standing", "Settings_Posture_Sitting"],
            settings => settings.positionType, (settings, value) => settings.positionType = value);

        Flip("Settings_DominantHand", Hands, settings => settings.isRightHandDominant, (settings, isOn) => settings.isRightHandDominant = isOn);
        Flip("Settings_WalkingStick", Hands,
            settings => settings.isRightControllerMovement, (settings, isOn) => settings.isRightControllerMovement = isOn);
        // The main hand comes second because index 1 is written as true to isWatchInDominantHand.
        Flip("Settings_Watch", ["Settings_Watch_OtherHand", "Settings_Watch_MainHand"],
            settings => settings.isWatchInDominantHand, (settings, isOn) => settings.isWatchInDominantHand = isOn);
        Slide("Settings_Haptics", 0, 1, settings => settings.hapticFeedbackForce, (settings, value) => settings.hapticFeedbackForce = value);
        Choose("Settings_Clock", ["Settings_Clock_12", "Settings_Clock_24"],
            settings => settings.timeFormat, (settings, value) => settings.timeFormat = value);
        Switch("Settings_OwnBody", settings => settings.isPlayerModelEnabled, (settings, isOn) => settings.isPlayerModelEnabled = isOn);
        Switch("Settings_Holsters", settings => settings.isWeaponHolster, (settings, isOn) => settings.isWeaponHolster = isOn);
        Slide("Settings_BeltHeight", -BeltRange, BeltRange, settings => settings.beltHeight, (settings, value) => settings.beltHeight = value);
        // Arcade is written as the enum's value 0 and realistic as 1, so the order of the names is
        // bound to WeaponReloadMode.
        Choose("Settings_Reload", ["Settings_Reload_Arcade", "Settings_Reload_Realistic"],
            settings => (int)settings.weaponReloadType, (settings, value) => settings.weaponReloadType = (WeaponReloadMode)value);
        Switch("Settings_ReloadHighlight",
            settings => settings.isReloadHighlightEnabled, (settings, isOn) => settings.isReloadHighlightEnabled = isOn);
        Switch("Settings_BowOffset", settings => settings.isBowOffsetEnabled, (settings, isOn) => settings.isBowOffsetEnabled = isOn);
    }

    /// <summary>
    /// The control is made without its options. They go to the changer along with it, so row and
    /// choice must be added from the same control.
    /// </summary>
    private void Choose(string name, string[] options, Func<UserGameSettingsData, int> read, Action<UserGameSettingsData, int> write)
    {
        var control = Ui.Options();
        rows.Add(Ui.Setting(name, control));
        changer.choices.Add(new(control, options, read, write));
    }

    /// <summary>
    /// Maps false to index 0 and true to index 1, and writes false for any index but 1. Picking
    /// "Settings_Hand_Right" gives 1, so isRightHandDominant becomes true.
    /// </summary>
    private void Flip(string name, string[] options, Func<UserGameSettingsData, bool> read, Action<UserGameSettingsData, bool> write) =>
        Choose(name, options, settings => read(settings) ? 1 : 0, (settings, value) => write(settings, value == 1));

    /// <summary>
    /// A Flip with fixed names, for settings that are simply on or off.
    /// </summary>
    private void Switch(string name, Func<UserGameSettingsData, bool> read, Action<UserGameSettingsData, bool> write) =>
        Flip(name, OffOn, read, write);

    /// <summary>
    /// Nothing is converted on the way, so least and most are in the unit of the setting itself.
    /// </summary>
    private void Slide(
        string name, float least, float most, Func<UserGameSettingsData, float> read, Action<UserGameSettingsData, float> write)
    {
        var control = Ui.Slider(least, most);
        rows.Add(Ui.Setting(name, control));
        changer.amounts.Add(new(control, read, write));
    }
}
