/*
 * Runs a cycle of countdown, offer and answer. StartBonusCooldownTimer starts each countdown and
 * OnFrame checks it; when it is over, OnTimerEnded draws a bonus by weight, keeps it in lastBonus
 * and opens the window. The window's events lead to BuyBonus, ActivateBonus or OnSkipBonus, and
 * the last two close the offer and start the next countdown. Buying only takes the gems and tells
 * the window, while the bonus itself is added in ActivateBonus.
 */
namespace Verdane.Game.Player;

/// <summary>Once the tutorial is over, offers a random timed bonus at intervals.</summary>
public sealed class LastPlayerBonusManager : Component
{
    private const TutorialProgressionState RequiredTutorialProgress = TutorialProgressionState.EverythingCompleted;

    [Wired] internal PlayerBonusesDataList playerBonusesDataList;

    private BonusWindowController bonusWindowController = null!;
    private WeightedRandom bonusWeightedRandom = null!;
    private PlayerCharacterSave? awaitedSave;
    private PlayerBonus? lastBonus;
    private PlayerBonus? lastActivatedBonus;
    private double timerBeginTime;
    private bool timerIsOn;
    private int bonusInverval;

    public static event Action? OnNotEnoughGemsToActivateBonus;

    public void StartBonusCooldownTimer()
    {
        timerBeginTime = Time.RealNow;
        timerIsOn = true;
    }

    protected override void OnCreate()
    {
        bonusInverval = playerBonusesDataList.FirstBonusTime;
        // The weights are passed in list order, so the index drawn here is also the one that
        // GetBonusAtIndex looks up.
        bonusWeightedRandom = new WeightedRandom(playerBonusesDataList.GetBonusesWeightsList());
        bonusWindowController = Require<BonusWindowController>();
        bonusWindowController.OnBonusActivatedEvent += ActivateBonus;
        bonusWindowController.OnSkipBonusButtonPressed += OnSkipBonus;
        bonusWindowController.OnBuyBonusButtonPressedEvent += BuyBonus;
        LocalizationController.Instance.onLanguageChange += DescribeAgain;
    }

    protected override void OnStart()
    {
        awaitedSave = PlayerSaveController.CurrentPlayerSave;
        awaitedSave.OnTutorialProgressed += StartAfterTutorial;
        // The tutorial may already be complete, with no further event to wait for, so the present
        // progress is checked directly as well.
        StartAfterTutorial(awaitedSave.TutorialProgress);
    }

    protected override void OnFrame()
    {
        if (timerIsOn && Time.RealNow - timerBeginTime >= bonusInverval)
            OnTimerEnded();
        // Once the bonus has run out, BonusDurationLeft gives 0, and that goes on being shown
        // until the next offer is closed.
        if (lastActivatedBonus is not null)
            bonusWindowController.DisplayLastBonusDurationText(PlayerBonusesController.Instance.BonusDurationLeft(lastActivatedBonus));
    }

    protected override void OnDestroy()
    {
        // The save and the localization controller hold these handlers, and would go on calling a
        // destroyed component if they stayed subscribed.
        awaitedSave?.OnTutorialProgressed -= StartAfterTutorial;
        LocalizationController.Instance.onLanguageChange -= DescribeAgain;
    }

    private void StartAfterTutorial(TutorialProgressionState progress)
    {
        if (progress != RequiredTutorialProgress)
            return;
        // Unsubscribing keeps a repeated report of the completed tutorial from starting the
        // countdown afresh.
        awaitedSave?.OnTutorialProgressed -= StartAfterTutorial;
        StartBonusCooldownTimer();
    }

    private string DescriptionOf(PlayerBonus bonus) => playerBonusesDataList.GetBonusDescription(bonus.Type) ?? "";

    private void DescribeAgain()
    {
        if (lastBonus is not null)
            bonusWindowController.Describe(lastBonus, DescriptionOf(lastBonus));
    }

    private void OnTimerEnded()
    {
        // Only the first wait uses FirstBonusTime. With the asset's defaults that is 90 seconds,
        // and 300 from then on.
        bonusInverval = playerBonusesDataList.IntervalBetweenBonuses;
        // The countdown stays off while an offer is open, so that no second draw replaces
        // lastBonus before the player has answered.
        timerIsOn = false;
        lastBonus = playerBonusesDataList.GetBonusAtIndex(bonusWeightedRandom.GetRandom());
        if (lastBonus is null)
        {
            Log.Error("NextPlayerBonusCaller::OnTimerEnded: randomBonus == null", this);
            StartBonusCooldownTimer();
        }
        else if (lastBonus.CanBeTaken)
        {
            bonusWindowController.SetupBonusWindow(lastBonus, DescriptionOf(lastBonus));
        }
        else
        {
            // A player who is too new for offers may not be so by the next one.
            StartBonusCooldownTimer();
        }
    }

    private void BuyBonus()
    {
        if (OfferFor(nameof(BuyBonus)) is not { } offer)
            return;

        var save = PlayerSaveController.CurrentPlayerSave;
        if (save.TryPayCurrencyPremium(offer.PremiumCurrencyPrice))
        {
            save.ReportSpentCurrency(SpendingType.bonus, offer.PremiumCurrencyPrice);
            bonusWindowController.OnBonusActivatedByPurchase();
        }
        else
        {
            OnNotEnoughGemsToActivateBonus?.Invoke();
            IapLinkWindowController.Instance.ShowNotEnoughCurrencyWithButtonToShop();
        }
    }

    private void ActivateBonus()
    {
        if (OfferFor(nameof(ActivateBonus)) is not { } offer)
            return;
        DailyQuestsController.Current?.QuestProgressUpdate(DailyQuestType.UseBonus, 1);
        bonusWindowController.ChangeBonusIcon(offer);
        PlayerBonusesController.Instance.AddBonus(offer);
        CloseOffer(activated: offer);
    }

    private void OnSkipBonus()
    {
        if (OfferFor(nameof(OnSkipBonus)) is not null)
            CloseOffer(activated: null);
    }

    private void CloseOffer(PlayerBonus? activated)
    {
        // A skipped offer passes null, which also stops OnFrame from updating the time left of the
        // bonus taken before.
        lastActivatedBonus = activated;
        lastBonus = null;
        StartBonusCooldownTimer();
    }

    private PlayerBonus? OfferFor(string operation)
    {
        if (lastBonus is null)
            Log.Error($"PlayerBonusManager::{operation}: lastBonus == null", this);
        return lastBonus;
    }
}
