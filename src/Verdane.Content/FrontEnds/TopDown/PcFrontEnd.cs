/*
 * Front end for a desk: it supplies the settings, the HUD and the extra bindings, and completes
 * scenes as they are linked. Link first does what all top-down front ends share, then adds the
 * camp to the main menu or the desk's HUD to a map. The tutorial is built separately through
 * AddTutorial.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Keyboard and mouse, or a gamepad.</summary>
internal sealed class PcFrontEnd : TopDownFrontEnd
{
    public static readonly PcFrontEnd Instance = new();

    /// <summary>
    /// Built once along with the instance, whereas Bindings creates a new list each time it is
    /// read.
    /// </summary>
    public override ApplicationSettingsData Settings { get; } = BuildSettings.For("Pc", TargetPlatform.Steam);

    protected override HudArrangement Hud { get; } = new DeskHud();

    /// <summary>Bindings that let the mouse fire, and a gamepad do all that the keys can.</summary>
    public override List<ExtraBinding> Bindings =>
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
        new("Global", "SwitchQuickSlots", "<Gamepad>/buttonWest"),
        new("Global", "CloseCurrentWindow", "<Gamepad>/buttonEast"),
        new("Global", "SkipCutscene", "<Gamepad>/buttonSouth"),
    ];

    public override void Link(SceneDraft scene)
    {
        base.Link(scene);
        // The camp looks up the menu's own controllers and the lobby, so it is added to this scene
        // alone.
        if (scene.Name == SceneName.MainMenu)
            MenuCamp.Add(scene);
        if (scene.IsMap)
            DeskHud.Link(scene);
    }

    public override void AddTutorial(SceneDraft scene) => new KeyTutorial(scene).Build();
}
