/*
 * Runs the window of a timed bonus. SetupBonusWindow fills it in and marks the offer as pending in
 * isBonusReady; the offer then ends by an advert, a purchase or a skip. The first two meet in
 * ActivateBonus, the last goes through SkipBonusButtonPressed. The buy button merely raises an
 * event, and whoever handles the payment comes back through OnBonusActivatedByPurchase. The
 * countdown keeps no time of its own: the seconds left are handed to DisplayLastBonusDurationText.
 */
using System.Globalization;
using PaymentMethod = Verdane.Game.Social.AnalyticsController.PaymentMethod;

namespace Verdane.Game.Hud;

/// <summary>Presents the offer of a timed bonus, and the countdown of the one that was taken.</summary>
public sealed class BonusWindowController : Component
{
    [Wired] internal MessageBoxPanel messageBoxPanel;
    [Wired] internal SceneObject openedBonusWindow;
    [Wired] internal SceneObject openBonusWindowIcon;
    [Wired] internal SceneObject watchAdButtonObject;
    [Wired] internal SceneObject buyForGemsObject;
    [Wired] internal Image timerIcon;
    [Wired] internal Label timerMultiplierDigit;
    [Wired] internal Label lastBonusDurationLeftText;
    [Wired] internal SceneObject lastBonusDurationPanel;
    [Wired] internal Image bonusIconInPanel;
    [Wired] internal Label bonusMultiplierDigit;
    [Wired] internal LocalizedLabelFormatted bonusDescriptionText;
    [Wired] internal Label bonusBuyPrice;
    internal string adDescription = "";
    internal string notEnoughGemsMessageLocKey = "Bonus_NotEnoughGems";
    internal string bonusActivatedMessageLocKey = "Bonus_BonusActivated";

    /// <summary>
    /// True from SetupBonusWindow until the offer is activated or skipped. It decides whether
    /// opening, closing and destroying the window are reported to analytics.
    /// </summary>
    private bool isBonusReady;
    /// <summary>
    /// The whole second last handed in, kept so that the label is rewritten only when the second
    /// changes.
    /// </summary>
    private int shownSeconds;

    public event Action? OnBonusActivatedEvent;
    public event Action? OnSkipBonusButtonPressed;
    public event Action? OnBuyBonusButtonPressedEvent;
    public event Action? OnSetupBonusWindow;

    private static IGuiPanelAdInvoke AdsInvoke => GUIPanelsController.Instance;

    public void SetupBonusWindow(PlayerBonus playerBonus, string description)
    {
        bonusMultiplierDigit.Text = MultiplierOf(playerBonus);
        bonusIconInPanel.Sprite = playerBonus.BonusIcon;
        Describe(playerBonus, description);
        bonusBuyPrice.Text = playerBonus.PremiumCurrencyPrice.ToString();
        // Needs both the bonus's own permission and an advert that can be shown now. It is decided
        // here and not again until the next setup.
        watchAdButtonObject.SetActive(playerBonus.EnableWatchAdToActivate && RewardedAdsController.Instance.CanAdBeDisplayed);
        openBonusWindowIcon.SetActive(true);
        buyForGemsObject.SetActive(PlayerSaveController.CanBuyByGems());
        isBonusReady = true;
        OnSetupBonusWindow?.Invoke();
        AnalyticsController.RegisterAdTracking(AdPlacement.FreeBonus, AdConversion.AdOffer);
    }

    /// <summary>Again whenever the language changes, as the values are words too.</summary>
    public void Describe(PlayerBonus playerBonus, string description) =>
        bonusDescriptionText.SetInTextValues([.. playerBonus.GetBonusParametersArray(description)]);

    public void OpenBonusWindow(bool open)
    {
        if (isBonusReady)
            AnalyticsController.BonusWindowOpened(open);
        openedBonusWindow.SetActive(open);
    }

    public void RunAdsButtonPressed()
    {
        // The callback is set before the advert is shown, so that its result reaches OnAdFinished.
        AdsInvoke.SetOnFinishedAd(OnAdFinished);
        AdsInvoke.ShowAds(AdPlacement.FreeBonus, adDescription);
    }

    public void OnAdFinished(bool watched)
    {
        // An advert that was not watched leaves the offer pending, so the player can still try
        // again, pay or skip.
        if (watched)
            ActivateBonus(PaymentMethod.Ad);
    }

    public void BuyBonusButtonPressed() => OnBuyBonusButtonPressedEvent?.Invoke();

    public void OnBonusActivatedByPurchase() => ActivateBonus(PaymentMethod.Pay);

    public void ActivateBonus(PaymentMethod paymentMethod)
    {
        AnalyticsController.BonusUsage(paymentMethod);
        openBonusWindowIcon.SetActive(false);
        CloseWindowAfterSuccessfulPurchase();
        OnBonusActivatedEvent?.Invoke();
        // Cleared after the window has closed, so that OpenBonusWindow(false) still reports the
        // closing.
        isBonusReady = false;
    }

    /// <summary>
    /// Serves the advert as well as the purchase, since ActivateBonus calls it for either.
    /// </summary>
    public void CloseWindowAfterSuccessfulPurchase()
    {
        ShowMessageBonusActivated();
        OpenBonusWindow(false);
    }

    public void SkipBonusButtonPressed()
    {
        // Cleared before the window closes, the reverse of ActivateBonus, so the closing itself is
        // not reported; the skip is reported below as a use without payment.
        isBonusReady = false;
        openBonusWindowIcon.SetActive(false);
        OpenBonusWindow(false);
        OnSkipBonusButtonPressed?.Invoke();
        AnalyticsController.BonusUsage(PaymentMethod.None);
        AnalyticsController.RegisterAdTracking(AdPlacement.FreeBonus, AdConversion.AdOfferSkip);
        lastBonusDurationPanel.SetActive(false);
    }

    /// <summary>
    /// Changes the timer and the window together, but leaves isBonusReady alone, so it makes no new
    /// offer.
    /// </summary>
    public void ChangeBonusIcon(PlayerBonus newBonusData)
    {
        bonusIconInPanel.Sprite = timerIcon.Sprite = newBonusData.BonusIcon;
        timerMultiplierDigit.Text = bonusMultiplierDigit.Text = MultiplierOf(newBonusData);
    }

    public void DisplayLastBonusDurationText(float duration)
    {
        // Rounded up, so 4.2 shows "5s" and 0.3 still shows "1s"; the panel hides once the
        // duration reaches zero.
        var seconds = Scalar.Ceiling(duration);
        if (seconds > 0 && seconds != shownSeconds)
            lastBonusDurationLeftText.Text = $"{seconds}s";
        shownSeconds = seconds;
        lastBonusDurationPanel.SetActive(seconds > 0);
    }

    public void ShowMessageBoxNotEnoughMoney() => ShowLocalizedMessage(notEnoughGemsMessageLocKey);

    public void ShowMessageBonusActivated() => ShowLocalizedMessage(bonusActivatedMessageLocKey);

    public void ShowLocalizedMessage(string messageLocKey) => messageBoxPanel.ShowErrorMessage(LocalizationController.Text(messageLocKey));

    protected override void OnCreate()
    {
        lastBonusDurationPanel.SetActive(false);
        openBonusWindowIcon.SetActive(false);
    }

    protected override void OnDestroy()
    {
        // An offer still pending at this point counts as unused, like a skip. Activating and
        // skipping have cleared the flag, so neither is reported twice.
        if (isBonusReady)
            AnalyticsController.BonusUsage(PaymentMethod.None);
    }

    private static string MultiplierOf(PlayerBonus bonus) => bonus.GetRealMultipler().ToString(LocalizationController.Numbers);
}
