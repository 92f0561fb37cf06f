/*
 * Ties each target to an icon borrowed from the pool for its tag, and has the markers placer put
 * that icon on the picture. AddIcon and RemoveIndicator keep onMap, sortingIndices and crowd in
 * step, so icons should come and go only through them. Other objects arrive through AddIndicator,
 * while players are followed through NetworkPool once the local player is known. UpdateAllOnMap
 * places every icon first and spreads the crowded ones afterwards.
 */
namespace Verdane.Game.World;

/// <summary>A picture of the map with an icon for every registered object and every player.</summary>
public abstract class MapControllerBase : Component, IIndicatorController
{
    [Wired] internal MapMarkersPlacer markersPlacer;

    /// <summary>The tags listed first are drawn on top.</summary>
    internal List<TagToIcon> tagToIcons = [];

    private readonly Dictionary<string, MapIconPool> iconsPools = [];
    private readonly List<ShownIcon> onMap = [];
    /// <summary>
    /// The drawing rank of each icon in use, by its object. SetMarkerIndex steps past siblings that
    /// have no entry here.
    /// </summary>
    private readonly Dictionary<SceneObject, int> sortingIndices = [];
    private readonly MapIconCrowd crowd = new();

    public MapMarkersPlacer MarkersPlacer => markersPlacer;

    protected static MapData Mapdata => GameManager.Instance.Mapdata;

    protected float MarkerIconRotation { get; set; }

    protected int IconCount => onMap.Count;

    /// <summary>
    /// A tag without a pool logs an error and gives no marker, so Setup is skipped.
    /// </summary>
    public virtual void AddIndicator(Transform obj) => AddIcon(obj, obj.Object.Tag)?.Setup(obj);

    public virtual void RemoveIndicator(Transform obj)
    {
        var index = IndexOf(obj);
        if (index < 0)
            return;

        var shown = onMap[index];
        // Later entries move down by one here, so an index from IndexOf must not be kept across a
        // removal.
        onMap.RemoveAt(index);
        sortingIndices.Remove(shown.Icon.Object);
        crowd.Remove(shown.Icon);
        // The icon may already have been destroyed. The records are cleared either way, but only a
        // living icon goes back to its pool.
        if (shown.Icon.Exists())
            shown.Pool.Return(shown.Icon.Object);
    }

    public virtual bool IsActive() => onMap.Count > 0;

    public void UpdateAllOnMap()
    {
        for (var index = 0; index < onMap.Count; index++)
            UpdatePartOnMap(index);

        SpreadIcons();
    }

    protected override void OnCreate()
    {
        // The place in the list becomes the pool's rank, 0 being topmost. If a tag is listed
        // twice, the later entry replaces the earlier one.
        for (var index = 0; index < tagToIcons.Count; index++)
            iconsPools[TagConverter.GetTag(tagToIcons[index].Tag)] = new MapIconPool(tagToIcons[index], index, markersPlacer.Object);

        PlayerIdentity.OnLocalPlayerInstanceChange += OnLocalPlayerLoaded;
        LocalizationController.Instance.onLanguageChange += SetupAllMarkerAgain;
    }

    protected override void OnStart()
    {
        // The full map wakes when it is first opened, long after the player has come.
        if (PlayerIdentity.LocalPlayerInstance is not null)
            OnLocalPlayerLoaded();
    }

    protected override void OnDestroy()
    {
        // This event belongs to the type and outlives the map, so a handler left on it would still
        // be called after the map is gone.
        PlayerIdentity.OnLocalPlayerInstanceChange -= OnLocalPlayerLoaded;
        LocalizationController.Instance.onLanguageChange -= SetupAllMarkerAgain;
        StopFollowingPlayers();
    }

    protected virtual void SetupAllMarkerAgain() => onMap.ForEach(shown => shown.Marker?.Setup(shown.Target));

    protected void SetMapData()
    {
        if (!markersPlacer.Exists())
        {
            Log.Error("MarkersPlacer was not set in MapController.", this);
            return;
        }

        markersPlacer.Init(
            Mapdata.mapImage, Mapdata.mapOffsetFromZero + Mapdata.mapImageOffSet, Mapdata.mapSize + Mapdata.mapImageSurfaceOffset);
    }

    protected void UpdatePartOnMap(int index) => markersPlacer.PlaceOnMap(onMap[index].Target, onMap[index].Icon, onMap[index].Marker);

    /// <summary>Moves icons that would cover each other apart. To be called whenever icons have been placed.</summary>
    protected void SpreadIcons() => crowd.Spread(markersPlacer);

    /// <summary>Adds an icon and returns its marker, which is still to be set up.</summary>
    protected ICustomMarker? AddIcon(Transform target, string tag)
    {
        if (!iconsPools.TryGetValue(tag, out var pool))
        {
            Log.Error($"No icon set to this tag: {tag}.", target.Object);
            return null;
        }

        var icon = pool.Take();
        icon.Transform.LocalEuler = new Vector3(0, 0, MarkerIconRotation);
        SetMarkerIndex(icon, pool.SortingIndex);
        var marker = icon.Get<ICustomMarker>();
        onMap.Add(new ShownIcon(target, icon.Transform, marker, pool));
        sortingIndices[icon] = pool.SortingIndex;
        // Only icons from a pool with a radius take part in the spreading.
        if (pool.Radius > 0)
            crowd.Add(new MapIconCrowd.Member(target, icon.Transform, pool));

        // Places the icon at once, so that a reused one does not linger where it last stood. No
        // marker is passed, as Setup has yet to run.
        markersPlacer.PlaceOnMap(target, icon.Transform, null);
        return marker;
    }

    private int IndexOf(Transform target)
    {
        for (var index = 0; index < onMap.Count; index++)
        {
            if (onMap[index].Target == target)
                return index;
        }

        return -1;
    }

    private void SetMarkerIndex(SceneObject icon, int sortingIndex)
    {
        // At the end of the line, it is in nobody's way while its place is sought there: right after the last one to be drawn below it.
        icon.SiblingIndex = int.MaxValue;
        var siblings = markersPlacer.Object.Children;
        var index = siblings.Length - 1;
        // Later siblings are drawn on top. With ranks 2, 1, 0 in place, a new icon of rank 1 steps
        // past the 0 and stops after the 1, giving 2, 1, new, 0. If none ranks as high, it goes to
        // the very bottom.
        while (index > 0 && !(sortingIndices.TryGetValue(siblings[index - 1], out var other) && other >= sortingIndex))
            index--;

        icon.SiblingIndex = index;
    }

    private void OnLocalPlayerLoaded()
    {
        SetupAllMarkerAgain();
        foreach (var player in NetworkPool.Instance.PlayerControllers)
            CreatePlayerMarker(player);

        // Unsubscribing first keeps one handler of each kind, since this method can run from
        // OnStart and again whenever the local player changes.
        StopFollowingPlayers();
        NetworkPool.Instance.OnPlayerSpawned += CreatePlayerMarker;
        NetworkPool.Instance.OnPlayerDestroyed += DestroyPlayerMarker;
    }

    private void StopFollowingPlayers()
    {
        // During teardown the pool may be gone before the map, and then there is nothing to leave.
        if (!NetworkPool.HasInstance)
            return;

        NetworkPool.Instance.OnPlayerSpawned -= CreatePlayerMarker;
        NetworkPool.Instance.OnPlayerDestroyed -= DestroyPlayerMarker;
    }

    private void CreatePlayerMarker(PlayerController player)
    {
        // In a PVP room only the player's own icon is shown. The IndexOf test keeps a player who
        // is met again from getting a second icon.
        var isHidden = RoomSettingsController.Instance.IsRoomPVP && !player.HasAuthority;
        if (isHidden || IndexOf(player.movementTransformRoot) >= 0)
            return;

        var marker = AddIcon(player.movementTransformRoot, TagConverter.GetTag(GameTags.Player));
        (marker as PlayerMarker)?.SetColor(player);
        marker?.Setup(player.movementTransformRoot);
        RaiseOwnMarker();
    }

    /// <summary>A companion who stands close by must not hide which way the player faces.</summary>
    private void RaiseOwnMarker()
    {
        // A newcomer of equal rank is put above the icons already there, so the own icon is placed
        // again to come after it. Icons of tags listed earlier still stay on top.
        if (PlayerIdentity.LocalPlayerInstance is { } own && IndexOf(own.movementTransformRoot) is >= 0 and var index)
            SetMarkerIndex(onMap[index].Icon.Object, onMap[index].Pool.SortingIndex);
    }

    /// <summary>
    /// A player who was hidden has no icon, and RemoveIndicator then does nothing.
    /// </summary>
    private void DestroyPlayerMarker(PlayerController player) => RemoveIndicator(player.movementTransformRoot);

    private readonly record struct ShownIcon(Transform Target, Transform Icon, ICustomMarker? Marker, MapIconPool Pool);
}
