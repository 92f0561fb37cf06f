/*
 * Turns the Stops table into travel locations, each with a signpost, and gives them one manager
 * and one panel in common. Add numbers the locations by their index, puts each beside its place's
 * arrival point, and lets AddSignpost fit the post, the badge's anchor and the zones that react to
 * the player. Only then does it make the manager, which gathers the dynamic locations from the
 * finished tree. Wayfinding reads the same places and keys through Named and finds each location
 * by its key.
 */
namespace Verdane.Content.Scenes;

/// <summary>The fast-travel locations, each a signpost at the way into a place. Saves keep their ids, so new ones go last.</summary>
internal static class TravelSpots
{
    private const float PanelScale = 0.0095f;
    private const float Aside = 3.6f;
    private const float PostHeight = 3.4f;
    private const int ListOrder = 8;

    /// <summary>
    /// The index of a stop is both its id and the number of its signpost model. The name gives the
    /// key and the lettering: RadioHill becomes Place_RadioHill and RADIO HILL. Signposts reads
    /// this table while the static fields are being set, so the table has to stand above it.
    /// </summary>
    private static readonly (Place Place, string Name)[] Stops =
    [
        (Places.Camp, "Camp"), (Places.Shore, "Shore"), (Places.Town, "Town"), (Places.Farm, "Farm"), (Places.Wreck, "Wreck"),
        (Places.Lake, "Lake"), (Places.RadioHill, "RadioHill"), (Places.Graveyard, "Graveyard"), (Places.Stones, "Stones"),
        (Places.Lighthouse, "Lighthouse"), (Places.Quarry, "Quarry"), (Places.HuntingWood, "HuntingWood"),
        (Places.PowerStation, "PowerStation"), (Places.Prison, "Prison"), (Places.FuelStop, "FuelStop"),
    ];

    /// <summary>
    /// One pair for each arm, so there must be at least as many as the places that a post points
    /// to.
    /// </summary>
    private static readonly (Color Board, Color Letters)[] ArmColors =
        [(Palette.Blue, Palette.White), (Palette.White, Palette.Slate), (Palette.Yellow, Palette.Slate)];

    /// <summary>The arms of each point to the three places nearest to it.</summary>
    private static readonly Model[] Signposts = Model.Variants("Signpost", Stops.Length, (m, stop) =>
    {
        m.Blob(0.42f, Palette.Gravel).Scale(1, 0.5f, 1);
        m.Block(0.16f, PostHeight, 0.16f, Palette.WoodDark, 0.02f).Shade().Solid();
        var here = Stops[stop].Place.Center;
        var nearest = Stops.Where(other => other.Place.Center != here).OrderBy(other => Vector3.Distance(other.Place.Center, here)).Take(3);

        // High enough for a head to pass below them, and for a board before somebody's eyes.
        foreach (var (index, (place, name)) in nearest.Index())
        {
            var (board, letters) = ArmColors[index];
            // An arm is built along X, so 90 is taken off the yaw to aim it. The arms hang at
            // 3.16, 2.80 and 2.44, the nearest place on top. Letters shrink with length, from 0.16
            // for TOWN to about 0.096 for the 13 characters of POWER STATION, and stand 0.002
            // clear of the board on both faces.
            m.Group(() =>
            {
                m.Extrude([(-0.25f, -0.15f), (-0.25f, 0.15f), (1.2f, 0.15f), (1.43f, 0), (1.2f, -0.15f)], 0.07f, board, 0.015f).Solid();
                foreach (var turn in (ReadOnlySpan<float>)[0, 180])
                    m.Text(Words(name), MathF.Min(0.16f, 1.25f / Words(name).Length), letters).At(0, 0, 0.037f).Turn(y: turn).At(0.65f, 0, 0);
            }).At(0, PostHeight - 0.24f - index * 0.36f, 0.11f).Turn(y: (place.Center - here).Yaw - 90);
        }

        m.Ball(0.14f, Palette.Lamplight).Glow().At(0, PostHeight + 0.12f, 0);
    });

    /// <summary>The places with the keys of their names.</summary>
    public static IEnumerable<(Place Place, string Key)> Named => Stops.Select(stop => (stop.Place, $"Place_{stop.Name}"));

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Locations");
        foreach (var (id, (place, key)) in Named.Index())
        {
            var spot = root.Child(place.Name).At(SpotBeside(place.Arrival)).Tagged(GameTags.Location);
            // The fuel stop starts disabled. It is switched on when the player enters its
            // signpost's wider zone, or at the manager's OnInit if it is already unlocked.
            var location = spot.Add(place == Places.FuelStop ? new DynamicLocation { Enabled = false } : new Location());
            location.id = id;
            location.locationNameKey = key;
            location.mapAgent = spot.Add(new MapAgent());
            // Travellers are meant for the place's arrival point, not for the post, so this child
            // takes a pose of its own.
            location.customLocationPosition = spot.Child("Arrival").Transform;
            location.customLocationPosition.Pose = place.Arrival.Pose;
            AddSignpost(spot, location);
            Island.Cover(spot.Transform.Position, radius: 0.8f);
        }

        var travel = scene.Add(new FastTravelManager
        {
            fastTravelUIController = AddPanel(scene),
            dynamicLocations = root.GetAllInChildren<DynamicLocation>(includeInactive: true),
        });

        // Whoever has found them once finds them there on every later visit to the island.
        travel.OnInit += () => travel.dynamicLocations.ForEach(location => location.Enabled |= location.IsUnlocked);
    }

    /// <summary>A few steps aside, as far as can be from whatever else the player may want to use.</summary>
    private static Vector3 SpotBeside(Anchor arrival)
    {
        // Min below throws on an empty list, so the place needs at least one more anchor that is
        // not an area.
        var taken = Enum.GetValues<AnchorKind>().SelectMany(arrival.Place.Anchors).Where(
            anchor => !anchor.IsArea && anchor != arrival).ToList();
        float[] bearings = [60, 90, 120, -60, -90, -120];
        // Tuples compare from the left: a clear spot beats one that is not, however near its
        // neighbours are, and only then does the distance to the nearest anchor decide. On a tie
        // the earlier bearing wins.
        return bearings
            .Select(bearing => Island.OnGround(arrival.Pose * (Quaternion.FromYaw(bearing) * Vector3.Forward * Aside)))
            .MaxBy(spot => (Island.IsClear(spot), taken.Min(anchor => Vector3.Distance(anchor.Position, spot))));
    }

    private static string Words(string name) =>
        string.Concat(name.Select(letter => char.IsUpper(letter) ? $" {letter}" : $"{char.ToUpperInvariant(letter)}")).Trim();

    private static void AddSignpost(SceneObject spot, Location location)
    {
        var post = spot.Child("Signpost");
        // The id picks the model, so it must be set before this method is called.
        post.AddSolid(Signposts[location.id]);
        post.Add(new WalkObstacle { Radius = 0.3f });
        var sight = spot.AddPlayerZone(radius: 7.5f);
        spot.Add(new FastTravelInteractionsController
        {
            destination = location,
            badgeAnchor = spot.Child("Badge").At(FrontEnd.Current.Fittings.PlaceNameOffset).Transform,
            badgeTrigger = sight,
            interactTrigger = spot.Add(new InteractController
            {
                localTriggerEvents = spot.AddPlayerZone(radius: 3.5f), interactionType = InteractionType.FastTravel,
            }),
            pointerTarget = post.AddUsable(new TravelPost(), "Travel_Signpost", Icons.Compass, InteractionType.FastTravel, height: 1.2f),
        });

        // The driver at the fuel stop gives lifts to whoever has come near enough to read its name.
        if (location is DynamicLocation)
            sight.OnTriggerEnterEvent.Wire(() => location.Enabled = true);
    }

    private static FastTravelUIController AddPanel(SceneDraft scene)
    {
        var badge = scene.Child("Travel badge");
        var scale = PanelScale * FrontEnd.Current.Fittings.Enlarged(1.7f) * FrontEnd.Current.Screens.WorldTextScale;
        var canvas = badge.WorldPanel(scale, Ui.Column(
            Ui.Strong().TextSize(17).Centered().As(out var name),
            Ui.Layers(Ui.Row(Ui.Icon(Icons.Compass, 14), Ui.Text().OneLine().TextSize(15).As(out var prompt))
                .Gap(4).Along(Align.Center).As(out var hint)).As(out var interactions)).Gap(0));
        canvas.FacesCamera = true;
        canvas.ShowsThroughWalls = true;
        badge.Add(new YieldingGroup
        {
            group = badge.Add(new UiGroup()),
            isPlaceTaken = () => HUDManager.IsPlayerDead || HUDManager.Current?.HidesName(UiRect.Of(badge)) == true,
        });

        // On the screen, where nothing in the world can come between it and the pointer.
        var list = scene.Child("Travel list").Inactive();
        // Only the count matters here: 15 stops make 14 blank buttons, enough for all destinations
        // but the one where the player stands. The list is fixed with ToList because the grid, the
        // panel and the click handlers must share the same buttons.
        var buttons = Stops.Skip(1).Select(_ => Destination()).ToList();
        var columns = Theme.IsTall ? 2 : 3;
        list.Screen(ListOrder, Ui.Panel(
            Ui.Header("Travel_Prompt", Ui.CloseButton().With(new BackButtonClickTrigger()).As(out var close)),
            Ui.Grid(columns, [.. buttons.Select(prepared => prepared.Button)]).Gap(6)).Docked(FrontEnd.Current.Screens.SpareSide));

        var panel = badge.Add(new FastTravelUIController
        {
            fastTravelInteractionKey = "Travel_Prompt",
            unlockInteractionKey = "Travel_UnlockPrompt",
            locationText = name,
            interactionText = prompt,
            interactionIndicator = hint.Object,
            buttonList = list,
            interactions = interactions.Object,
            interactables = buttons,
        });
        // A click on a destination closes the list just as the close button does.
        foreach (var button in buttons.Select(prepared => prepared.Button).Append(close))
            button.OnClick(() => panel.SetTeleportSelectionVisibility(false));
        return panel;
    }

    private static FastTravelUIController.Interactable Destination()
    {
        var button = Ui.Pressable(new Button(), ButtonStyle.Normal, Ui.Row(
            Ui.Strong().Grow().As(out var name),
            Ui.Icon(Icons.Lock, 16).As(out var padlock)).Grow()).Sized(200, 36);
        return new FastTravelUIController.Interactable(button, name, padlock.Object);
    }
}
