namespace Verdane.Game.Social;

/// <summary>The window for a player who is short of money. It can offer to make up missing basic currency with premium.</summary>
public class IapLinkWindowController : Component
{
    [Wired] internal SceneObject openStoreButton;
    [Wired] internal SceneObject buyCurrencyButton;
    [Wired] internal SceneObject buyCurrencyBasicWindow;
    [Wired] internal LocalizedLabelFormatted buyCurrencyConfirmationText;

    /// <summary>Where each currency comes from.</summary>
    [Wired] internal SceneObject adviceOnBasic;
    [Wired] internal SceneObject adviceOnPremium;

    private TaskCompletionSource<bool>? openOffer;
    private int currencyPremiumToPay;
    private int currencyBasicToPay;

    /// <summary>The window of the current scene.</summary>
    public static IapLinkWindowController Instance { get; private set; } = null!;

    /// <summary>This build has no store.</summary>
    public virtual bool IsIAPAvailable => false;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    public void ShowNotEnoughCurrencyWithButtonToShop(CurrencyType missing = CurrencyType.Premium) => Show(missing, isOffer: false);

    public void ShowNotEnoughCurrencyWithButtonToBuy() => Show(CurrencyType.Basic, isOffer: true);

    /// <summary>True when the whole price has been paid through the window. A second offer is refused while one is open.</summary>
    public async Task<bool> PayWithCurrencyBasicAndPremium(int currencyToPay)
    {
        if (openOffer is not null)
            return false;

        var settings = ProjectPredefinedValuesController.Instance.projectSettingsData;
        currencyBasicToPay = Character.CurrencyBasic;
        var currencyBasicToGet = currencyToPay - currencyBasicToPay;
        currencyPremiumToPay = (int)Math.Max(1, settings.premiumCurrencyPerBasic * currencyBasicToGet);
        if (Character.CurrencyPremium < currencyPremiumToPay || currencyToPay > settings.goldCap)
        {
            ShowNotEnoughCurrencyWithButtonToShop(CurrencyType.Basic);
            return false;
        }

        openOffer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        buyCurrencyConfirmationText.SetInTextValues(currencyBasicToGet, currencyPremiumToPay);
        ShowNotEnoughCurrencyWithButtonToBuy();
        return await openOffer.Task;
    }

    public void OnBuyCurrencyBasicButton()
    {
        if (openOffer is null || !Character.TryPayCurrencyPremium(currencyPremiumToPay))
            return;
        Character.ReportSpentCurrency(SpendingType.basicCurrency, currencyPremiumToPay);
        Character.DeductCurrency(currencyBasicToPay, CurrencyType.Basic);
        Decide(true);
    }

    public void OnCloseWindowButton() => Decide(false);

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this)
            Instance = null!;
    }

    private void Show(CurrencyType missing, bool isOffer)
    {
        adviceOnBasic.SetActive(missing == CurrencyType.Basic);
        adviceOnPremium.SetActive(missing == CurrencyType.Premium);
        openStoreButton.SetActive(IsIAPAvailable && !isOffer);
        buyCurrencyButton.SetActive(IsIAPAvailable && isOffer);

        // The terms of an exchange that cannot be accepted would only puzzle.
        buyCurrencyConfirmationText.Object.SetActive(IsIAPAvailable && isOffer);
        buyCurrencyBasicWindow.SetActive(true);
    }

    private void Decide(bool isPaid)
    {
        buyCurrencyBasicWindow.SetActive(false);
        openOffer?.SetResult(isPaid);
        openOffer = null;
    }
}
