namespace Verdane.Scenarios.World;

public class MapScenarios
{
    [Fact]
    public Task ASignpostUnlocksItsPlaceAndTakesThePlayerHome() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySpawnersController.Instance.DisableAllSpawners();
        var farm = Stage.FindAll<Location>().Single(location => location.locationNameKey == "Place_Farm");
        var signpost = farm.GetInChildren<PointerTarget>()!;

        await game.Interact(signpost);
        await game.Until(() => farm.IsUnlocked);
        game.Screenshot("signpost");
        await game.Interact(signpost);
        await game.UntilShown("Haven Camp");
        await game.CheckScreen("destinations");
        await game.Click("Haven Camp");
        await game.Until(() => Vector3.Distance(game.Position, Places.Camp.Arrival.Position) < 3);

        await game.Press(Key.M);
        await game.Click("Travel_List");
        await game.CheckScreen("map-destinations");
        await game.Click("Harrow Farm");
        await game.Until(() => Vector3.Distance(game.Position, Places.Farm.Arrival.Position) < 3);
    });

    [Fact]
    public Task TheMapOpensOnThePlayerAndKeepsAPrivateWaypointUntilItIsClicked() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.Press(Key.M);
        await game.Until(() => Stage.Find<MapController>() is not null);
        var map = Stage.Find<MapController>()!;
        await game.Reach("Minus");
        await game.CheckScreen("map");
        for (var i = 0; i < 5; i++)
            await game.Click("Minus");
        Assert.Equal(0.6f, map.MapZoom);

        var pixel = map.GetInChildren<PlayerMarker>()!.Transform.Position.XY + new Vector2(60, 45);
        await game.ClickAt(pixel);
        await game.Until(() => map.GetInChildren<WayPointMarker>() is not null);
        Assert.True(Vector2.Distance(pixel, map.GetInChildren<WayPointMarker>()!.Transform.Position.XY) < 2);
        game.Screenshot("map-far");

        var waypoint = Stage.FindAll<MapAgent>().Single(agent => agent.Object.CompareTag(GameTags.WaypointLocal));
        await game.ClickAt(pixel);
        await game.Until(() => !waypoint.IsLive);
    });

    [Fact]
    public Task TheLineToAGoalStaysAndPathHelpBringsItBack() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var line = Stage.Find<PulsLine>()!.line;
        var goal = new SceneObject("Goal").At(Places.Farm.Arrival.Position).Tagged(GameTags.Quest);
        goal.Add(new MapAgent { showtype = MapAgent.ShowOn.MiniMap | MapAgent.ShowOn.RoadPathNavigation });
        await game.Seconds(6);
        Assert.True(line.Enabled);

        MapIndicationManager.Instance.RoadPathNavigationController!.StopPath();
        await game.Until(() => !line.Enabled);
        await game.Press(Key.Z);
        await game.Until(() => line.Enabled && Stage.Find<MapBorderArrow>() is not null);
        game.Screenshot("path-help");
    });

    [Fact]
    public Task ASharedWaypointShowsToTheRoomAndExpires() => Scenario.Run(
        async game =>
        {
            await game.MeetInRoom();
            await game.Hear("watching");
            await game.Press(Key.M);
            await game.Click("Map_SharedWaypoint");
            await game.ClickAt(Display.Size * new Vector2(0.62f, 0.55f));
            await game.Hear("seen");
        },
        async game =>
        {
            await game.MeetInRoom();
            game.Tell("watching");
            await game.Until(
                () => Stage.Find<WayPointAgentNetworked>() is not null && Stage.Find<WayPointMarker>() is not null,
                timeout: 90);
            await game.Until(() => Stage.Find<WayPointAgentNetworked>() is null);
            game.Tell("seen");
        });
}
