/*
 * Ties a notification to one stat of the local player. Setup picks the stat from the notification
 * type, subscribes to either the stamina controller or a need controller, and draws once; later
 * events redraw the gauge and its colour. OnDisable removes the subscription, so it has to run
 * between two setups, or the earlier handler would stay attached.
 */
namespace Verdane.Game.Hud;

/// <summary>A notification that follows the live value of a need.</summary>
public sealed class PlayerNeedNotification : PlayerNotification
{
    [Wired] internal Gauge slider;
    [Wired] internal Image fillImage;
    [Wired] internal FontController descriptionFontController;
    internal CircleSliderValueSetter? regenRequirement;

    private PlayerNeedController? needController;
    private StaminaController? staminaController;
    private PlayerStatType playerStat;
    private int shownPercent;

    /// <summary>
    /// A type not listed here falls back to Health.
    /// </summary>
    public static PlayerStatType GetStatTypeByNotification(VRNotificationType type) => type switch
    {
        VRNotificationType.Hunger => PlayerStatType.Hunger,
        VRNotificationType.Thirst => PlayerStatType.Thirst,
        VRNotificationType.Stamina => PlayerStatType.Stamina,
        VRNotificationType.Poisoning => PlayerStatType.Poisoning,
        _ => PlayerStatType.Health,
    };

    public override void SetupNotificationData(VRNotificationData data)
    {
        base.SetupNotificationData(data);
        // Without a local player the base texts stay and nothing is followed.
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;

        playerStat = GetStatTypeByNotification(data.NotificationType);
        staminaController = playerStat == PlayerStatType.Stamina ? player.PlayerStaminaController : null;
        needController = staminaController is null ? player.PlayerNeedsController.GetController(playerStat) : null;
        staminaController?.OnStaminaUpdate += UpdateSatiationUI;
        needController?.OnSatiationChanged += UpdateSatiationUI;
        // The threshold is turned round: 0.3 is passed on as 0.7.
        regenRequirement?.Setup(1 - player.PlayerNeedsHealthRegenController.GetNeedRegenThreshold(playerStat));
        description.Object.SetActive(true);
        // No value from 0 up rounds to -1, so the call below writes the text even at 0%.
        shownPercent = -1;
        UpdateSatiationUI(0);
    }

    protected override void OnDisable()
    {
        staminaController?.OnStaminaUpdate -= UpdateSatiationUI;
        needController?.OnSatiationChanged -= UpdateSatiationUI;
    }

    private void UpdateSatiationUI(float change)
    {
        // The event's argument is ignored and the value read from whichever controller is set,
        // which is why setup can pass 0.
        var value = staminaController?.Value ?? needController?.Value ?? 0;
        slider.Value = value;
        var (color, material) = UIPredefinedDataController.Instance.GetNeedPredefinedColor(playerStat, value);
        fillImage.Color = color;
        descriptionFontController.MaterialId = material;

        // Needs drain all the time, so only a change that can be seen keeps the notification up.
        var percent = Scalar.Round(value * 100);
        // 0.504 and 0.496 both round to 50, so moving between them changes the gauge but neither
        // the text nor the timer.
        if (percent == shownPercent)
            return;
        shownPercent = percent;
        description.Text = $"{percent}%";
        if (NotificationData.PredefinedData.IsRefreshable)
            RefreshNotificationTimer();
    }
}
