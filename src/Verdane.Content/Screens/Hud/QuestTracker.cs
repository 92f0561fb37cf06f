namespace Verdane.Content.Screens;

/// <summary>The followed quest on the HUD: its step under the mini-map, and the markers that lead to it.</summary>
internal static class QuestTracker
{
    private const float Width = 240;

    public static StackLayout Build() => Ui.Column(
        Ui.Pressable(
            new Button(),
            ButtonStyle.Hud,
            Ui.Icon(Icons.Quest, 18).Colored(Theme.Accent),
            Ui.Text().TextSize(13.5f).Grow().As(out var step)).Named("QuestStep").Pad(10, 7).Gap(8).Width(Width).Transparent(out var panel)
            .With(new MiniMapQuestPanel { canvasGroup = panel, questNameLabel = step })
            .OnClick(() => MainMenuManagerBase.OpenView(MenuViewType.Quests)),
        FastTravel()).Gap(Theme.Tight).Across(Align.End);

    /// <summary>One marker stands on the route ahead while the target is far, the other on the target once it is near.</summary>
    public static UiRect PathMarkers()
    {
        var marker = Ui.Column(
            Ui.Strong().TextSize(13).Centered().Colored(Theme.Danger).Hidden().As(out var timer),
            Ui.Strong().TextSize(14).Centered().As(out var distance),
            Ui.Icon(Icons.Diamond, 20).Colored(Theme.Gold).Centered()).Named("PathMarker").Gap(0).Standing().Hidden();
        var layer = Ui.Area(marker).Named("PathMarkers").Stretched();
        var controller = layer.Object.Add(new PathIndicatorUIController
        {
            container = marker.Object,
            positioner = marker.Object.Add(new OverlayGUIPositionController()),
            distanceLabel = distance,
            secondLabel = timer,
            secondObject = timer.Object,
            distanceToTarget = (4, float.PositiveInfinity),
            lerpSpeed = 5,
        });

        // The screen ends about seven metres south of the player.
        return layer.With(new TopDownPathIndicator
        {
            indicators = [controller],
            distanceToIndicator = (4.5f, 5.5f),
            distanceToFocusTargetPosition = 6,
        });
    }

    private static Button FastTravel()
    {
        var button = Ui.Button("Hud_FastTravel", Icons.Map, ButtonStyle.Hud).Height(32).Pad(12, 0).Transparent(out var group);
        var travel = button.Object.Add(new MiniMapQuestFastTravel { canvasGroup = group, distanceToHideFastTravel = 120 });
        return button.OnClick(travel.TeleportToClosestFastTravel);
    }
}
