/*
 * Lends pooled UI objects to things in the world and moves them each late frame. Popups come from
 * a pool per UnitInfoType and go back through the callback given to their Setup; enemy and player
 * panels stay until the matching Remove call. Each late frame places the tracked popups, then
 * projects the panels to the screen, then sorts the enemy panels by the distances just measured.
 * Subclasses can replace the projection, rotation, scale and pools through the virtual methods.
 */
namespace Verdane.Game.Hud;

/// <summary>Draws everything that hangs over a thing in the world: floating numbers, enemy panels and other players' names.</summary>
[RunOrder(RunOrderAttribute.Late)]
public class UnitInfoViewManager : SceneSingleton<UnitInfoViewManager>
{
    [Wired] internal Template enemyinfoPrefab;
    [Wired] internal Template bossInfoPrefab;
    [Wired] internal Template animalInfoPrefab;
    [Wired] internal Template zombieNestInfoPrefab;
    [Wired] internal Template playerInfoPrefab;
    [Wired] internal IMarkersPlacer markersPlacer;
    internal List<UnitInfoTypeToPool> unitInfosPrefabs = [];
    internal int enemyinfoPoolAmount = 50;
    internal int bossInfoPoolAmount = 5;
    internal int animalInfoPoolAmount = 30;
    internal int zombieNestInfoPoolAmount = 2;

    /// <summary>A panel less than this far in front of the camera is hidden.</summary>
    internal float minScalarFOV = 0.2f;

    internal float distanceForMinScale = 15;
    internal float distanceForMaxScale = 6;
    internal float minSizeScale = 0.1f;
    internal float maxSizeScale = 2;

    private readonly Dictionary<UnitInfoType, PoolWrapper> unitInfoPools = [];
    private readonly Dictionary<GameTags, PoolWrapper> enemyInfoPools = [];
    /// <summary>
    /// Only popups that follow their target are listed; the others are placed once, when taken.
    /// </summary>
    private readonly List<(SceneObject Popup, Transform Target)> usedUnitInfo = [];
    private readonly Dictionary<Transform, HudInfo> enemyInfoPanels = [];
    private readonly Dictionary<PlayerInfoAboveHeadDisplay, HudInfo> playerInfoPanels = [];
    /// <summary>
    /// Holds the same entries as enemyInfoPanels, kept roughly from farthest to nearest for
    /// drawing. Both collections must change together, or a released panel would still be moved.
    /// </summary>
    private readonly List<HudInfo> panels = [];
    private PoolWrapper playerInfoPool = null!;

    protected static Camera MainCam => CameraController.Instance.MainCamera;

    public int EnemyPanelCount => enemyInfoPanels.Count;

    /// <summary>
    /// A missing source counts as the local player, so a value that nobody is named for is shown.
    /// </summary>
    public static bool IsLocalPlayer(Transform? from) => from is null || from.Object == PlayerIdentity.LocalPlayerInstance?.Object;

    /// <summary>Whether a mark on the screen would lie over another player's name, or a nest's or a boss's.</summary>
    public bool CoversName(UiRect mark)
    {
        foreach (var info in playerInfoPanels.Values)
        {
            if (info.Panel.Require<FriendPlateFader>().IsUnder(mark))
                return true;
        }

        foreach (var info in panels)
        {
            if (info.Panel.Require<EnemyHealthUI>().IsTitleUnder(mark))
                return true;
        }

        return false;
    }

    /// <summary>Shows a value that only whoever caused it should see.</summary>
    public void ShowInfo(UnitInfoType type, Transform target, Transform? from, string value, bool trackTarget)
    {
        if (IsLocalPlayer(from))
            ShowIUnitInfo(type, target, value, trackTarget);
    }

    public void ShowInfo(UnitInfoType type, Transform target, string value, bool trackTarget) =>
        ShowIUnitInfo(type, target, value, trackTarget);

    /// <summary>
    /// Goes straight to TakePopup, so the display settings checked by ShowIUnitInfo do not apply
    /// here. The type's template must carry a UIValuePopupUnitInfo.
    /// </summary>
    public void ShowPopupUnitInfo(UnitInfoType type, Transform target, string text, Color color)
    {
        if (TakePopup(type, target, trackTarget: true) is { } popup)
            popup.Require<UIValuePopupUnitInfo>().Setup(text, color, () => RemoveCallback(type, popup));
    }

    /// <summary>
    /// An enemy must be removed before it is shown again, because the dictionary's Add throws on a
    /// key it already holds.
    /// </summary>
    public void ShowEnemyInfo(Transform enemy, IHealthStats healthStats, GameTags tag, bool showHealthBarOnFull, string titleLocKey)
    {
        var info = AddPanelToDictionary(enemyInfoPanels, enemy, GetEnemyInfoObject(tag), enemy);
        info.Panel.Require<EnemyHealthUIController>().SetToEnemy(enemy, healthStats, showHealthBarOnFull, titleLocKey);
        panels.Add(info);
    }

    public void RemoveEnemyInfo(Transform enemy, GameTags tag)
    {
        // An enemy without a panel is ignored, so calling this twice is harmless.
        if (!enemyInfoPanels.Remove(enemy, out var info))
            return;
        panels.Remove(info);
        info.Release();
    }

    public void UpdateEnemyInfo(Transform enemy, bool isQuest) =>
        enemyInfoPanels.GetValueOrDefault(enemy)?.Panel.Require<EnemyHealthUIController>().SetQuestEnemyBadge(isQuest);

    public void ShowPlayerInfo(PlayerInfoAboveHeadDisplay playerInfoDisplay, PlayerId playerRef)
    {
        var info = AddPanelToDictionary(playerInfoPanels, playerInfoDisplay, playerInfoPool, playerInfoDisplay.Transform);
        info.Panel.Require<PlayerInfoAboveHeadUI>().SetToPlayer(playerRef);
    }

    public void RemovePlayerInfo(PlayerInfoAboveHeadDisplay playerInfoDisplay)
    {
        if (playerInfoPanels.Remove(playerInfoDisplay, out var info))
            info.Release();
    }

    /// <summary>
    /// Works on squared distances, which spares a square root. With the default fields, anything
    /// within 6 units gets the full scale of 2. At 10 units the share is (100 - 36) / 225 = 0.28,
    /// which gives about 1.46. The smallest scale, 0.1, is reached at a squared distance of 36 +
    /// 225 = 261, a little over 16 units.
    /// </summary>
    internal float ScaleAt(float squaredDistance)
    {
        var share = (squaredDistance - distanceForMaxScale * distanceForMaxScale) / (distanceForMinScale * distanceForMinScale);
        return Scalar.Mix(maxSizeScale, minSizeScale, Scalar.Clamp01(share));
    }

    /// <summary>
    /// Depth is dropped so that the panels share one plane; their overlap is settled by sibling
    /// order instead.
    /// </summary>
    protected virtual Vector3 ConvertWorldPositionToUiPosition(Vector3 worldPos) => MainCam.ToScreen(worldPos) with { Z = 0 };

    /// <summary>Where the name of another player hangs.</summary>
    protected virtual Vector3 PlaceName(Vector3 worldPos) => ConvertWorldPositionToUiPosition(worldPos);

    protected virtual Quaternion GetRotationOfUi(Vector3 worldPos) => Quaternion.Identity;

    protected virtual float GetScaleOfUI(Vector3 worldPos) => ScaleAt(Vector3.DistanceSquared(worldPos, MainCam.Transform.Position));

    protected virtual void InitPools()
    {
        enemyInfoPools[GameTags.Zombie] = Pool(enemyinfoPrefab, enemyinfoPoolAmount);
        enemyInfoPools[GameTags.ZombieBoss] = Pool(bossInfoPrefab, bossInfoPoolAmount);
        enemyInfoPools[GameTags.Animal] = Pool(animalInfoPrefab, animalInfoPoolAmount);
        enemyInfoPools[GameTags.ZombieNest] = Pool(zombieNestInfoPrefab, zombieNestInfoPoolAmount);
        // One fewer than the session holds, as the plates are for the other players.
        playerInfoPool = Pool(playerInfoPrefab, RoomSettingsController.Instance.MaxPlayerInSesssion - 1);
        foreach (var popup in unitInfosPrefabs)
            unitInfoPools.Add(popup.Type, Pool(popup.Template, popup.Amount));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        InitPools();
    }

    protected override void OnLateFrame()
    {
        foreach (var (popup, target) in usedUnitInfo)
        {
            // A target can be destroyed while its popup is still running; the popup then stays
            // where it was last placed until it reports done.
            if (target.Exists())
                markersPlacer.PlaceOnMap(target, popup.Transform, null);
        }

        foreach (var info in panels)
            SetToScreen(info, isName: false);
        foreach (var info in playerInfoPanels.Values)
            SetToScreen(info, isName: true);
        // Comes after the panels are placed, because SetToScreen refreshes the distances that the
        // sort compares.
        SortPanels();
    }

    private static HudInfo AddPanelToDictionary<TKey>(Dictionary<TKey, HudInfo> shown, TKey key, PoolWrapper pool, Transform anchor)
        where TKey : notnull
    {
        var info = new HudInfo(pool, anchor);
        shown.Add(key, info);
        return info;
    }

    private PoolWrapper Pool(Template template, int size) => new(template, size, size, Object);

    private PoolWrapper GetEnemyInfoObject(GameTags tag)
    {
        if (enemyInfoPools.TryGetValue(tag, out var pool))
            return pool;
        // An unknown tag is logged and given the ordinary zombie panel, so callers still get a
        // usable pool.
        Log.Error($"There is no enemy info for tag {tag}", this);
        return enemyInfoPools[GameTags.Zombie];
    }

    private void ShowIUnitInfo(UnitInfoType type, Transform target, string value, bool trackTarget)
    {
        // The setting is checked first, so a switched-off number never takes a popup from its
        // pool. The callback captures type and popup, which lets the popup find its way back to
        // the right pool.
        if (type.CanInfoBeShown() && TakePopup(type, target, trackTarget) is { } popup)
            popup.Require<IUnitInfo>().Setup(target, value, () => RemoveCallback(type, popup));
    }

    private SceneObject? TakePopup(UnitInfoType type, Transform target, bool trackTarget)
    {
        // A type with no configured pool shows nothing, and callers must expect the null.
        if (!unitInfoPools.TryGetValue(type, out var pool))
            return null;
        var popup = pool.GetFromPool();
        markersPlacer.PlaceOnMap(target, popup.Transform, null);
        // Recorded before the caller runs Setup, since a marker may finish inside Setup and
        // RemoveCallback must already find it here.
        if (trackTarget)
            usedUnitInfo.Add((popup, target));
        return popup;
    }

    private void RemoveCallback(UnitInfoType type, SceneObject popup)
    {
        unitInfoPools[type].ReturnToPool(popup);
        usedUnitInfo.RemoveAll(used => used.Popup == popup);
    }

    private void SetToScreen(HudInfo info, bool isName)
    {
        // The dot product below is the depth along the camera's view, negative for anything behind
        // it. With the default limit of 0.2, a target 0.1 ahead is hidden. With no local player at
        // all, only this depth decides.
        var worldPos = info.Anchor.Position;

        // The camera closes in on the dead, and the panels would swell over the ways back to life.
        var isShown = PlayerIdentity.LocalPlayerInstance is not { IsAlive: false }
            && Vector3.Dot(worldPos - MainCam.Transform.Position, MainCam.Transform.Forward) >= minScalarFOV;
        // Hidden by alpha and not by deactivation: disabling an enemy panel would make its
        // controller drop the health events, and the bar would stop following the enemy.
        info.CanvasGroup.Alpha = isShown ? 1 : 0;
        // A hidden panel keeps its last pose and distance, so it also keeps its place in the sort.
        if (!isShown)
            return;
        info.Panel.Transform.Pose = new Pose(
            isName ? PlaceName(worldPos) : ConvertWorldPositionToUiPosition(worldPos), GetRotationOfUi(worldPos));
        info.Panel.Transform.LocalScale = new Vector3(GetScaleOfUI(worldPos));
        info.DistanceToCam = Vector3.DistanceSquared(worldPos, MainCam.Transform.Position);
    }

    /// <summary>Nearer panels are drawn over the others. The order seldom changes, so one pass a frame keeps it.</summary>
    private void SortPanels()
    {
        // A single bubble pass that moves farther panels towards the front of the list. Squared
        // distances 1, 4, 9 become 4, 9, 1 in this frame and 9, 4, 1 in the next: the nearest
        // panel reaches the end at once, while a farther one moves up one place per frame.
        for (var i = 1; i < panels.Count; i++)
        {
            if (panels[i].DistanceToCam > panels[i - 1].DistanceToCam)
                (panels[i - 1], panels[i]) = (panels[i], panels[i - 1]);
        }

        for (var i = 0; i < panels.Count; i++)
        {
            // Written only when it differs, so a settled order causes no hierarchy changes.
            if (panels[i].Panel.SiblingIndex != i)
                panels[i].Panel.SiblingIndex = i;
        }
    }

    public sealed record UnitInfoTypeToPool(UnitInfoType Type, Template Template, int Amount);

    /// <summary>A panel taken from a pool, and what it hangs over.</summary>
    private sealed class HudInfo
    {
        private readonly PoolWrapper pool;

        /// <summary>
        /// Creating an entry takes a panel out of the pool, so each one must be released once when
        /// it is no longer shown. The panel must carry a UiGroup, which SetToScreen uses to hide
        /// it.
        /// </summary>
        public HudInfo(PoolWrapper pool, Transform anchor)
        {
            this.pool = pool;
            Anchor = anchor;
            Panel = pool.GetFromPool();
            CanvasGroup = Panel.Require<UiGroup>();
        }

        public Transform Anchor { get; }
        public SceneObject Panel { get; }
        public UiGroup CanvasGroup { get; }

        /// <summary>Squared.</summary>
        public float DistanceToCam { get; set; }

        public void Release() => pool.ReturnToPool(Panel);
    }
}
