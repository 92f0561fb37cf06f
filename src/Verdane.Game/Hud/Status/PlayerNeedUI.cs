/*
 * Binds a gauge to the controller of one need and redraws it whenever satiation changes or the
 * controller initializes. ChangeLocalPlayerRefrence does the binding, on enabling, on start and
 * when the local player changes. It drops the old handlers first, so repeated calls leave one
 * subscription. UpdateNeedUI reads the current value itself, whatever event led to it.
 */
namespace Verdane.Game.Hud;

/// <summary>The gauge of one of the local player's needs.</summary>
public sealed class PlayerNeedUI : Component
{
    [Wired] internal Gauge slider;
    [Wired] internal Image fillBarImage;
    internal Label? buffText;
    internal FontController? fontController;

    /// <summary>Marks the level below which health stops regenerating.</summary>
    internal CircleSliderValueSetter? requirement;

    internal PlayerStatType needType;

    private PlayerNeedController? needController;

    protected override void OnEnable()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange += ChangeLocalPlayerRefrence;
        ChangeLocalPlayerRefrence();
    }

    /// <summary>
    /// Binds again although OnEnable has done so, which picks up a player or controller that was
    /// not there yet.
    /// </summary>
    protected override void OnStart() => ChangeLocalPlayerRefrence();

    protected override void OnDisable()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= ChangeLocalPlayerRefrence;
        Unbind();
    }

    private void ChangeLocalPlayerRefrence()
    {
        Unbind();
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        needController = player.PlayerNeedsController.GetController(needType);
        needController?.OnSatiationChanged += OnSatiationChanged;
        needController?.OnInitialize += UpdateNeedUI;
        // The setter gets the complement of the threshold: 0.3 is passed as 0.7.
        requirement?.Setup(1 - player.PlayerNeedsHealthRegenController.GetNeedRegenThreshold(needType));
        UpdateNeedUI();
    }

    private void Unbind()
    {
        needController?.OnSatiationChanged -= OnSatiationChanged;
        needController?.OnInitialize -= UpdateNeedUI;
    }

    private void OnSatiationChanged(float difference) => UpdateNeedUI();

    private void UpdateNeedUI()
    {
        // The player may have no controller for this need, and the gauge then keeps its last look.
        if (needController is null)
            return;
        var satiation = needController.Value;
        var (color, material) = UIPredefinedDataController.Instance.GetNeedPredefinedColor(needType, satiation);
        slider.Value = satiation;
        fillBarImage.Color = color;
        fontController?.MaterialId = material;
        // Satiation is a fraction, so 0.42 reads 42%.
        buffText?.Text = $"{Scalar.Round(satiation * 100)}%";
    }
}
