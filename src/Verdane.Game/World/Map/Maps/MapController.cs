/*
 * Holds the zoom and the pan of the map's image and applies both through the markers placer.
 * Enabling the map resets the view, places the icons and then listens to the input controller,
 * whose events pan, zoom, and add or remove waypoints. While it is enabled, each frame places the
 * icons anew. ZoomMap alone works out how far the image may pan, so it must run before a position
 * is set; until then every position is clamped to zero.
 */
namespace Verdane.Game.World;

/// <summary>The full map, which the player pans, zooms and taps to place waypoints.</summary>
public sealed class MapController : MapControllerBase
{
    [Wired] internal MapInputController mapInputController;
    [Wired] internal Template waypointPrefab;
    [Wired] internal Template waypointLocalPrefab;
    [Wired] internal WaypointTypeSelector waypointTypeSelector;

    /// <summary>The window through which the image is seen; by default this object's rectangle.</summary>
    internal UiRect? rectTransform;

    private WayPointAgentNetworked? globalWaypointCreatedLocaly;
    /// <summary>
    /// Made for the first local waypoint, then hidden, moved and shown again until the map is
    /// destroyed.
    /// </summary>
    private SceneObject? localWaypoint;
    private Vector2 mapMove;
    private Vector2 availableMapOffset;

    public event Action? onClose;

    public float ZoomNormal { get; init; } = 1;
    public float MapMaxZoom { get; init; } = 2;
    public float MapMinZoom { get; init; } = 0.6f;

    public float MapZoom { get; private set; } = 1;

    /// <summary>Keeps the point at the centre of the window where it is.</summary>
    public void ZoomMap(float delta)
    {
        var previousZoom = MapZoom;
        MapZoom = Scalar.Clamp(MapZoom + delta, MapMinZoom, MapMaxZoom);
        markersPlacer.SetSize(MapZoom * markersPlacer.OriginUISize);
        var window = rectTransform ??= UiRect.Of(Object);
        // With a rotated half size of (500, 500) and a window of 600 by 400, the image may pan 200
        // sideways and 300 up or down. Where the window is the larger, the limit is 0 and the
        // image stays put.
        availableMapOffset = Vector2.Max(Vector2.Abs(RotateVectorToMapAngle(markersPlacer.HalfSize)) - window.Size / 2, Vector2.Zero);
        // A pan of 100 becomes 200 when the zoom goes from 1 to 2. The ratio uses the clamped
        // zoom, so zooming on at the limit moves nothing.
        SetMapPosition(mapMove * (MapZoom / previousZoom));
    }

    public void MoveMap(Vector2 step) => SetMapPosition(mapMove + step);

    public void SetMapPosition(Vector2 position)
    {
        mapMove = Vector2.Clamp(position, -availableMapOffset, availableMapOffset);
        markersPlacer.RectTransform.Offset = mapMove;
    }

    /// <summary>
    /// The image moves against the player's place on it: a player at (50, -20) after rotation asks
    /// for a pan of (-50, 20), as far as the limits allow. Without a player the pan stays.
    /// </summary>
    public void CenterToPlayer()
    {
        var player = PlayerIdentity.LocalPlayerInstance;
        if (player.Exists())
            SetMapPosition(-RotateVectorToMapAngle(markersPlacer.WorldPositionToMap(player.movementTransformRoot)));
    }

    public void RestartMap()
    {
        MapZoom = ZoomNormal;
        // A change of 0 still applies the size and renews the pan limits, which CenterToPlayer
        // needs.
        ZoomMap(0);
        CenterToPlayer();
    }

    public void CloseMap()
    {
        onClose?.Invoke();
        Object.SetActive(false);
    }

    /// <summary>Places a waypoint of the chosen kind at a point of the image.</summary>
    public void AddWaypoint(Vector2 point)
    {
        var place = markersPlacer.MapPositionToWorld(point);
        var position = WaypointSpot.At(place.X, place.Z);
        if (waypointTypeSelector.WaypointType == MapWaypointType.Local)
            AddWaypointLocal(position);
        else
            AddWaypointInNetwork(position);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetMapData();
        RotateMap();
        // By now the pools are filled and the icon rotation is set, and AddIcon relies on both.
        MapIndicationManager.Instance.SetupController(this, MapAgent.ShowOn.Map);
    }

    protected override void OnEnable()
    {
        // The pan limits come from the window's size, so the layout must be current before
        // RestartMap reads it.
        UiRect.Of(Object).LayOutNow();
        RestartMap();
        UpdateAllOnMap();
        mapInputController.OnRemoveMarker += RemoveLocalWaypoint;
        mapInputController.OnAddMarker += AddWaypoint;
        mapInputController.OnMoveMap += MoveMap;
        mapInputController.OnZoom += ZoomMap;
    }

    /// <summary>
    /// Without this, each reopening would add the handlers once more, and one drag would pan twice.
    /// </summary>
    protected override void OnDisable()
    {
        mapInputController.OnRemoveMarker -= RemoveLocalWaypoint;
        mapInputController.OnAddMarker -= AddWaypoint;
        mapInputController.OnMoveMap -= MoveMap;
        mapInputController.OnZoom -= ZoomMap;
    }

    protected override void OnFrame() => UpdateAllOnMap();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        localWaypoint?.Destroy();
    }

    private static Vector2 RotateVectorToMapAngle(Vector2 vector) => vector.Rotated(Mapdata.mapImageAngle);

    private void RotateMap()
    {
        markersPlacer.Transform.LocalEuler = new Vector3(0, 0, Mapdata.mapImageAngle);
        // Icons are turned back by the image's angle: on an image at 30 degrees they stand at -30
        // and look upright.
        MarkerIconRotation = -Mapdata.mapImageAngle;
    }

    private void AddWaypointLocal(Vector3 position)
    {
        localWaypoint ??= waypointLocalPrefab.Instantiate(position, Quaternion.Identity);
        localWaypoint.Transform.Position = position;
        localWaypoint.SetActive(true);
    }

    /// <summary>
    /// Moves this player's waypoint while it is still placed and theirs, and otherwise spawns one.
    /// Without a spawned local player, nothing is spawned.
    /// </summary>
    private void AddWaypointInNetwork(Vector3 position)
    {
        // A pooled waypoint that has expired may since have become another player's.
        if (globalWaypointCreatedLocaly is { IsWaypointPlaced: true, HasAuthority: true } placed)
            placed.UpdatePositionFromOwner(position.X, position.Z);
        else if (PlayerIdentity.LocalPlayerInstance is { IsSpawned: true } player)
            globalWaypointCreatedLocaly = player.Runner.Spawn(waypointPrefab, position).Require<WayPointAgentNetworked>();
    }

    private void RemoveLocalWaypoint(ICustomMarker marker) => localWaypoint?.SetActive(false);
}
