/*
 * Hangs the parts of the HUD under one root and hands each to the component that drives it. The
 * widget builders write their controllers straight into fields of the HUD manager, while the quest
 * and death panels go to the panels controller.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The parts of the HUD that the game cannot do without.</summary>
internal static class VrHud
{
    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Hud");
        // Made first, as the calls below write into its fields, and Hint also adds a component to
        // its object.
        var hud = root.Add(new VRHUDManager());
        var panels = root.Add(new GUIPanelsController());
        root.Child("OverWorld").Hud(HudOrders.OverWorld, ProgressBars.Build().Into(out hud.progressIndicatorController), Hint(hud));
        root.Child("NpcMenu").Hud(HudOrders.NpcMenu, NpcWidgets.Badge().Into(out hud.npcBadgeController)).TakesFocus = true;
        root.Child("Talk").Hud(HudOrders.Dialogue, NpcWidgets.Dialogue().Into(out hud.dialogueDisplayer).Docked(Dock.Bottom, 24));
        panels.questPanel = QuestPanels.Tabs(root.Child("QuestPanel"), root.Add(new NotificationNode()));
        panels.questCompletionPanel = QuestPanels.Completion(root.Child("QuestCompletion"), 140);
        DeathScreens.Add(root.Child("Death"), panels);
    }

    private static Component Hint(VRHUDManager hud)
    {
        var text = Ui.Strong().Centered();
        var plate = Ui.Plate(text).Docked(Dock.Bottom, 160).Hidden();
        // The text keys are made from the names in InteractionType, so each value needs a text
        // called Hud_Interact_ and its name.
        hud.VRControlsController = hud.Object.Add(new VRUIControlsManager
        {
            interactUIText = plate.Object,
            interactUITextController = plate.Object.Add(new UIInteractionTextController
            {
                interactionUI = text,
                interactionTextSuffixesKeys =
                    [.. Enum.GetValues<InteractionType>().Select(type => new UIInteractionTextController.InteractionTextByType($"Hud_Interact_{type}", type))],
            }),
        });
        return plate;
    }
}
