namespace Verdane.Game.Quests;

/// <summary>A quest to buy something, offered only when a few kills would pay for it.</summary>
public abstract class PurchaseDailyQuest : DailyQuest
{
    [Wired] internal ScalableZombieStats scalableZombieStats;
    internal int maxKillEnemiesToBuyToActivate = 10;

    public override bool CanBeActivated => GoldPerKill * maxKillEnemiesToBuyToActivate >= LowestCost;

    /// <summary>None when there is nothing to buy.</summary>
    protected abstract int? LowestCost { get; }

    private float GoldPerKill => scalableZombieStats.killRewards.GetGoldReward(Character.Level, includeMultiplier: false);
}
