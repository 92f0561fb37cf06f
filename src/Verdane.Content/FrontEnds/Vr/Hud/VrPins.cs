namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The pins over the player's destinations, and the marker that stands on the way there.</summary>
internal static class VrPins
{
    /// <summary>For a marker as far away as the one that all its sizes are given for.</summary>
    private const float MetresPerUnit = 0.024f;

    private static readonly Template Pin = DestinationPins.Pin.Variant("StandingPin", root => AddCanvas(root));
    private static readonly Template AirDropPin = DestinationPins.AirDropPin.Variant("StandingAirDropPin", root => AddCanvas(root));

    public static void Add(SceneDraft scene)
    {
        var placer = scene.Child("Destination pins").Add(new WorldSpaceIndicatorPlacer
        {
            minDistance = 3,

            // Over the head of whoever is marked.
            indicatorHeightOffset = 1.55f,
            maxDistance = float.PositiveInfinity,
            defaultSize = 0.0016f,
            spacing = 0.085f,
            closeCover = CollisionLayers.Creatures,
            minSizeScale = 0,
            maxSizeScale = float.PositiveInfinity,
        });
        var pins = scene.Add(new DestinationIndicatorController
        {
            tagToMarker = [new(GameTags.Untagged, Pin, 4), new(GameTags.Safe, AirDropPin, 1)], markerPlacer = placer,
        });
        AddPathMarker(scene.Child("PathMarker"), pins, placer);
    }

    private static void AddPathMarker(SceneObject root, DestinationIndicatorController pins, WorldSpaceIndicatorPlacer placer)
    {
        var marker = root.Child("Marker").Inactive();
        var icon = marker.Child("Icon");
        var board = icon.Child("Board").Scaled(MetresPerUnit);
        board.Shows(Ui.Column(
            Ui.Icon(Icons.Diamond, 22).Colored(Theme.Gold).Centered(),
            Ui.Strong().TextSize(14).Centered().Outlined().As(out var distance),
            Ui.Strong().TextSize(13).Centered().Outlined().Colored(Theme.Danger).As(out var timer)).Gap(0));
        AddCanvas(board);
        root.Add(new PathIndicator
        {
            indicator = marker.Transform,
            icon = icon.Transform,
            distanceText = distance,
            indicatorElements = [icon.Transform],

            // Over the head of whoever it leads to.
            distanceAboveGround = 2.6f,

            // It looks as large from near as from far.
            indicatorScale = (0.1f, 4),

            // Pins hang higher.
            overlapAdjust = 0,
            destinationIndicatorController = pins,
            worldSpaceIndicatorPlacer = placer,
            additionalPathIndicatorDisplay = root.Add(new AdditionalPathIndicatorDisplay
            {
                distanceText = timer, mainContainer = timer.Object, timerContainer = timer.Object,
            }),
        });
    }

    private static void AddCanvas(SceneObject root)
    {
        root.Add(new UiCanvas
        {
            IsInWorld = true, FacesCamera = true, ShowsThroughWalls = true, TakesFocus = false, DrawDistance = float.PositiveInfinity,
        });
        root.Add(new UICameraReceiver());
    }
}
