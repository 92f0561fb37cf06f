namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The pins over the player's destinations, and the marker that stands on the way there.</summary>
internal static class VrPins
{
    /// <summary>How large a pin is for each metre that it is away, so that it always looks the same size.</summary>
    private const float Size = 0.06f;
    private const float Spacing = 0.085f;

    /// <summary>How large a unit of its texts is on a pin that is a metre high.</summary>
    private const float MetresPerUnit = 0.026f;

    private static readonly Material Gold = PinModels.Finish("Gold pin", Theme.Gold);
    private static readonly Material Green = PinModels.Finish("Green pin", Theme.Good);
    private static readonly Material Blue = PinModels.Finish("Blue pin", Theme.Premium);

    private static readonly Template Pin = Draw("StandingPin", PinModels.Pin, Gold);

    /// <summary>What falls from the sky looks like no goal of the player's own.</summary>
    private static readonly Template AirDropPin = Draw("StandingAirDropPin", PinModels.CratePin, Blue);

    public static void Add(SceneDraft scene)
    {
        var pins = scene.Add(new DestinationIndicatorController
        {
            tagToMarker = [new(GameTags.Untagged, Pin, 4), new(GameTags.Safe, AirDropPin, 1)],
            markerPlacer = scene.Child("Destination pins").Add(new SurfaceByRayIndicatorPlacer
            {
                minDistance = 3,

                // Over the head of whoever is marked.
                indicatorHeightOffset = 2,
                defaultSize = Size,
                spacing = Spacing,
                closeCover = CollisionLayers.Creatures,
                surfaces = CollisionLayers.Scenery,
                halfWidth = PinModels.Radius,

                // All of it stands before the surface, and before whatever frames a window there.
                positionToHitOffset = Curve.Linear((0, 0), (1, -0.2f), (400, -14)),
            }),
        });
        AddPathMarker(scene.Child("PathMarker"), pins);
    }

    private static Template Draw(string name, Model shape, Material look) => new(name, root =>
    {
        root.OnLayer(LayerType.AlwaysOnTopUI).Add(new RotateToMainCamera());
        var label = root.Child("Distance").At(0, 1.25f, 0).Scaled(MetresPerUnit);
        label.Shows(Ui.Strong().Centered().Outlined().Colored(Theme.Text).As(out var distance));
        AddCanvas(label);
        root.Add(new SpecificMarker
        {
            distanceText = distance,
            iconChanger = root.Add(new SpecificIndicatorMaterialChanger
            {
                iconRenderer = AddModel(root, shape, look),
                materialsList = { [SpecificMarkerIconType.Default] = look, [SpecificMarkerIconType.NpcQuest] = Green },
            }),
        });
    });

    private static void AddPathMarker(SceneObject root, DestinationIndicatorController pins)
    {
        var marker = root.Child("Marker").Inactive();
        var icon = marker.Child("Icon").OnLayer(LayerType.AlwaysOnTopUI);
        icon.Add(new RotateToMainCamera());
        AddModel(icon, PinModels.Gem, Gold);
        var board = icon.Child("Board").At(0, -0.3f, 0).Scaled(MetresPerUnit);
        board.Shows(Ui.Column(
            Ui.Strong().Centered().Outlined().As(out var distance),
            Ui.Strong().Centered().Outlined().Colored(Theme.Danger).As(out var timer)).Gap(0));
        AddCanvas(board);
        root.Add(new PathIndicator
        {
            indicator = marker.Transform,
            icon = icon.Transform,
            distanceText = distance,

            // Over the head of whoever it leads to.
            distanceAboveGround = 2.6f,
            destinationIndicatorController = pins,
            worldSpaceIndicatorPlacer = root.Add(new WorldSpaceIndicatorPlacer
            {
                minDistance = 3,
                maxDistance = float.PositiveInfinity,
                defaultSize = Size,
                minSizeScale = 0,
                maxSizeScale = float.PositiveInfinity,
                spacing = Spacing,
                closeCover = CollisionLayers.Creatures,
            }),
            additionalPathIndicatorDisplay = root.Add(new AdditionalPathIndicatorDisplay
            {
                distanceText = timer, mainContainer = timer.Object, timerContainer = timer.Object,
            }),
        });
    }

    private static MeshVisual AddModel(SceneObject root, Model model, Material look) =>
        root.Child("Model").Add(new MeshVisual(model.Mesh, look) { CastsShadows = false });

    private static void AddCanvas(SceneObject root)
    {
        root.Add(new UiCanvas
        {
            IsInWorld = true,
            FacesCamera = true,
            ShowsThroughWalls = true,
            HiddenWithin = PinModels.ArmsLength,
            TakesFocus = false,
            DrawDistance = float.PositiveInfinity,
        });
        root.Add(new UICameraReceiver());
    }
}
