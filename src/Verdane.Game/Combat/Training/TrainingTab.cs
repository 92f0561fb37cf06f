/*
 * Presents one stat and turns its button clicks into events, without writing training progress
 * itself. BuyTraining and SkipTraining check the state, await payment through checkout and then
 * raise their event; FinishTraining needs no payment. TrainingController listens, updates the save
 * and calls back into ShowState, SetTextsFromSave and the countdown setters. Level, Entry and
 * State are read from the save at each use, so they follow such changes at once.
 */
namespace Verdane.Game.Combat;

/// <summary>One stat of the training window: its level and bonus, and the buttons that buy, skip and claim its training.</summary>
public sealed class TrainingTab : Component
{
    private const string BuySkipTrainingTimerAnalyticsKey = "BuySkipTrainingTimer";

    internal TrainingCategory category;
    [Wired] internal TrainingTabData trainingTabData;

    /// <summary>A second value to show, such as a flat amount beside a percentage.</summary>
    internal TrainingTabData? assistantTrainingTabData;
    [Wired] internal Gauge timeLeftSlider;
    [Wired] internal SceneObject skipWithGemsButton;
    [Wired] internal SceneObject buyWithGoldButton;
    [Wired] internal SceneObject claimButton;
    internal bool isPercentValue = true;
    [Wired] internal Label levelText;
    [Wired] internal Label mainValueText;
    internal Label? assistantValueText;
    [Wired] internal Label costGoldText;
    [Wired] internal Label costSkipGemsText;
    [Wired] internal Label timeLeftText;
    internal TrainingNotificationsManager? notificationManager;

    private readonly Checkout checkout = new();

    public event Action<TrainingTab>? OnTrainingBought;

    public event Action<TrainingTab>? OnTrainingSkipped;

    public event Action<TrainingTab>? OnTrainingClaimed;

    public long TrainingTime => Entry.TrainingTime;

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    private int Level => Save.TrainingLevels[(int)category];

    /// <summary>
    /// The entry at a level holds the price and duration of training on from it. Levels past the
    /// end use the last entry: with 10 entries, level 12 reads entry 9. An empty table would throw.
    /// </summary>
    private TrainingProgressTab Entry => trainingTabData.TrainingProgressTabs[Math.Min(Level, trainingTabData.Length - 1)];

    /// <summary>
    /// The save names a single category in training, so the tabs of other stats count as inactive.
    /// </summary>
    private TrainingState State =>
        Save.CategoryInTraining == category ? TrainingController.StateOf(trainingTabData) : TrainingState.inactive;

    /// <summary>
    /// The last entry has no level after it: with 10 entries, level 9 is the top.
    /// </summary>
    public bool IsMaxLevel() => Level + 1 >= trainingTabData.Length;

    public async void BuyTraining()
    {
        // CanBuy is tested before paying and also handed to Pay as a condition, because the save
        // can change while the payment is awaited.
        if (!CanBuy() || !await checkout.Pay(SpendingType.training, CurrencyType.Basic, Entry.CostGold, CanBuy))
            return;

        DailyQuestsController.Current?.QuestProgressUpdate(DailyQuestType.TrainStat, 1);
        OnTrainingBought?.Invoke(this);
    }

    public async void SkipTraining()
    {
        // Only a running training can be skipped; the click is ignored before any gems are asked
        // for otherwise.
        if (State != TrainingState.active || !await checkout.Pay(SpendingType.skipTraining, CurrencyType.Premium, Entry.CostSkipGems))
            return;

        notificationManager?.StopRoutines();
        notificationManager?.Notify(category);
        OnTrainingSkipped?.Invoke(this);
        AnalyticsController.OnCurrencyPremiumBuy($"{BuySkipTrainingTimerAnalyticsKey}_{category}");
    }

    public void FinishTraining()
    {
        // The controller's handler clears the start time during this call, so a second click finds
        // the state inactive and claims nothing.
        if (State == TrainingState.readyToClaim && !IsMaxLevel())
            OnTrainingClaimed?.Invoke(this);
    }

    public void ShowState(TrainingState state)
    {
        // Inactive shows the buy button, active the skip button and slider, and readyToClaim the
        // claim button. The controller may hide the buy button afterwards.
        SetBuyWithGoldButtonActive(state == TrainingState.inactive);
        SetSkipWithGemsButtonActive(state == TrainingState.active);
        SetTimeLeftSliderActive(state == TrainingState.active);
        SetClaimButtonActive(state == TrainingState.readyToClaim);
    }

    public void SetBuyWithGoldButtonActive(bool active) => buyWithGoldButton.SetActive(active);

    public void SetTimeLeftText(long seconds) => timeLeftText.Text = TimeConverter.SecondsToDateString(seconds);

    public void SetTimeLeftSliderVal(float share) => timeLeftSlider.Value = share;

    public void SetTextsFromSave()
    {
        SetLevelText();
        SetCostGoldText();
        SetCostSkipGemsText();
        SetMainValueText();
        SetAssistantValueText();
    }

    /// <summary>
    /// IsTraining covers every stat, so a training of one blocks buying another.
    /// </summary>
    private bool CanBuy() => !TrainingController.IsTraining && !IsMaxLevel();

    private void SetSkipWithGemsButtonActive(bool active) => skipWithGemsButton.SetActive(active);

    private void SetClaimButtonActive(bool active) => claimButton.SetActive(active);

    /// <summary>
    /// Switches the slider's parent, so whatever else sits under it appears and vanishes too.
    /// </summary>
    private void SetTimeLeftSliderActive(bool active) => timeLeftSlider.Object.Parent?.SetActive(active);

    private void SetLevelText() => levelText.Text = $"{Level}";

    private void SetCostSkipGemsText() => costSkipGemsText.Text = $"{Entry.CostSkipGems}";

    /// <summary>
    /// At the top level Entry still carries a price, which must not be offered.
    /// </summary>
    private void SetCostGoldText() => costGoldText.Text = IsMaxLevel() ? "-" : $"{Entry.CostGold}";

    private void SetMainValueText()
    {
        // Percentages are stored as fractions: 0.05 shows as +5%, while a flat 12.5 shows as
        // +12.5.
        var value = isPercentValue ? Entry.ValueIncrease * 100 : Entry.ValueIncrease;
        mainValueText.Text = string.Create(LocalizationController.Numbers, $"+{value:0.##}{(isPercentValue ? "%" : "")}");
    }

    private void SetAssistantValueText()
    {
        // The indexer gives null past the end of this second table, and the label then keeps its
        // text.
        if (assistantTrainingTabData?[Level] is { } assistant)
            assistantValueText?.Text = string.Create(LocalizationController.Numbers, $"{assistant.ValueIncrease:0.##}");
    }
}
