namespace Verdane.Content.Scenes;

/// <summary>What helps the player to find the way: the maps, the names on them, waypoints and the line on the ground.</summary>
internal static class Wayfinding
{
    private const MapAgent.ShowOn OnMapsAndScreen = MapAgent.ShowOn.Map | MapAgent.ShowOn.MiniMap | MapAgent.ShowOn.DestinationIndicator;

    /// <summary>The ring road's points are three metres apart.</summary>
    private const int PointsPerStop = 15;

    /// <summary>A few steps show the way, and leave the rest of the picture alone.</summary>
    private const float LineReach = 6;

    private const float HalfLine = 0.17f;

    public static readonly Template SharedWaypoint = new("SharedWaypoint", root =>
    {
        root.Tagged(GameTags.WayPoint).Add(new NetObject { Quota = Quotas.Marks });
        root.Add(new NetTransform());
        root.Add(new WayPointAgentNetworked
        {
            wayPointAgent = root.Add(new WayPointAgent { showtype = OnMapsAndScreen }),
            timeToDestroyAfterSet = 180,
        });
    });

    public static readonly Template PrivateWaypoint = new("PrivateWaypoint", root =>
        root.Tagged(GameTags.WaypointLocal).Add(new MapAgent { showtype = OnMapsAndScreen }));

    private static readonly Material Chevrons = new()
    {
        Name = "Path",
        Blend = BlendMode.Alpha,
        IsLit = false,
        IsDoubleSided = true,
        Texture = Texture.Paint(64, 32, Chevron, repeats: true),
    };

    /// <summary>Adds the map and the ways to destinations. It comes after the HUD with its markers, the menu and the enemies.</summary>
    public static void Add(SceneDraft scene)
    {
        AddAreaNames(scene);
        scene.Find<MenuFrame>().Add(MapScreen.Build(scene.FrontEnd.Screens));

        var markers = scene.FindAll<ILineEffect>();
        var root = scene.Child("Road navigation");
        var trail = root.Child("Trail");
        root.Add(new DisplaySettingSwitch(UserInterfaceDisplaySettings.PathIndicator, trail.SetActive));
        var line = trail.Add(new PulsLine
        {
            line = trail.Add(new LineVisual
            {
                Material = Chevrons,
                Color = Theme.Gold,
                Width = 2 * HalfLine,
                IsLevel = true,
                TextureLength = 0.55f,
            }),
            pulsCurve = Curve.Eased((0, 0.9f), (0.5f, 0.6f), (1, 0.9f), (1.5f, 0.6f), (2, 0.9f)),
            isDiscreet = true,
            pulsSpeed = 0.8f,
            minSegmentLength = 0.03f,
            distanceAboveGround = 0.18f,
        });
        var detour = new LineDetour(spot => !Island.IsClear(spot, HalfLine), spot => Island.IsCovered(spot, HalfLine));
        root.Add(new RoadPathNavigationController
        {
            LineEffect = new LineEffectGroup([new DrapedLine(line, CollisionLayers.Scenery, detour, LineReach), .. markers]),
            pathConnectionController = root.Add(new PathController { ConnectionPoints = AddRoadGraph(root) }),
            startingDistance = 1.2f,

            // Seen from above, a goal is off the screen a few steps away, so the way stays shown until the goal is in sight.
            tracksNewTargets = true,
            shouldAddIndicatorNearTarget = true,
        });
    }

    /// <summary>The colour of a chevron on the way to a destination. Its dark rim keeps it readable on sand.</summary>
    private static Color Chevron(Vector2 uv)
    {
        var across = Math.Abs(uv.Y - 0.5f);
        var offMiddle = Math.Max(Math.Abs(uv.X + across * 0.7f - 0.62f), (across - 0.5f) * 0.7f + 0.19f);
        var fill = Color.Mix(Color.Hex(0x4A3820), Color.White, Scalar.Smooth(0.15f, 0.12f, offMiddle));
        return fill.WithAlpha(Scalar.Smooth(0.2f, 0.17f, offMiddle));
    }

    private static void AddAreaNames(SceneDraft scene)
    {
        var names = scene.Child("Area names");
        var spawners = scene.FindAll<RandomEnemySpawner>().Where(spawner => spawner.ShouldTakePartInCalculatingLevelsOnMap).ToList();
        var locations = scene.FindAll<Location>();
        foreach (var (place, key) in TravelSpots.Named)
        {
            var within = spawners.FindAll(spawner => Vector3.Distance(spawner.Transform.Position, place.Center) < place.Radius);
            var signpost = locations.Single(location => location.locationNameKey == key);
            var area = names.Child(place.Name).At(signpost.Transform.Position).Tagged(GameTags.MapLocation);
            area.Add(new LocationNameAgentData
            {
                locationNameKey = key,
                enableRange = within.Count > 0,
                minLevel = within.Select(spawner => spawner.minLevel).DefaultIfEmpty().Min(),
                maxLevel = within.Select(spawner => spawner.minLevel + spawner.levelRange).DefaultIfEmpty().Max(),
            });
            area.Add(new MapAgent { showtype = MapAgent.ShowOn.Map });
        }
    }

    /// <summary>Stops along the ring road, each with the shorter way round to every other.</summary>
    private static List<PathPoint> AddRoadGraph(SceneObject root)
    {
        var stops = Roads.Loop.Points.Chunk(PointsPerStop).Select(run => root.Child("Stop").At(run[0]).Add(new PathPoint())).ToList();
        for (var from = 0; from < stops.Count; from++)
        {
            for (var steps = -(stops.Count - 1) / 2; steps <= stops.Count / 2; steps++)
            {
                var way = Enumerable.Range(0, Math.Abs(steps) + 1)
                    .Select(i => stops[(from + stops.Count + i * Math.Sign(steps)) % stops.Count])
                    .ToList();
                var length = way.Zip(way.Skip(1), (a, b) => Vector3.Distance(a.Transform.Position, b.Transform.Position)).Sum();
                stops[from].allBestPathConnections.Add(new PathTarget(way[^1], way, length));
            }
        }

        return stops;
    }
}
