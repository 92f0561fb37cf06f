namespace Verdane.Content.Screens;

/// <summary>The followed quest on the HUD: its step under the mini-map, and the markers that lead to it.</summary>
internal static class QuestTracker
{
    private const float Width = 240;
    private const float FarMetres = 60;
    private const float ArrowSize = 32;

    /// <param name="hasButtons">False where no pointer reaches them.</param>
    public static StackLayout Build(bool hasButtons = true)
    {
        var tracker = new MiniMapQuestPanel();
        var step = Ui.Pressable(
            new Button(),
            ButtonStyle.Hud,
            Ui.Icon(Icons.Quest, 18).Colored(Theme.Accent),
            Ui.Column(
                Ui.Small().Muted().TextSize(11.5f).As(out tracker.questTitleLabel),
                Ui.Text().TextSize(13.5f).As(out tracker.questNameLabel)).Gap(0).Grow())
            .Named("QuestStep").Pad(10, 7).Gap(8).Width(Width).Transparent(out tracker.canvasGroup)
            .With(tracker).With(new PromptDetails { details = [tracker.questTitleLabel.Object] })
            .OnClick(() => MainMenuManagerBase.OpenView(MenuViewType.Quests));
        return (hasButtons ? Ui.Column(step, BackToStory(tracker), FastTravel()) : Ui.Column(step)).Gap(Theme.Tight).Across(Align.End);
    }

    /// <summary>An arrow at the edge of the view points the way to a far target. To a near one, a marker stands on the route.</summary>
    public static UiRect PathMarkers()
    {
        // The screen ends about seven metres behind the player.
        var path = new TopDownPathIndicator { distanceToIndicator = (4.5f, 5.5f), distanceToFocusTargetPosition = 6 };
        var (near, far) = (RouteMarker(path), EdgeArrow());
        path.indicators = [near, far];
        return Ui.Area(near, far).Named("PathMarkers").Stretched().With(path);
    }

    private static PathIndicatorUIController RouteMarker(TopDownPathIndicator path)
    {
        var controller = new PathIndicatorUIController { distanceToTarget = (9, FarMetres), lerpSpeed = 5 };
        var marker = Figures(controller).Holding(Ui.Icon(Icons.Diamond, 20).Colored(Theme.Gold).Centered())
            .Named("PathMarker").Standing().Group(out var group).Hidden();

        // The goal's own pin shows the same figure, and that of another goal could not be read below it.
        marker.Object.Add(new YieldingGroup
        {
            group = group,
            isPlaceTaken = () => path.IsTargetPinned || CoversName(marker.Rect)
                || DestinationIndicatorController.Current?.CoversIcon(marker.Rect) == true,
        });
        controller.container = marker.Object;
        controller.positioner = marker.Object.Add(new OverlayGUIPositionController { staysInSight = true });
        return Ui.Area(marker).Stretched().Object.Add(controller);
    }

    private static PathIndicatorUIController EdgeArrow()
    {
        var controller = new PathIndicatorUIController { distanceToTarget = (FarMetres, float.PositiveInfinity), lerpSpeed = 5 };
        var figures = Figures(controller).Along(Align.Center).Sized(90, 62).Floating();
        var arrow = Ui.Area(
            Ui.Area(Ui.Circle(Theme.Plate, 32).Floating(), Ui.Icon(Icons.ArrowDown, 22).Colored(Theme.Gold).Floating())
                .Floating().As(out var pointer),
            Ui.Area(figures).Floating().As(out var pivot)).Named("PathArrow").Sized(ArrowSize).Floating().Hidden().Group(out var group);
        arrow.Object.Add(new YieldingGroup
        {
            group = group,
            isPlaceTaken = () => CoversName(arrow) || CoversName(controller.distanceLabel.Rect),
        });

        // Inside the corners, which belong to the vitals, the map and the thumbs.
        var border = Ui.Area(arrow).Stretched();
        (border.AnchorMin, border.AnchorMax) = (new Vector2(0.28f, 0.24f), new Vector2(0.72f, 0.68f));
        controller.container = arrow.Object;
        controller.positioner = border.Object.Add(new BorderPathIndicatorPositionController
        {
            bounds = border,
            container = arrow,
            borderImagePivot = pointer,
            labelsPivot = pivot,
            labelsTransform = figures.Rect,
        });
        return border.Object.Add(controller);
    }

    /// <summary>One on top of the other, neither could be read, and the line on the ground shows the way as well.</summary>
    private static bool CoversName(UiRect mark) => CoversPlaceName(mark) || UnitInfoViewManager.Current?.CoversName(mark) == true;

    private static bool CoversPlaceName(UiRect mark) =>
        FastTravelManager.Current?.fastTravelUIController is { IsLive: true } sign && UiRect.Of(sign.Object) is { DrawnAlpha: > 0 } name
        && name.ScreenArea.Overlaps(mark.ScreenArea);

    private static StackLayout Figures(PathIndicatorUIController controller)
    {
        var figures = Ui.Column(
            Ui.Strong().TextSize(13).Centered().Colored(Theme.Danger).Hidden().As(out controller.secondLabel),
            Ui.Strong().TextSize(14).Centered().As(out controller.distanceLabel)).Gap(0);
        controller.secondObject = controller.secondLabel.Object;
        return figures;
    }

    private static Button BackToStory(MiniMapQuestPanel tracker)
    {
        var button = Ui.Button("Hud_BackToStory", Icons.Book, ButtonStyle.Hud).Height(32).Pad(12, 0).OnClick(tracker.ReturnToStory).Hidden();
        tracker.storyButton = button.Object;
        return button;
    }

    private static Button FastTravel()
    {
        var button = Ui.Button("Hud_FastTravel", Icons.Map, ButtonStyle.Hud).Height(32).Pad(12, 0).Transparent(out var group);
        var travel = button.Object.Add(new MiniMapQuestFastTravel { canvasGroup = group, distanceToHideFastTravel = 120 });
        return button.OnClick(travel.TeleportToClosestFastTravel);
    }
}
