/*
 * Adds up basic currency gains reported by the current save and shows them as a running count.
 * RefreshGainedCurrency raises the target tempTotalGold and starts a CountUp routine, which steps
 * goldCounter towards it. OnFrame runs the fade timer, which each gain refills, and on expiry
 * writes the final sum and resets both numbers. The routines share these two fields, so they are
 * stopped whenever the fields are cleared.
 */
namespace Verdane.Game.Hud;

/// <summary>Counts up the gold earned in the last few seconds, then fades.</summary>
public sealed class EarnedGoldInfoController : Component, IMotionDriver
{
    public static readonly TriggerParameter AddGoldCoin = new("AddGoldCoin");
    public static readonly TriggerParameter FadeOut = new("FadeOut");

    [Wired] internal Label gainedCurrencyText;
    [Wired] internal MotionPlayer animator;
    internal float defaultTimeToFade = 3;
    /// <summary>
    /// In seconds. One routine needs about 5 seconds for 100 coins, longer than the 3 the counter
    /// stays by default.
    /// </summary>
    internal float counterIncreaseTimeStep = 0.05f;

    private CharacterSubscription? earnings;
    private float actualTimeToFade;
    private bool isCounterBeingDisplayed;
    private int tempTotalGold;
    private int goldCounter;

    public IEnumerable<MotionParameter> DrivenParameters => [AddGoldCoin, FadeOut];

    public void RefreshGainedCurrency(int gainedCurrencyAmount)
    {
        // Spending arrives here as a negative difference and is ignored, as are gains while the
        // object is inactive.
        if (gainedCurrencyAmount <= 0 || !Object.IsActiveInHierarchy)
            return;
        PlayAnimation(AddGoldCoin);
        actualTimeToFade = defaultTimeToFade;
        tempTotalGold += gainedCurrencyAmount;
        isCounterBeingDisplayed = true;
        StartRoutine(CountUp());
    }

    public void PlayAnimation(TriggerParameter trigger) => animator.Fire(trigger);

    public void ResetTempData()
    {
        StopRoutines();
        tempTotalGold = 0;
        goldCounter = 0;
    }

    protected override void OnCreate()
    {
        earnings = new CharacterSubscription(
            save => save.OnCurrencyBasicChangedDifference += RefreshGainedCurrency,
            save => save.OnCurrencyBasicChangedDifference -= RefreshGainedCurrency);
    }

    protected override void OnDisable()
    {
        // A counter cut off by hiding starts from zero next time, instead of resuming an old sum.
        ResetTempData();
        isCounterBeingDisplayed = false;
    }

    protected override void OnDestroy() => earnings?.Dispose();

    protected override void OnFrame()
    {
        if (!isCounterBeingDisplayed)
            return;
        actualTimeToFade -= Time.Delta;
        if (actualTimeToFade > 0)
            return;

        // A large sum takes longer to count than the counter stays.
        gainedCurrencyText.Text = Math.Max(goldCounter, tempTotalGold).ToString();
        // Only after the text is written, since this zeroes the numbers it is made from.
        ResetTempData();
        PlayAnimation(FadeOut);
        isCounterBeingDisplayed = false;
    }

    /// <summary>Each gain starts one of these, so that a burst of gains counts faster.</summary>
    private IEnumerator<Wait> CountUp()
    {
        gainedCurrencyText.Text = goldCounter.ToString();
        while (goldCounter < tempTotalGold)
        {
            yield return Wait.Seconds(counterIncreaseTimeStep);
            // Checked again after the wait, because another routine may have reached the total
            // meanwhile.
            if (goldCounter < tempTotalGold)
                gainedCurrencyText.Text = (++goldCounter).ToString();
        }
    }
}
