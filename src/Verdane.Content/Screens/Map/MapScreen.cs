/*
 * Builds the full map as a large picture that moves behind a masked window, with its controls laid
 * over it. Build makes the sheet and its MapMarkersPlacer, gives the placer and the icon table to
 * a MapController, and lets the ScreenFittings connect the input. Pointing makes the input
 * controller for a mouse or a beam. The plates in the corners hold the waypoint kinds, the
 * tracking button and the travel list, and each carries the components that run it.
 */
namespace Verdane.Content.Screens;

/// <summary>The full map: a page of the in-game menu, with its zoom, its waypoints and the list of places to travel to.</summary>
internal static class MapScreen
{
    /// <summary>
    /// The scale from the island's size to the sheet: a stretch of 100 metres is 220 units wide.
    /// </summary>
    private const float UnitsPerMetre = 2.2f;

    private static readonly Color OpenSea = Palette.Navy.Tone(1.15f);
    private static readonly UIScrollData Dragging = new() { deadzoneRadius = 4, smoothingFactor = 0.5f };

    /// <summary>
    /// One entry of the travel list. Destinations takes the controller from this template, so the
    /// controller must hold every widget that differs between places: the name, the padlock and the
    /// notification mark.
    /// </summary>
    private static readonly Template Destination = new("TravelDestination", root =>
    {
        root.Shows(Ui.Choice(Ui.Row(
            Ui.Text().OneLine().Grow().As(out var name),
            Ui.Icon(Icons.Lock, 14).As(out var padlock)).Grow()).Height(32).As(out var button));
        root.Add(new FastTravelDropdownButtonController
        {
            button = button, text = name, lockIcon = padlock, notificationNode = Badges.Plain(button, margin: 11),
            storyQuestToShowNotification = PopupTutorials.BeforeTravelling,
        });
    });

    /// <summary>The island's picture, to be moved about behind a mask.</summary>
    public static Image Sheet(float unitsPerMetre, out MapMarkersPlacer placer)
    {
        var picture = Ui.Picture().Named("Sheet").Floating();
        picture.Rect.Sizing = new Sizing { Floats = true };
        // The size comes from the island's area, so a caller chooses only the scale, and the sheet
        // keeps the island's proportions.
        picture.Rect.Size = Island.Area.Size * unitsPerMetre;
        // The assignment inside the call fills the out parameter and attaches the same placer to
        // the picture.
        return picture.With(placer = new MapMarkersPlacer());
    }

    public static MapView Build(ScreenFittings fittings)
    {
        var sheet = Sheet(UnitsPerMetre, out var placer);
        // Only the sheet is inside the mask. The buttons and plates are siblings of the window in
        // the page, so they are neither cut off by it nor moved with the sheet.
        var window = Ui.Area(sheet).Named("MapWindow").Filled(OpenSea).Masked(Theme.PanelRadius);
        var page = Ui.Layers(
            window,
            Ui.Column(
                Ui.HudButton(Icons.Plus, 40).As(out var zoomIn),
                Ui.HudButton(Icons.Minus, 40).As(out var zoomOut),
                FindMeButton().As(out var findMe)).Gap(6).Docked(Dock.BottomRight, 12),
            WaypointKinds(out var kinds).Docked(Dock.BottomLeft, 12),
            TrackButton().Docked(Dock.TopRight, 12),
            Destinations().Docked(Dock.TopLeft, 12)).Named("Map").Hidden();

        var map = new MapController
        {
            markersPlacer = placer,
            tagToIcons = MapMarkers.OnFullMap,
            waypointTypeSelector = kinds,
            waypointPrefab = Wayfinding.SharedWaypoint,
            waypointLocalPrefab = Wayfinding.PrivateWaypoint,
        };
        // The map is handed over before it is attached to the window, so whatever is set on it
        // here is in place by the time it joins the object. The input gets the sheet's rectangle
        // as the part to move and the window's as the frame.
        fittings.AddMapInput(map, window, sheet.Rect, zoomIn, zoomOut);
        window.Object.Add(map);
        findMe.OnClick(map.CenterToPlayer);
        return page.Object.Add(new MapView { mapController = map });
    }

    /// <summary>For a mouse, or a beam that stands in for one.</summary>
    public static MapInputController Pointing(UiRect window, UiRect sheet, Button zoomIn, Button zoomOut)
    {
        // The cross is a child of the window and not of the sheet, so it stays in the centre while
        // the map moves beneath it.
        var cross = Ui.Icon(Icons.Crosshair, 32).Holding(Ui.KeyCap("X").Floating().Shifted(0, -34)).Docked(Dock.Center, 0).Hidden();
        window.Holding(cross);
        // The controller is returned without being added to any object, unlike its scroll
        // behaviour, which is put on the window here.
        return new MapInputActionController
        {
            mapRectMaskRectTransform = window,
            mapRenderRectTransform = sheet,
            zoomInButton = zoomIn,
            zoomOutButton = zoomOut,
            deadzoneScrollBehaviour = window.Object.Add(new DeadzoneScrollBehaviour { scrollData = Dragging }),
            padMark = cross.Object,
        };
    }

    /// <summary>A plate that takes each press on it, or one beside its buttons would set a waypoint below it.</summary>
    private static StackLayout Plate(params Component?[] children)
    {
        var plate = Ui.Plate(children).Colored(Theme.Panel);
        plate.Require<Image>().CatchesPointer = true;
        return plate;
    }

    private static Button FindMeButton() => Ui.HudButton(Icons.Heading, 40).IconAs(out var marker)
        .With(new LocalPlayerMarkerColorSetter { markerImage = marker, colorPalette = GamePalette.Colors });

    private static Button TrackButton()
    {
        var tick = Ui.Icon(Icons.Check, 16).Colored(Theme.Good).Hidden();
        // The button is made without a text key, and its label goes to the RoadPathInfoUpdater,
        // which also supplies the click handler and holds the tick.
        var button = Ui.Button(default, Icons.Compass).Named("Track").Part(out Label caption).Holding(tick);
        return button.OnClick(button.Object.Add(new RoadPathInfoUpdater { buttonText = caption, trackMark = tick.Object }).ToggleTracking);
    }

    private static StackLayout WaypointKinds(out WaypointTypeSelector selector)
    {
        // The order has to match waypointTypeInRadioButtons below: the private choice stands
        // first, as Local does, and the shared one second, as GlobalPointOfInterest does. Swapping
        // one list alone would place the wrong kind.
        List<RadioButton> choices = [Kind("Map_PrivateWaypoint", MapMarkers.Private), Kind("Map_SharedWaypoint", MapMarkers.Shared)];
        var plate = Plate(Ui.Small("Map_WaypointHint").OneLine(), Ui.Row([.. choices]).Gap(6).As(out var kinds));
        // The room settings are read each time the plate is enabled, not when it is built, so the
        // choices follow the current game. In single player the row of choices is hidden and the
        // hint stays.
        plate.Object.Add(new ComponentLifecycleEvents()).OnEnableEvent +=
            () => kinds.Object.SetActive(!RoomSettingsController.Instance.IsSinglePlayer);
        selector = plate.Object.Add(new WaypointTypeSelector
        {
            waypointTypeInRadioButtons = [MapWaypointType.Local, MapWaypointType.GlobalPointOfInterest],
            radioButtonsController = plate.Object.Add(new RadioButtonsController
            {
                radioButtons = choices, selectedButtonColor = Theme.Accent, notSelectedButtonColor = Theme.Line,
            }),
        });
        return plate;
    }

    private static RadioButton Kind(string key, Color color)
    {
        // The flag takes the colour of its kind, while the ring shows the selection. The ring
        // starts in Theme.Line, the colour the radio controller uses for a choice that is not
        // selected.
        var button = Ui.Button(key, Icons.Flag).IconAs(out var flag).Holding(Ui.Frame(Theme.Line).As(out var ring));
        flag.Color = color;
        return button.Object.Add(new RadioButton { button = button, selectionImage = ring });
    }

    /// <summary>The camp is open to everyone from the start, so the way home needs no list.</summary>
    private static StackLayout HomeLink()
    {
        var name = Ui.Text("Place_Camp").OneLine().Colored(Theme.Accent).Named("Travel_Home");
        // There is no Button here: the text itself carries the travel component, so it has to take
        // the pointer to be pressed.
        name.CatchesPointer = true;
        return Ui.Row(Ui.Icon(Icons.Tent, 16).Colored(Theme.Accent), name.With(new FastTravelDropdownButton { textGUI = name }).Grow());
    }

    private static StackLayout Destinations()
    {
        // The plate stacks the switch, the link home and the scrolled list. The list's height is a
        // third of the canvas's least height, so a long list scrolls instead of growing down the
        // map.
        var plate = Plate(
            Ui.Switch().Holding(Ui.Strong("Travel_Prompt").Grow(), Ui.Icon(Icons.Left, 16).As(out var arrow))
                .Named("Travel_List").Width(216).As(out var open),
            HomeLink().As(out var home),
            Ui.Scroll().Height(0.33f * UiCanvas.LeastSize.Y).As(out var list)).Width(240);
        var tint = arrow.Object.Add(new ImageColorChanger { image = arrow });
        open.Changed.Wire(isOpen => tint.SetColor(isOpen ? Theme.Accent : Theme.Text));
        // The list and the link home take turns: opening the switch shows the list and hides the
        // link, and closing it does the reverse.
        open.Changed.Wire(list.Object.SetActive);
        open.Changed.Wire(isOpen => home.Object.SetActive(!isOpen));
        // The handlers above answer a change, so the closed state is set by hand at the start: the
        // list is hidden and the link home is left visible.
        list.Hidden();
        // New entries are made from the Destination template and go under the scroll's content
        // object, not under the scroll itself, so that they move with it.
        return plate.With(new FastTravelDropdownController
        {
            toggle = open,
            arrow = arrow,
            buttonParent = list.Content.Object,
            dropdownButtonTemplate = Destination.Get<FastTravelDropdownButtonController>(),
            dropdownOffArrowRotation = 180,
        });
    }
}
