/*
 * Defines a template for each kind of map marker and gathers them into two tables, one for the
 * full map and one for the mini-map. Marker wraps the building step of the tagged markers and adds
 * the group used for pooling; Shown, Badge and Disc draw the common shapes. Table pairs tags with
 * templates, and the two maps differ only in the player, the camp and the camp's radius. Static
 * initializers run from top to bottom, so the colours must stay above the templates that take
 * them, and the templates above the tables.
 */
namespace Verdane.Content.Screens;

/// <summary>The icons of the full map and the mini-map, by the tag of what they stand for.</summary>
internal static class MapMarkers
{
    /// <summary>
    /// MapScreen tints its waypoint choices with these two colours, so a choice looks like the mark
    /// it places. They must stay above the waypoint templates, which read them during
    /// initialization and would otherwise get an unset colour.
    /// </summary>
    public static readonly Color Shared = Theme.Info;
    public static readonly Color Private = Theme.Accent;

    private static readonly Color Ink = Color.Hex(0x0C1215, 0.88f);

    /// <summary>
    /// The alpha is 1 at progress 0, falls to 0.4 at 0.5 and is back at 1 when progress reaches 1,
    /// so the loop closes without a jump.
    /// </summary>
    private static readonly MotionClip Pulse = MotionClip.Loop("Pulse", 1.4f)
        .Sets<UiGroup>(BoneName.Self, (group, progress) => group.Alpha = 0.7f + 0.3f * MathF.Cos(progress * MathF.Tau));

    /// <summary>
    /// Table uses this template for zombies and for animals, so a change here shows on both.
    /// </summary>
    private static readonly Template Enemy = Marker("Enemy", root =>
        root.Add(new ZombieMarker { image = Shown(root, Ui.Circle(Theme.Danger, 8).Bordered(Ink, 1.5f)) }));

    /// <summary>
    /// Add returns the marker, so the crown is attached to the skull image that Badge has just
    /// made.
    /// </summary>
    private static readonly Template Boss = Marker("Boss", root =>
        root.Add(new EnemyBossMarker { image = Badge(root, Icons.Skull, Theme.Danger, 24) }).image.AddRegionalIcon(Icons.Crown));

    private static readonly Template Vehicle = Marker("Vehicle", root =>
        root.Add(new VehicleMarker { image = Badge(root, Icons.Car, Theme.Info, 18) }));

    private static readonly Template DailyQuest = Marker("DailyQuest", root =>
    {
        // The returned image is dropped on purpose: this marker component is given only the colour
        // and icon for the arrow at the map's edge.
        Badge(root, Icons.Calendar, Theme.Food, 24);
        root.Add(new DailyQuestMarker { arrowColor = Theme.Food, borderArrowIcon = Icons.Calendar });
    });

    private static readonly Template Quest = Marker("Quest", root =>
    {
        // The area with its fill and rim is kept apart from the disc with the exclamation mark.
        // Group(out _) gives the area the UiGroup that the pulse changes, so the area fades while
        // the icon stays steady.
        root.Shows(
            Ui.Area(
                Ui.Box(Theme.Gold).Rounded().Stretched().As(out var fill),
                Ui.Frame(Theme.Gold).Rounded().As(out var rim)).Floating().Group(out _).As(out var circle),
            Disc(Icons.Exclamation, Theme.Gold, 22, out _));
        // The player is added to the circle's object because Pulse targets the object it runs on.
        // The group that Marker adds for pooling is on the root, so the two alphas do not
        // overwrite each other.
        root.Add(new QuestMarker
        {
            marker = circle,
            animator = circle.Object.Add(new MotionPlayer(Pulse)),
            imageCircleFill = fill,
            imageCircleOutline = rim,
            colorPalette = GamePalette.Colors,
            borderArrowIcon = Icons.Exclamation,
            defaultSize = 4,
        });
    });

    /// <summary>
    /// Text without an icon, used for the MapLocation tag. The similar Location tag gets a camp
    /// marker instead.
    /// </summary>
    private static readonly Template AreaName = Marker("AreaName", root =>
    {
        root.Shows(Ui.Column(
            Ui.Strong().Centered().Outlined().As(out var name),
            Ui.Small().OneLine().Centered().Colored(Theme.Text).Outlined().As(out var levels)).Gap(0).Docked(Dock.Top, 17));
        root.Add(new LocationMarker { locationNameText = name, locationLevelText = levels });
    });

    private static readonly Template SharedWaypoint = Waypoint("SharedWaypoint", Shared);
    private static readonly Template PrivateWaypoint = Waypoint("PrivateWaypoint", Private);

    /// <summary>
    /// These places need nothing but a coloured badge, so a new one takes a single entry here. The
    /// templates are made once, and both tables use them.
    /// </summary>
    private static readonly (GameTags Tag, Template Icon)[] Sights =
    [
        Sight(GameTags.Merchant, Icons.Cart, Theme.Gold), Sight(GameTags.WeaponsVendor, Icons.Pistol, Theme.Gold),
        Sight(GameTags.ClothingVendor, Icons.Shirt, Theme.Gold), Sight(GameTags.Safe, Icons.Crate, Theme.Premium),
        Sight(GameTags.ZombieNest, Icons.Poison, Theme.Danger), Sight(GameTags.HuntingSpot, Icons.Paw, Theme.Good),
        Sight(GameTags.CollectableSpawner, Icons.Leaf, Theme.Good), Sight(GameTags.DetectionArea, Icons.Search, Theme.Experience),
        Sight(GameTags.ClimbSpot, Icons.Pickaxe, Theme.Text), Sight(GameTags.Usable, Icons.Power, Theme.Text),
        Sight(GameTags.Untagged, Icons.Dot, Theme.Text),
    ];

    /// <summary>
    /// Must stay below the templates and Sights, or the table would be filled while they are still
    /// null. The list is built once and the same instance is returned on each read, so a change
    /// made by one user is seen by the others.
    /// </summary>
    public static List<TagToIcon> OnFullMap { get; } = Table(Player(isNamed: true), Camp(canTravel: true), campRadius: 15);

    /// <summary>
    /// Here the player has no name, the camp is a plain badge that cannot be travelled to, and its
    /// radius is 10 instead of 15.
    /// </summary>
    public static List<TagToIcon> OnMiniMap { get; } = Table(Player(isNamed: false), Camp(canTravel: false), campRadius: 10);

    /// <summary>
    /// An arrow at the edge of the mini-map, for what lies beyond. It is as tall as the map, so that turning it carries its tip round.
    /// </summary>
    public static Template EdgeArrow(float diameter) => new("EdgeArrow", root =>
    {
        root.Shows(Ui.Area(
            Ui.Icon(Icons.Up, 18).Docked(Dock.Top, -3).As(out var tip),
            Disc(null, Color.White, 18, out var icon).Docked(Dock.Top, 10)).Sized(diameter));
        // Only the tip is in the list to be coloured. The disc's icon starts empty and white, and
        // is passed separately as iconImage.
        root.Add(new MapBorderArrow { iconImage = icon, imagesToColor = [tip] });
    });

    /// <summary>
    /// Quest and QuestRadius share one template and radius, as do the two vehicle tags share
    /// theirs. Entries without a Radius keep the default of TagToIcon, and each of the Sights gets
    /// 9.5.
    /// </summary>
    private static List<TagToIcon> Table(Template player, Template camp, float campRadius) =>
    [
        new(GameTags.Player, player, 4),
        new(GameTags.MapLocation, AreaName, 16),
        new(GameTags.WayPoint, SharedWaypoint, 4),
        new(GameTags.WaypointLocal, PrivateWaypoint, 1),
        new(GameTags.Quest, Quest, 4) { Radius = 11 },
        new(GameTags.QuestRadius, Quest, 4) { Radius = 11 },
        new(GameTags.DailyQuest, DailyQuest, 4) { Radius = 12 },
        new(GameTags.Location, camp, 16) { Radius = campRadius },
        new(GameTags.ZombieBoss, Boss, 2),
        new(GameTags.Zombie, Enemy, 40),
        new(GameTags.Animal, Enemy, 12),
        new(GameTags.Vehicle, Vehicle, 4),
        new(GameTags.AutonomousVehicle, Vehicle, 4),
        .. Sights.Select(sight => new TagToIcon(sight.Tag, sight.Icon, 4) { Radius = 9.5f }),
    ];

    private static Template Player(bool isNamed) => Marker(isNamed ? "NamedPlayer" : "Player", root =>
    {
        // Without a name this stays null, and the null is carried on: the list of children gets a
        // null entry and the marker's nickText is left null.
        var nickname = isNamed ? Ui.Small().OneLine().Untrusted().Centered().Colored(Theme.Text).Outlined() : null;
        var arrow = Ui.Icon(Icons.Heading, 18).Centered();
        root.Shows([Ui.Circle(Ink, 24).Centered(), arrow, nickname is null ? null : Ui.Column(nickname).Docked(Dock.Top, 18)]);
        var colors = root.Add(new ColorPaletteController { colorPalette = GamePalette.Colors });
        // The marker gets the arrow alone, as a rectangle and as an image. The dark disc and the
        // nickname are its siblings, so turning the arrow does not turn them.
        root.Add(new PlayerMarker { thisMarker = arrow.Rect, marker = arrow, nickText = nickname, colors = colors });
    });

    private static Template Camp(bool canTravel) => Marker(canTravel ? "TravelCamp" : "Camp", root =>
    {
        var marker = root.Add(new LocationCampMarker { colorPalette = GamePalette.Colors });
        if (!canTravel)
        {
            // The plain camp ends here: it has an icon but no button, and its
            // fastTravelMapSelector is never set.
            marker.iconImage = Badge(root, Icons.Tent, Color.White, 20);
            return;
        }

        // A finger that is a little off would otherwise set a waypoint there.
        var reach = Ui.Box(Color.Clear).Floating().Sized(FrontEnd.Current.Screens.LeastControlSize).Do(area => area.CatchesPointer = true);
        // The visible pin is 30 across whatever the least control size is. The clear area is the
        // pin's child, and the button is added to the pin's own object below.
        var pin = Ui.Row(Ui.Icon(Icons.Tent, 15).As(out marker.iconImage), reach).Along(Align.Center).Sized(30);
        root.Shows(ButtonStyle.Hud.Dress(pin.Object.Add(new Button())).Rounded().Group(out var controls).As(out var button));
        marker.fastTravelMapSelector = root.Add(new FastTravelInMapSelector
        {
            canvasGroup = controls, popupResults = [PopupResult.Accept, PopupResult.Cancel],
        });
        button.OnClick(marker.fastTravelMapSelector.Teleport);
    });

    private static Template Waypoint(string name, Color color) => Marker(name, root =>
    {
        // Dividing by the size makes the outer ring fainter: about 0.47 alpha for the ring of 34
        // and 0.35 for the one of 46. The list is kept because the animation controller needs the
        // same rings.
        List<Image> rings = [.. new[] { 34, 46 }.Select(
            size => Ui.Frame(color.WithAlpha(16f / size), 1.5f).Rounded().Floating().Sized(size))];
        root.Shows(Disc(Icons.Flag, color, 24, out var icon)).Holding([.. rings]);
        // The flag is set to take the pointer itself, so that a press on an existing waypoint
        // reaches its marker.
        icon.CatchesPointer = true;
        root.Add(new WayPointMarker { iconImage = icon, arrowColor = color, borderArrowIcon = Icons.Flag });
        root.Add(new WaypointCircleAnimationController { waypointCircles = rings.ConvertAll(ring => ring.Object) });
    });

    private static (GameTags, Template) Sight(GameTags tag, Sprite icon, Color color) =>
        (tag, Marker($"{tag}", root => Badge(root, icon, color, 18)));

    /// <summary>
    /// Runs the marker's own building step first, then adds a group to the root for the pool to
    /// use. The suffix is added here, so "Boss" becomes "BossMarker". EdgeArrow makes its template
    /// directly and therefore has no such group.
    /// </summary>
    private static Template Marker(string name, Action<SceneObject> build) => new($"{name}Marker", root =>
    {
        build(root);
        root.Add(new PoolCanvasGroupObject { canvasGroup = root.Add(new UiGroup()) });
    });

    private static Image Shown(SceneObject root, Image image)
    {
        root.Shows(image);
        return image;
    }

    /// <summary>
    /// Returns the icon and not the disc, so a component that recolours the image leaves the dark
    /// backing as it is.
    /// </summary>
    private static Image Badge(SceneObject root, Sprite icon, Color color, float size)
    {
        root.Shows(Disc(icon, color, size, out var image));
        return image;
    }

    /// <summary>
    /// The icon takes 0.68 of the disc, about 16.3 in a disc of 24. A null icon is allowed, and
    /// EdgeArrow uses it for a picture that is set later.
    /// </summary>
    private static LayerLayout Disc(Sprite? icon, Color color, float size, out Image image) =>
        Ui.Layers(Ui.Circle(Ink, size), Ui.Icon(icon, size * 0.68f).Colored(color).Centered().As(out image)).Sized(size);
}
