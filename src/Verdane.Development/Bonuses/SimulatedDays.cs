/*
 * Turns a growing total of simulated seconds into whole days and gives a day's reward once, when
 * the total first reaches it.
 */
namespace Verdane.Development;

/// <summary>Hands out the login reward for every 20 simulated minutes of play.</summary>
internal sealed class SimulatedDays(DailyRewardConfiguration rewards)
{
    private const int SecondsPerDay = 1200;
    private const int RewardLevel = 10;

    private int rewardedDays;

    public void Prepare() => rewards.CalculateRewards(RewardLevel);

    public void PassTo(double simulatedSeconds)
    {
        var day = (int)(simulatedSeconds / SecondsPerDay);
        // 1199 seconds are day 0 and give nothing, 1200 are day 1, and 2399 are still day 1.
        if (day <= rewardedDays)
            return;

        rewardedDays = day;
        rewards[day].GiveReward(RewardSource.Undefined, RewardModifiers.None);
        DevReport.Say($"Daily reward added: {rewards[day].GetName()} for day {day}.");
    }
}
