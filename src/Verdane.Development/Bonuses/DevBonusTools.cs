/*
 * Raises the rewards through RaisedRewards and runs a clock that ticks once a second and hands its
 * sum to SimulatedDays. GivePhatBuffs does both, while BonusGiver sets the rewards, the displays
 * and the pace of the clock but does not start it. OnCreate has to run before GivePhatBuffs, since
 * it makes the days.
 */
namespace Verdane.Development;

/// <summary>Speeds up all that play earns, and the days with it.</summary>
public sealed class DevBonusTools : Component
{
    [Wired] internal DailyRewardConfiguration dailyReward;
    [Wired] internal Label progressText;
    [Wired] internal Label timeText;

    private readonly RaisedRewards rewards = new();
    private SimulatedDays days = null!;
    private int currentMultiplier;
    private float phatBuffsTime;

    public void GivePhatBuffs(int multiplier)
    {
        BonusGiver(multiplier);
        days.Prepare();
        progressText.Text = $"x{PlayerBonusesController.Instance.BonusMultiplier(BonusType.Exp)}";
        // Stops the timer of an earlier call first, or two would run and the simulated time would
        // pass twice as fast.
        CancelCalls();
        CallEvery(1, UpdatePhatBuffsTime);
    }

    public void ClearPhatBuffs() => GivePhatBuffs(0);

    /// <summary>Adds so many times the plain reward.</summary>
    public void BonusGiver(int multiplier)
    {
        currentMultiplier = multiplier;
        rewards.Set(multiplier);
        rewards.Apply();
        var player = PlayerIdentity.LocalPlayerInstance?.Object;
        foreach (var display in player?.GetAllInChildren<ProgressTestDataUpdater>(includeInactive: true) ?? [])
        {
            display.Object.SetActive(multiplier != 0);
            display.Init(multiplier);
        }

        DevReport.Say(multiplier == 0
            ? "Rewards are as usual."
            : $"Experience, gold, loot and ammunition come {multiplier + 1} times as fast.");
    }

    protected override void OnCreate() => days = new SimulatedDays(dailyReward);

    private void UpdatePhatBuffsTime()
    {
        // At a multiplier of 60 a simulated day of 1200 seconds takes 20 ticks. At 0 the sum
        // stands still but is kept.
        phatBuffsTime += currentMultiplier;
        timeText.Text = TimeConverter.SecondsToDateString(phatBuffsTime);
        days.PassTo(phatBuffsTime);
    }
}
