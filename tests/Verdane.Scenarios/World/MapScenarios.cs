/*
 * Plays through fast travel, the map with its waypoint, and the guides that lead to a goal, in
 * four separate games, one of them on a phone. The properties at the top look the scene up on each
 * use, so they follow a map that is closed and opened again. Positions on the map are compared in
 * screen pixels, with the player's marker as the reference. Inside a scenario the steps build on
 * each other, since each leaves the player, the zoom or the goals where the next one needs them.
 */
namespace Verdane.Scenarios;

public class MapScenarios
{
    private static FastTravelManager Travel => FastTravelManager.Instance;

    private static MapController Map => Stage.Find<MapController>()!;

    /// <summary>
    /// This is read from the scene each time, so a check for movement has to keep the earlier value
    /// in a local first, as the panning steps do with before.
    /// </summary>
    private static Vector2 PlayerOnMap => Map.GetInChildren<PlayerMarker>()!.Transform.Position.XY;

    [Fact]
    public Task PlacesAreReachedFromASignpostTheListAndAMarker() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySteps.KeepOnly(null);
        // The ids must run from zero without gaps, in the same order as the destinations
        // themselves.
        Assert.Equal(Enumerable.Range(0, Places.All.Count), Travel.AllDestinations.Select(location => location.Id));
        var farm = Travel.AllDestinations.Single(location => location.locationNameKey == "Place_Farm");
        var signpost = farm.GetInChildren<PointerTarget>()!;

        // The signpost is used twice: the first use unlocks the farm, which is waited for, and the
        // second brings up the list of destinations.
        await game.Interact(signpost);
        await game.Until(() => farm.IsUnlocked);
        await game.Interact(signpost);
        await game.UntilShown("Haven Camp");
        await game.CheckScreen("destinations");
        await game.Click("Haven Camp");
        // The clock is read straight after the click, and Arrive returns once the player is within
        // 3 units, so the journey has to take between 2.4 and 2.6 seconds.
        var setOut = Time.Now;
        await Arrive(game, Places.Camp);
        Assert.Equal(2.5f, Time.Now - setOut, 0.1f);

        await OpenMap(game);
        await game.Click("Travel_List");
        Assert.Equal(0, NewPlaces());
        // Completing this quest is what makes places count as new: the notifications in the list
        // add up to 0 before it and 2 after.
        PopupTutorials.BeforeTravelling.CompleteQuest(collectRewards: false);
        Assert.Equal(2, NewPlaces());
        await game.CheckScreen("map-destinations");
        await game.Click("Harrow Farm");
        await Arrive(game, Places.Farm);

        // A marker that is used during another journey is refused, and must stay usable.
        await OpenMap(game);
        // The player stands at the farm now, so the marker nearest to them is the farm's, whatever
        // the lambda calls it. That is why using it later, from the camp, ends at the farm.
        var marker = Map.Object.GetAllInChildren<FastTravelInMapSelector>()
            .MinBy(camp => Vector2.Distance(camp.Transform.Position.XY, PlayerOnMap))!;
        await game.Click("Travel_Home");
        Assert.False(MainMenuManager.Instance.IsMenuShown);
        // The journey home has closed the menu but is still under way, so the map is opened again
        // to use the marker in the middle of it. Arriving at the camp then shows that the first
        // journey won.
        await game.Press(Key.M);
        await game.Click(marker);
        await game.Click("Accept");
        Assert.True(marker.canvasGroup.Interactable);
        await Arrive(game, Places.Camp);

        // The second half of a double click doesn't shoot.
        var shots = 0;
        // The count starts before the map opens, so the extra press right after Accept would show
        // up here if it reached the item in the player's hand.
        game.Player.Inventory.OnUseItem += _ => shots++;
        await OpenMap(game);
        await game.Click(marker);
        await game.Click("Accept");
        await game.Press(Inputs.Mouse.Left);
        await Arrive(game, Places.Farm);
        Assert.Equal(0, shots);

        static int NewPlaces() => Stage.FindAll<FastTravelDropdownButtonController>().Sum(static place => place.notificationNode.Count);
    });

    [Fact]
    public Task TheMapOpensOnThePlayerZoomsPansAndKeepsAPrivateWaypoint() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySteps.KeepOnly(null);
        await game.TeleportTo(Places.Lake.Arrival.Position);
        await OpenMap(game);
        await game.CheckScreen("map");
        Assert.Equal(1, Map.MapZoom);
        Assert.True(Vector2.Distance(Map.Transform.Position.XY, PlayerOnMap) < 1);

        await game.Click("Plus");
        Assert.Equal(1.1f, Map.MapZoom, 0.001f);
        // Ten more steps of 0.1 from 1.1 would give 2.1, so ending at 2 proves the upper limit. In
        // the same way, 15 steps down from 1.9 would give 0.4, but the zoom stops at 0.6.
        await Zoom("Plus", 10, 2);
        game.Screenshot("map-near");
        var before = PlayerOnMap;
        await game.DragControl("MapWindow", new Vector2(120, 0));
        Assert.InRange(PlayerOnMap.X - before.X, 60, 125);
        before = PlayerOnMap;
        // Pushing the stick up moves the view up, so the map beneath it, and the player's marker
        // with it, slides down the screen. The stick is released afterwards, or the map would go
        // on moving during the next steps.
        game.Pad.RightStick.Write(new Vector2(0, 1));
        await game.Seconds(0.3f);
        game.Pad.RightStick.Write(default);
        Assert.True(PlayerOnMap.Y < before.Y - 50);
        // One notch of the wheel is worth the same 0.1 as a click on a button, which takes the
        // zoom from 2 to 1.9.
        Inputs.Mouse.MoveTo(Map.Transform.Position.XY);
        Inputs.Mouse.Scroll(new Vector2(0, -1));
        await game.Frames(2);
        Assert.Equal(1.9f, Map.MapZoom, 0.001f);
        await Zoom("Minus", 15, 0.6f);

        // The pixel is worked out after zooming out, because the player's marker moves with the
        // zoom. The waypoint has to appear within 2 pixels of it and still be there after seven
        // seconds.
        var pixel = PlayerOnMap + new Vector2(60, 25);
        await game.ClickAt(pixel);
        await game.Seconds(7);
        Assert.True(Vector2.Distance(pixel, Map.GetInChildren<WayPointMarker>()!.Transform.Position.XY) < 2);
        game.Screenshot("map-far");
        var waypoint = Stage.FindAll<MapAgent>().Single(agent => agent.Object.CompareTag(GameTags.WaypointLocal));
        Assert.Equal(Island.OnGround(waypoint.Transform.Position).Y, waypoint.Transform.Position.Y, 0.1f);
        // A second click on the same pixel takes the waypoint away, so the pixel must still lie on
        // its marker.
        await game.ClickAt(pixel);
        await game.Until(() => !waypoint.IsLive);

        // A turned map opens on the player too, and a change of language leaves their heading alone.
        var arrow = Map.GetInChildren<PlayerMarker>()!;
        game.Player.RotateTo(Quaternion.FromYaw(70));
        await game.Frames(3);
        arrow.Setup(game.Player.MovementTransformRoot);
        await game.Frames(3);
        // Yaw and the screen's Z angle turn in opposite directions: a heading of 70 degrees is
        // drawn at 360 - 70 = 290.
        Assert.Equal(290, arrow.thisMarker.Transform.Euler.Z, 1f);
        GameManager.Instance.Mapdata.mapImageAngle = 90;
        Map.MarkersPlacer.Transform.LocalEuler = new Vector3(0, 0, 90);
        // The map's angle and its marker layer are turned together before the restart, so the map
        // must take the turn into account when it centres on the player.
        Map.RestartMap();
        await game.Frames(3);
        Assert.True(Vector2.Distance(Map.Transform.Position.XY, PlayerOnMap) < 1);

        async Task Zoom(string button, int clicks, float expected)
        {
            for (var click = 0; click < clicks; click++)
                await game.Click(button);
            // This comparison has no tolerance, so both limits must be met exactly and not merely
            // approached by adding steps of 0.1.
            Assert.Equal(expected, Map.MapZoom);
        }
    });

    [Fact]
    public Task APhoneGetsLighterSceneryAndAMapToPinch() => Scenario.Run(new GameSetup { Build = BuildKind.Phone }, async game =>
    {
        await game.PlaySolo();
        var ferns = Stage.Find<MaterialGraphicPlatformChanger>()!.renderersToChange;
        Assert.All(ferns, fern => Assert.True(fern is { CastsShadows: false, Material.Wind: 0 }));
        Assert.Empty(Stage.Find<WorldCycleDataSetter>()!.WorldCycleDataList!.barrelWaterMaterials);

        await game.TapControl("OpenMap");
        await game.Reach("Minus");
        // The fingers start 80 pixels apart and end 140 apart, moving at the same time to make one
        // pinch. The zoom must end at 2, the limit that the buttons reach on the desktop.
        var middle = Map.Transform.Position.XY + new Vector2(150, 60);
        var (left, right) = (await game.FingerDown(middle - new Vector2(40, 0)), await game.FingerDown(middle + new Vector2(40, 0)));
        await Task.WhenAll(game.SlideFinger(left, new(-30, 0)), game.SlideFinger(right, new(30, 0)));
        await game.FingerUp(left);
        await game.FingerUp(right);
        Assert.Equal(2, Map.MapZoom);

        var plate = UiRect.Of(ScreenSearch.Matches("Travel_List")[0].Object.Parent!);
        // This taps the plate behind the button, 2 percent in from its left edge. The plate has to
        // swallow the tap, or a waypoint would be set on the map underneath.
        await game.TapAt(plate.ToScreen(new Vector2(0.02f, 0.5f)));
        await game.Frames(3);
        Assert.Null(Map.GetInChildren<WayPointMarker>());

        await game.TapAt(middle);
        await game.Until(() => Map.GetInChildren<WayPointMarker>() is not null);
        await game.CheckScreen("map-phone");
        await game.TapAt(middle);
        await game.Until(() => !Stage.FindAll<MapAgent>().Exists(agent => agent.Object.CompareTag(GameTags.WaypointLocal)));
    });

    [Fact]
    public Task TheMiniMapPinsAndTheLineOnTheGroundLeadToAGoal() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySteps.KeepOnly(null);
        var line = Stage.Find<PulsLine>()!.line;
        var navigation = MapIndicationManager.Instance.RoadPathNavigationController!;
        // The marks that quests bring with them are switched off, so the goals made below are what
        // the line has to follow. The two presses of Z then find nothing to lead to, and the line
        // stays hidden.
        Stage.FindAll<QuestMarkerSetter>().ForEach(mark => mark.mapAgent.Enabled = false);
        await game.Press(Key.Z);
        await game.Press(Key.Z);
        Assert.False(line.Enabled);

        var goal = new SceneObject("Goal").At(Places.Farm.Arrival.Position).Tagged(GameTags.Quest);
        // The complement of Map asks for each way of showing a goal except the marker on the large
        // map.
        goal.Add(new MapAgent { showtype = ~MapAgent.ShowOn.Map });
        await game.Seconds(6);
        Assert.True(line.Enabled);
        Assert.NotNull(Stage.Find<MapBorderArrow>());

        // Of two goals the later leads, and once it is done with, the other does again.
        var detour = new SceneObject("Detour").At(Places.Lake.Arrival.Position).Tagged(GameTags.Quest);
        // The detour takes part in the navigation alone. Destroying it must hand the line back to
        // the first goal, not leave it without one.
        detour.Add(new MapAgent { showtype = MapAgent.ShowOn.RoadPathNavigation });
        await game.Frames(3);
        detour.Destroy();
        await game.Seconds(6);
        Assert.True(line.Enabled);

        await OpenMap(game);
        await game.Click("Track");
        await game.Press(Key.Escape);
        await game.Until(() => !line.Enabled);
        await game.Press(Key.Z);
        // With tracking switched off, Z shows the line for a while: it must last beyond 4.5
        // seconds and be gone within another 1.5.
        await game.Seconds(4.5f);
        Assert.True(line.Enabled);
        game.Screenshot("path-help");
        await game.Until(() => !line.Enabled, timeout: 1.5f);

        // At 5.5 units from the goal the pin takes over: Z brings up no line, the arrow on the
        // mini map's border is gone, and the distance reads 5m.
        await game.TeleportBeside(goal.Transform.Position, distance: 5.5f);
        await game.Press(Key.Z);
        await game.Seconds(0.5f);
        Assert.False(line.Enabled);
        Assert.Null(Stage.Find<MapBorderArrow>());
        await game.UntilShown("5m");
        game.Screenshot("pin");
        await game.Frames();

        await game.TeleportTo(Places.Camp.Arrival.Position);
        await LeadTowardsAnUnreachableGoal(game, goal, navigation, line);

        Stage.Find<FollowCamera>()!.Orbit = 40;
        await game.Until(() => MathF.Abs(Stage.Find<MiniMapController>()!.mapOnUi!.Transform.LocalEuler.Z - 40) < 1);
    });

    /// <summary>The line leads to the road; with no stored route it must not lead to the world's origin instead.</summary>
    private static async Task LeadTowardsAnUnreachableGoal(
        PlayedGame game, SceneObject goal, RoadPathNavigationController navigation, LineVisual line)
    {
        // The goal is placed 12 units beyond the nearest walkable point, so the line has to settle
        // for leading part of the way.
        Assert.True(WalkWorld.TryNearest(Places.Camp.Center + Vector3.Back * 120, radius: 100, out var shallows));
        goal.Transform.Position = shallows + Vector3.Back * 12;
        await AskTheWay();
        Assert.True(line.Enabled);

        // This empties the stored routes of the running game and doesn't restore them, so checks
        // that need a route have to come before it.
        navigation.pathConnectionController.ConnectionPoints.ForEach(point => point.allBestPathConnections.Clear());
        await AskTheWay();
        Assert.False(line.Enabled);

        async Task AskTheWay()
        {
            // Any path already shown is stopped first, so that the line seen afterwards answers
            // this request and isn't left over from the last.
            navigation.StopPath();
            await game.Press(Key.Z);
            await game.Seconds(1);
        }
    }

    private static Task Arrive(PlayedGame game, Place place) =>
        game.Until(() => Vector3.Distance(game.Position, place.Arrival.Position) < 3, timeout: 5, $"the player is at {place}");

    private static async Task OpenMap(PlayedGame game)
    {
        await game.Seconds(1);
        // M is pressed only if no map is found, so a map that is still open is used as it is.
        if (Stage.Find<MapView>() is null)
            await game.Press(Key.M);
        await game.Reach("Minus");
    }
}
