/*
 * Puts two one-way lanes on the ring road, side by side, and sets patrol cars driving on them.
 * Drive turns a lane into a closed segment of waypoints and places cars from the templates that
 * Car builds. The later steps in Add that set the detail levels, hand the cars to StrandedCars and
 * collect the headlights search the system's children, so they must come after both calls to
 * Drive. A car gets its traffic system once it is placed, as the templates know none.
 */
namespace Verdane.Content.Scenes;

/// <summary>The survivors' patrols, which drive the ring road in both directions.</summary>
internal static class RoadTraffic
{
    private const float LaneOffset = 1.75f;
    private const float WaypointSpacing = 8;
    private const float SuspensionTravel = 0.25f;
    private const float NearReach = 45;
    private const float FarReach = 100;

    private static readonly Template Pickup = Car(Cars.Pickup);
    private static readonly Template Ambulance = Car(Cars.Ambulance);
    private static readonly Template Police = Car(Cars.Police);

    /// <summary>Returns the headlights.</summary>
    public static List<PointLight> Add(SceneDraft scene)
    {
        var system = scene.Add(new TrafficSystem { segDetectThresh = 0.5f });
        Drive(system, Roads.Loop.Lane(LaneOffset), Pickup, Police);
        // The negative offset picks the other side of the road and the reversal turns the
        // direction, so the lanes are 3.5 metres apart and run against each other.
        Drive(system, [.. Roads.Loop.Lane(-LaneOffset).Reverse()], Ambulance);
        foreach (var changer in system.Object.GetAllInChildren<LODGraphicPlatformChanger>(includeInactive: true))
            changer.ChangeGraphicPlatform(scene.FrontEnd.Graphics);

        // Where a side road joins the ring, one car crosses at a time.
        foreach (var road in Roads.SideRoads)
        {
            // Relies on a side road's first point being the one at the ring.
            var junction = system.Object.Child($"{road.Name} junction").At(road.Points[0]).OnLayer(LayerType.TrafficSimulation);
            junction.AddTrigger(radius: 6);
            system.intersections.Add(junction.Add(new Intersection()));
        }

        KeepMoving(system);
        return system.Object.GetAllInChildren<PointLight>(includeInactive: true);
    }

    private static void KeepMoving(TrafficSystem system)
    {
        // Long enough whichever way the road runs. What stands beside it is no obstacle.
        var room = system.Object.Child("Room for a car").OnLayer(LayerType.GameLogic);
        // The mask is inverted and so holds every layer but the three named. Patrol cars are on
        // one of these, TrafficSimulation, and are listed by their tag instead.
        system.Object.Add(new StrandedCars
        {
            cars = system.Object.GetAllInChildren<CarAI>(includeInactive: true),
            room = room.Add(new VehicleSpawnPointChecker
            {
                vehicleSizeCollider = room.Add(new BoxCollider { Size = new(6, 1, 6), IsTrigger = true }),
                collideTags = [GameTags.Player, GameTags.AutonomousVehicle],
                enviroLayerMask = ~LayersConverter.GetLayerMask(LayerType.TrafficSimulation, LayerType.Enemy, LayerType.NPC),
            }),
        });
    }

    private static void Drive(TrafficSystem system, IReadOnlyList<Vector3> lane, params Template[] cars)
    {
        var segment = system.Object.Child("Lane").Add(new Segment { TrafficArea = system, id = system.segments.Count });
        // The segment is its own successor, which closes the lane into a loop.
        segment.nextSegments = [segment];
        system.segments.Add(segment);
        foreach (var point in lane)
        {
            // With points three metres apart, those at 3 and 6 are dropped and the one at 9 is
            // kept. The pattern fails on an empty list, so the first point is always kept.
            if (segment.waypoints is [.., var last] && Vector3.Distance(last.Transform.Position, point) < WaypointSpacing)
                continue;
            var id = system.GetAllWaypoints().Count();
            segment.waypoints.Add(segment.Object.Child("Waypoint").At(point).Add(new Waypoint { InSegment = segment, id = id }));
        }

        foreach (var (index, car) in cars.Index())
        {
            // Spreads the cars evenly: two cars on 40 waypoints start at 1 and 21. The lane must
            // have more waypoints than cars, or the last index falls outside the list.
            var start = segment.waypoints[1 + index * segment.waypoints.Count / cars.Length];
            var placed = system.Object.Child(car)
                .At(new Pose(start.Transform.Position + Vector3.Up * 0.2f, Quaternion.Look(start.DirectionToNext)));
            placed.Require<CarAI>().trafficSystem = system;
        }
    }

    private static Template Car(Model model) => new($"Patrol {model.Name}", root =>
    {
        var shell = root.OnLayer(LayerType.TrafficSimulation).Tagged(GameTags.AutonomousVehicle).Add(model);
        root.Add(new VehicleMarkerSetter { MarkerColor = Color.Hex(0x9DB8A0) });
        root.Add(new MapAgent());
        var hull = root.Add(new BoxCollider { Size = new(1.9f, 1.1f, model.Bounds.Size.Z), Center = new(0, 1, 0) });
        root.Add(new Body { Mass = 1400, CenterOfMass = new(0, 0.4f, 0), IsInterpolated = true });
        root.Add(new CarBumper { hull = hull, creatureLayers = LayersConverter.GetLayerMask(LayerType.Enemy) });
        root.Add(new SafeguardIgnorer());

        // Front hubs come first, because the first two wheels are the ones that steer. Wheels and
        // their meshes are both made from this list and so match by index.
        var hubs = model.MarksNamed(PropMarks.Wheel).OrderByDescending(mark => mark.Position.Z).ToList();
        var wheels = hubs.ConvertAll(hub => root.Child("Axle").At(hub.Position + Vector3.Up * SuspensionTravel / 2)
            .Add(new Wheel { Radius = Cars.WheelRadius, Travel = SuspensionTravel }));
        var physics = root.Add(new VehiclePhysics
        {
            WheelColliders = wheels,
            WheelMeshes = hubs.ConvertAll(hub => root.Child("Wheel").At(hub.Position).Add(Cars.Wheel).Object),
            MotorWheels = wheels,
            BrakeWheels = wheels,
            SteeringWheels = wheels[..2],
            MaximumSteerAngle = 30,
            SteerHelper = 0.6f,
            FullTorqueOverAllWheels = 2200,
            ReverseTorque = 500,
            BrakeTorque = 4000,
            SlipLimit = 0.4f,
        });
        root.Add(new LODGraphicPlatformChanger
        {
            lodGroup = root.Add(new DetailLevels())
                .Add(NearReach, [shell, .. physics.WheelMeshes.Select(wheel => wheel.Require<Visual>())])
                .Add(FarReach, root.Child("Without wheels").Add(model)),
            platforms = [new(GraphicPlatform.PC, [12, 5]), new(GraphicPlatform.Android, [18, 9])],
        });
        // The agent neither moves nor turns the car; that is left to the physics. The anchor for
        // rays sits 0.1 ahead of the model's front.
        root.Add(new CarAI
        {
            carController = physics,
            agent = root.Add(new WalkAgent
            {
                MovesObject = false,
                TurnsObject = false,
                AvoidsOthers = false,
                BrakesEarly = false,
                Speed = 2,
            }),
            raycastAnchor = root.Child("Bumper").At(0, 0.9f, model.Bounds.Max.Z + 0.1f).Transform,
            minTopSpeed = 24,
            maxTopSpeed = 30,
        });

        root.Add(new EngineSound
        {
            engine = root.AddLoop(VehicleSounds.Engine, nearDistance: 5, farDistance: 45), body = root.Require<Body>(),
        });
        // One lamp serves for both headlights. From a height of 1 and tilted down by 12 degrees,
        // its middle meets level ground about 4.7 metres ahead.
        root.Child("Headlights").At(0, 1, model.Bounds.Max.Z).Turned(0, pitch: 12)
            .Add(new PointLight { Color = Palette.Lamplight, Range = 16, ConeAngle = 70, Intensity = 2.4f });
    });
}
