/*
 * PlayerDeathController's static events drive this panel: a death fills in the text and shows it,
 * each timer change rewrites the number, and the end of the countdown or the respawn hides it.
 * Showing and hiding change only the group's alpha, so the component keeps listening in between.
 */
namespace Verdane.Game.Hud;

/// <summary>Names the cause of the local player's death and counts down to the respawn.</summary>
public sealed class RespawnUIController : Component
{
    private const string KilledByLocKey = "Respawn_KilledBy";

    [Wired] internal Label respawnTimer;
    [Wired] internal IGUIPositionController positioner;
    [Wired] internal UiGroup respawnCanvasGroup;
    [Wired] internal Label killedByTextGUI;

    /// <summary>From the camera, in its space.</summary>
    internal Vector3 offset;

    /// <summary>The first that matches names the cause.</summary>
    internal List<IDeathSourceInfo> deathSourceInfos = [];

    public void Show(DamageInfo damage)
    {
        var text = LocalizationController.Text(KilledByLocKey);
        // List order decides when several sources match. Without a match, the bare KilledByLocKey
        // text is shown.
        var source = deathSourceInfos.Find(info => info.GetIsItThisSource(damage));
        killedByTextGUI.Text = source is null ? text : $"{text} {source.GetInfo(damage)}";
        // Drops the number left from an earlier countdown until the next timer change.
        respawnTimer.Text = "";
        respawnCanvasGroup.Alpha = 1;
        SetRespawnUIPosition();
    }

    public void Hide() => respawnCanvasGroup.Alpha = 0;

    public void UpdateTimer(int time) => respawnTimer.Text = time.ToString();

    /// <summary>
    /// The camera's pose carries the offset into world space. Show calls this once, so the panel
    /// doesn't follow later camera moves by itself.
    /// </summary>
    public void SetRespawnUIPosition() => positioner.Place(CameraController.Instance.MainCamera.Transform.Pose * offset, null);

    protected override void OnStart()
    {
        PlayerDeathController.OnPlayerDeath += Show;
        PlayerDeathController.OnRespawnTimerChange += UpdateTimer;
        PlayerDeathController.OnRespawnTimeEnd += Hide;
        PlayerDeathController.OnPlayerRespawn += Hide;
    }

    /// <summary>
    /// Static events outlive the scene object and would go on calling it if it stayed subscribed.
    /// </summary>
    protected override void OnDestroy()
    {
        PlayerDeathController.OnPlayerDeath -= Show;
        PlayerDeathController.OnRespawnTimerChange -= UpdateTimer;
        PlayerDeathController.OnRespawnTimeEnd -= Hide;
        PlayerDeathController.OnPlayerRespawn -= Hide;
    }
}
