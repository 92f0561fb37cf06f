namespace Verdane.Content.Scenes;

/// <summary>The pins that stand on the screen over quest targets and waypoints.</summary>
internal static class DestinationPins
{
    /// <summary>How far above its target a pin floats, in its own heights, so that it does not hide a person.</summary>
    private const float Lift = 1.5f;

    public static readonly Template Pin = Draw("DestinationPin", Icons.Pin, Theme.Gold);

    /// <summary>What falls from the sky looks like no goal of the player's own.</summary>
    public static readonly Template AirDropPin = Draw("AirDropPin", Icons.Crate, Theme.Premium);

    private static readonly Template SharedWaypointPin = Draw("SharedWaypointPin", Icons.Flag, MapMarkers.Shared);
    private static readonly Template PrivateWaypointPin = Draw("PrivateWaypointPin", Icons.Flag, MapMarkers.Private);

    public static void Add(SceneDraft scene)
    {
        scene.Child("Destination pins").Hud(HudOrders.Pins, Ui.Area().Stretched().As(out var area));
        scene.Add(new DestinationIndicatorController
        {
            tagToMarker =
            [
                new(GameTags.Untagged, Pin, 4),
                new(GameTags.Safe, AirDropPin, 1),
                new(GameTags.WayPoint, SharedWaypointPin, 1),
                new(GameTags.WaypointLocal, PrivateWaypointPin, 1),
            ],
            markerPlacer = area.Object.Add(new UISpaceIndicatorPlacer()),
        });
    }

    private static Template Draw(string name, Sprite look, Color color) => new(name, root =>
    {
        root.Shows(Ui.Column(
            Ui.Circle(Theme.Plate, 34).Centered().Holding(Ui.Icon(look, 24).Colored(color).Floating().As(out var icon)),
            Ui.Small().Centered().Outlined().Colored(Theme.Text).As(out var distance)).Gap(0));
        UiRect.Of(root).Pivot = new Vector2(0.5f, -Lift);
        root.Add(new SpecificMarker
        {
            distanceText = distance,
            iconChanger = root.Add(new SpecificIndicatorSpriteChanger
            {
                icon = icon,
                iconsList = { [SpecificMarkerIconType.Default] = look, [SpecificMarkerIconType.NpcQuest] = Icons.Quest },
            }),
        });
    });
}
