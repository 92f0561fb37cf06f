namespace Verdane.Content.Scenes;

/// <summary>The supply plane that comes now and then. In a room the players race each other to its chest.</summary>
internal static class AirDrops
{
    private const float FlyHeight = 170;

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("RandomEvents");
        root.RunByMaster();
        var marker = root.Child("Marker").Tagged(GameTags.Safe);
        var drop = root.Add(new AirDropRandomEventController
        {
            itemsRandomizer = LootTables.AirDrop,
            storagePrefab = LootChests.Parachuted,
            spawnPointsProvider = SpawnZones.Provider(root, Island.Anchors(AnchorKind.AirDrop).Select(anchor => anchor.Pose)),
            MinNumberOfPlayers = 1,
            mapAgentActivateDelay = 4,
            mapAgent = marker.Add(new MapAgent
            {
                showtype = MapAgent.ShowOn.Map | MapAgent.ShowOn.MiniMap | MapAgent.ShowOn.DestinationIndicator,
                Enabled = false,
            }),
            additionalPathIndicatorAgent = marker.Add(new AdditionalPathIndicatorAgent()),
        });
        marker.Add(new RoadPathTargetData { distanceToTarget = (4, 30) });

        // The chest exists from the start, so its fall has to begin with the flight, or it would be seen on the ground first.
        var fall = new DropFallingRandomEventStage { networkedStorageProvider = drop, MinMaxTime = (0, 60) };

        // Whoever joins after the fall has not seen the parachute fold.
        var landed = new AirdropLandedStage { networkedStorageProvider = drop, MinMaxTime = (fall.MinMaxTime.Max, float.PositiveInfinity) };
        drop.randomEventStages = [root.Add(Flight(root)), root.Add(fall), root.Add(landed)];
        drop.timeExpiredStage = landed;
        root.Add(new RandomEventsManager { randomEventControllers = [drop] });
    }

    private static PlaneFlyRandomEventStage Flight(SceneObject root)
    {
        var plane = root.Child("Plane").Inactive();
        plane.Child("Model").At(0, FlyHeight, 0).Add(Aircraft.CargoPlane);
        root.Add(new TransformInterpolatedSync { targetOverride = plane.Transform });
        var engines = root.Child("Engines").AddSpeaker(farDistance: 1200);
        engines.Clip = VehicleSounds.Plane;
        return new PlaneFlyRandomEventStage { planeObject = plane, audioSource = engines, flyHeight = FlyHeight, MinMaxTime = (0, 16) };
    }
}
