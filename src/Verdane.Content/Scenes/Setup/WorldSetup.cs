/*
 * Lays out the map's clock, travel, wildlife, weather and activities, and gives the player its
 * fishing and camera links. The order in Map counts: Birdlife looks up the WorldCycle that
 * ClockRig adds, so the clock has to come first.
 */
namespace Verdane.Content.Scenes;

/// <summary>The clock, the map and the island's activities.</summary>
internal sealed class WorldSetup : AreaSetup
{
    public override IEnumerable<Template> NetTemplates() => [Wayfinding.SharedWaypoint];

    /// <summary>
    /// The season spans a month's end, from 20 October to 3 November.
    /// </summary>
    public override void Boot(SceneDraft scene) => scene.Add(new SeasonEventDetector
    {
        seasonalConditions = [new(SeasonEventType.Halloween, new(Day: 20, Month: 10), new(Day: 3, Month: 11))],
    });

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        IndoorLamps.Add(island);
        // The traffic is built first, as an argument, because the clock dims and lights its lamps
        // along with the island's.
        ClockRig.Add(scene, island, RoadTraffic.Add(scene));
        Homestead.Add(scene, island);
        scene.Add(new CameraDistanceChanger());
        scene.Add(new LightManager());
        scene.Add(new MapIndicationManager());
        scene.FrontEnd.AddPins(scene);
        TravelSpots.Add(scene);
        Birdlife.Add(scene);
        Campfires.Add(scene);
        FishingWaters.Add(scene, island);
        Treasures.Add(scene);
        WeatherRig.Add(scene);
        PlaceZones.Add(scene, island);
        WorldProps.Add(scene);
        ScriptedTravel.Add(scene);
    }

    public override void Link(SceneDraft scene)
    {
        // The data setter that SilenceBirdsAtNight looks up is added in Map, so other scenes stop
        // here.
        if (!scene.IsMap)
            return;
        Wayfinding.Add(scene);
        ClockRig.SilenceBirdsAtNight(scene);
    }

    public override void Player(PlayerDraft player)
    {
        var controller = player.Find<PlayerController>();
        player.Walker.Add(new CameraDistanceChangerSetter { playerController = controller });
        player.Root.Add(new FishingRPCsCaller { playerController = controller, inventoryController = player.Find<InventoryController>() });
    }
}
