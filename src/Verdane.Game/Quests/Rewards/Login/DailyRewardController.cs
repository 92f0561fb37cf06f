namespace Verdane.Game.Quests;

/// <summary>Offers one login reward a day. After the last day of the list it starts over.</summary>
public sealed class DailyRewardController : Component
{
    private static readonly TimeSpan CooldownTime = TimeSpan.FromHours(24);

    [Wired] internal DailyRewardUIController dailyRewardUIController;
    internal List<ItemWithAmount> monthlyRewards = [];
    internal float delayBetweenNextWindowVisibleInSeconds;
    internal float activateDelayInSecond;

    private DateTime previousVisibleTime = DateTime.MinValue;
    private int currentDay;
    private bool isActivated;

    private static DateTime Now => CloudDatabase.Instance.GetSimulatedServerDateTime();

    public bool ShouldActivateNewReward() =>
        !isActivated
        && PlayerSaveController.HasPlayerCharacterLoaded
        && PlayerSaveController.IsTutorialCompleted
        && Now - PlayerSaveController.CurrentPlayerSave.LastDailyRewardDate > CooldownTime
        && Now > previousVisibleTime.AddSeconds(delayBetweenNextWindowVisibleInSeconds);

    public void ActivateNewReward()
    {
        if (!ShouldActivateNewReward())
            return;

        currentDay = PlayerSaveController.CurrentPlayerSave.DailyRewardProgress % monthlyRewards.Count;
        dailyRewardUIController.Initialize(currentDay, monthlyRewards);
        dailyRewardUIController.SetClaimCallback(ClaimDailyReward);
        previousVisibleTime = Now;
        isActivated = true;
    }

    /// <summary>Leaves the player a moment to see what has just opened.</summary>
    public void ActivateNewRewardWithDelay() => StartRoutine(ActivateAfterDelay());

    /// <summary>When the claim cannot be timestamped it fails as a whole: the day does not advance and nothing is given.</summary>
    public async void ClaimDailyReward()
    {
        var (item, amount) = monthlyRewards[currentDay];
        await PlayerSaveController.CurrentPlayerSave.ClaimDailyReward();
        BackpackController.Instance.AddItem(item, amount, RewardModifiers.IgnoreLimit);
        isActivated = false;
    }

    protected override void OnStart() => ActivateNewReward();

    private IEnumerator<Wait> ActivateAfterDelay()
    {
        yield return Wait.Seconds(activateDelayInSecond);
        ActivateNewReward();
    }
}
