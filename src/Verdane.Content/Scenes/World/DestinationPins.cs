namespace Verdane.Content.Scenes;

/// <summary>The pins that stand on the screen over quest targets and waypoints.</summary>
internal static class DestinationPins
{
    private static readonly Template Pin = new("DestinationPin", root =>
    {
        root.Shows(Ui.Column(Ui.Icon(Icons.Pin, 32).Colored(Theme.Gold).As(out var icon), Ui.Small().Centered().As(out var distance)));
        root.Add(new SpecificMarker
        {
            distanceText = distance,
            iconChanger = root.Add(new SpecificIndicatorSpriteChanger
            {
                icon = icon,
                iconsList = { [SpecificMarkerIconType.Default] = Icons.Pin, [SpecificMarkerIconType.NpcQuest] = Icons.Quest },
            }),
        });
    });

    public static void Add(SceneDraft scene)
    {
        scene.Child("Destination pins").Hud(1, Ui.Area().Stretched().As(out var area));
        scene.Add(new DestinationIndicatorController
        {
            tagToMarker = [new(GameTags.Untagged, Pin, 4)],
            markerPlacer = area.Object.Add(new UISpaceIndicatorPlacer()),
        });
    }
}
