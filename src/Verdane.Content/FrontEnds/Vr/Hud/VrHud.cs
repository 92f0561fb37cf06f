using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The shared widgets of the HUD, kept to the edges of the view.</summary>
internal static class VrHud
{
    private const float Margin = 16;

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Hud");
        var panels = root.Add(new GUIPanelsController());
        var hud = root.Add(new VRHUDManager { panels = panels });

        var overWorld = root.Child("OverWorld");
        overWorld.Hud(
            HudOrders.OverWorld,
            ItemPanels.Layer(),
            ProgressBars.Build().Into(out hud.progressIndicatorController),
            QuestTracker.PathMarkers(),
            Hint(hud));
        var corners = root.Child("Corners");
        corners.Hud(
            HudOrders.Corners,
            Vitals.Build(out hud.statsDisplay).Docked(Dock.TopLeft, Margin),
            QuestTracker.Build().Docked(Dock.TopRight, Margin),
            Vitals.LevelUp().Floating().Shifted(0, 138));
        hud.overlays = [overWorld.Add(new UiGroup()), corners.Add(new UiGroup())];
        root.Child("NpcMenu").Hud(HudOrders.NpcMenu, NpcWidgets.Badge().Into(out hud.npcBadgeController)).TakesFocus = true;
        root.Child("Talk").Hud(HudOrders.Dialogue, NpcWidgets.Dialogue().Into(out hud.dialogueDisplayer).Docked(Dock.Bottom, 24));

        DeathScreens.Add(root.Child("Death"), panels);
        panels.questPanel = QuestPanels.Tabs(root.Child("QuestPanel"), root.Add(new NotificationNode()));
        panels.questCompletionPanel = QuestPanels.Completion(root.Child("QuestCompletion"), 140);
    }

    /// <summary>What the nearest thing offers.</summary>
    private static StackLayout Hint(VRHUDManager hud)
    {
        var plate = Ui.Plate(Ui.Strong().Centered().As(out var text)).Docked(Dock.Bottom, 160).Hidden();
        hud.VRControlsController = hud.Object.Add(new VRUIControlsManager
        {
            interactUIText = plate.Object,
            interactUITextController = plate.Object.Add(new UIInteractionTextController
            {
                interactionUI = text,
                interactionTextSuffixesKeys =
                [
                    .. Enum.GetValues<InteractionType>()
                        .Select(type => new UIInteractionTextController.InteractionTextByType($"Hud_Interact_{type}", type)),
                ],
            }),
        });
        return plate;
    }
}
