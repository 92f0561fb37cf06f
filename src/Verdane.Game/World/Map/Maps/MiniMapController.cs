/*
 * Each frame the image is shifted to put the player's place in the centre, and the camera's yaw is
 * compared with the angle applied last. After a turn all icons and arrows are updated at once;
 * otherwise one slice of the icons is placed and the arrows wait for their timer. AddIndicator and
 * RemoveIndicator keep the list of arrows in step with the targets. While PlayerTarget doesn't
 * exist, none of this runs.
 */
namespace Verdane.Game.World;

/// <summary>The HUD's map. It keeps the player in the centre, may turn with the camera and points at far targets from its edge.</summary>
public sealed class MiniMapController : MapControllerBase
{
    private const float SmallestTurn = 1;

    /// <summary>What turns with the camera; by default the image's parent.</summary>
    internal UiRect? mapOnUi;

    [Wired] internal MinimapBorderArrowsContainer borderArrowsContainer;
    internal float mapUpdateTime = 0.2f;
    internal float percentObjectToUpdate = 0.1f;
    internal float distanceToEdge = 10;

    private readonly List<TargetToBorderArrow> objWithBorderArrow = [];
    private int indexOfUpdatedPartOnMap;
    private float nextArrowsTime;
    private float mapRotation;
    private bool rotateMap = true;

    public Transform? PlayerTarget { get; set; }

    public override void AddIndicator(Transform obj)
    {
        if (obj.Object.CompareTag(GameTags.Player))
            return;

        var marker = AddIcon(obj, obj.Object.Tag);
        marker?.Setup(obj);
        // A null marker fails this test too, so it gets no arrow.
        if (marker is not IMiniMapBorderArrow pointedAt)
            return;

        var arrow = borderArrowsContainer.GetFromPool();
        objWithBorderArrow.Add(new TargetToBorderArrow(obj, arrow));
        pointedAt.SetArrow(arrow);
    }

    public override void RemoveIndicator(Transform obj)
    {
        var index = objWithBorderArrow.FindIndex(entry => entry.Target == obj);
        if (index >= 0)
        {
            // The arrow goes back before its entry is dropped, since the entry holds the link from
            // target to arrow.
            borderArrowsContainer.ReturnToPool(objWithBorderArrow[index].Arrow);
            objWithBorderArrow.RemoveAt(index);
        }

        base.RemoveIndicator(obj);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        MapIndicationManager.Instance.SetupController(this, MapAgent.ShowOn.MiniMap);
        UserGameSettings.OnUserSettingsSave += SetEnableMapRotate;
        SetMapData();
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetEnableMapRotate();
        mapOnUi ??= markersPlacer.RectTransform.Parent;
    }

    protected override void OnFrame()
    {
        if (!PlayerTarget.Exists())
            return;

        // A player at (30, -10) from the image's centre moves the image to (-30, 10).
        markersPlacer.RectTransform.Offset = -markersPlacer.WorldPositionToMap(PlayerTarget);
        var hasTurned = UpdateRotation();
        if (hasTurned)
            UpdateAllOnMap();
        else
            UpdatePartsOnMap();

        if (hasTurned || Time.Now >= nextArrowsTime)
            UpdateBorderArrows(PlayerTarget.Position);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The event is static and would otherwise keep calling a destroyed map.
        UserGameSettings.OnUserSettingsSave -= SetEnableMapRotate;
    }

    protected override void SetupAllMarkerAgain()
    {
        PlayerTarget = PlayerIdentity.LocalPlayerInstance?.movementTransformRoot;
        base.SetupAllMarkerAgain();
    }

    private void SetEnableMapRotate() =>
        rotateMap = UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.EnableMinMapRotation);

    private bool UpdateRotation()
    {
        var angle = rotateMap ? CameraController.Instance.Forward.Yaw : 0;
        // The comparison is with the last applied angle, so slow turns add up: at 0.6 degrees a
        // frame from 0, the first frame is skipped and the second applies 1.2.
        if (MathF.Abs(angle - mapRotation) <= SmallestTurn)
            return false;

        mapRotation = angle;
        mapOnUi?.Transform.LocalEuler = new Vector3(0, 0, angle);
        return true;
    }

    /// <summary>Places the next slice of the icons.</summary>
    private void UpdatePartsOnMap()
    {
        // Icons may have been removed since the last frame, so the index can lie beyond the end as
        // well as on it.
        if (indexOfUpdatedPartOnMap >= IconCount)
            indexOfUpdatedPartOnMap = 0;

        // At 0.1, 35 icons go 3 a frame and take 12 frames, the last slice being cut to 2. With 5
        // icons the share rounds down to 0 and is raised to 1, or the index would never advance.
        var end = Math.Min(IconCount, indexOfUpdatedPartOnMap + Math.Max(1, (int)(percentObjectToUpdate * IconCount)));
        while (indexOfUpdatedPartOnMap < end)
            UpdatePartOnMap(indexOfUpdatedPartOnMap++);

        SpreadIcons();
    }

    private void UpdateBorderArrows(Vector3 player)
    {
        // A turn restarts the wait as well.
        nextArrowsTime = Time.Now + mapUpdateTime;
        foreach (var (target, arrow) in objWithBorderArrow)
        {
            var toTarget = target.Position - player;
            // Squared lengths spare a root: at 10, the arrow shows once the square exceeds 100.
            // Height counts towards the distance.
            arrow.Object.SetActive(toTarget.LengthSquared() > distanceToEdge * distanceToEdge);
            // Taking the target's yaw from the map's leaves the angle relative to the view: with
            // both at 90 the arrow is at 0.
            arrow.Transform.LocalEuler = new Vector3(0, 0, mapRotation - toTarget.Yaw);
        }
    }

    private readonly record struct TargetToBorderArrow(Transform Target, MapBorderArrow Arrow);
}
