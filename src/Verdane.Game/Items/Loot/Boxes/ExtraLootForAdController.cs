/*
 * Times the offer of an extra reward and runs it through a popup. A caller asks
 * IsSpecialRewardReady, then calls one of the TryClaim methods with a callback; Offer shows the
 * popup, and GiveExtraReward hands the callback true or false. Giving the goods is left to the
 * callback, which can read ExtraItem and the two gold figures.
 */
namespace Verdane.Game.Items;

/// <summary>Decides when a doubled reward may be offered for watching an advert, and makes the offer.</summary>
public sealed class ExtraLootForAdController : SceneSingleton<ExtraLootForAdController>
{
    private const float EnemySearchRadius = 20;

    [Wired] internal ScalableRewards rewardGiver;
    internal float minTimeBetweenExtraLoot;
    internal float maxTimeBetweenExtraLoot;
    internal float minTimeSincePreviousAd = 120;
    internal AdPlacement placement;
    internal float watchedAdGoldMultiplier;

    /// <summary>Where enemies are looked for: no offer interrupts a fight.</summary>
    internal LayerMask layermask;

    private readonly Collider[] nearby = new Collider[64];
    private double timeOfLastSpecialReward;

    /// <summary>Offers do not wait for the pause between them.</summary>
    public bool IsBossSpecialReward { get; set; }

    public Item? ExtraItem { get; private set; }

    public int ExtraGoldBasic => GetExtraReward(PlayerSaveController.CurrentPlayerSave.Level);

    /// <summary>
    /// Cut to whole gold: 2.5 times 101 gives 252.
    /// </summary>
    public int ExtraGoldWatchedAd => (int)(watchedAdGoldMultiplier * ExtraGoldBasic);

    public float TimeSinceLastSpecialReward => (float)(Time.RealNow - timeOfLastSpecialReward);

    public int GetExtraReward(int level) => (int)rewardGiver.GetGoldReward(level, false);

    public bool IsSpecialRewardReady()
    {
        if (RewardedAdsController.Current is not { CanAdBeDisplayed: true } adverts)
            return false;
        // A boss reward skips the pauses and the enemy search, but still needs an advert to be
        // ready. Otherwise the pause is drawn anew at each call: with limits of 60 and 180
        // seconds, a call after 50 fails, and one after 120 depends on the draw. The physics
        // search comes last, so it runs only when the cheaper checks pass.
        return IsBossSpecialReward
            || (TimeSinceLastSpecialReward > Rng.Range(minTimeBetweenExtraLoot, maxTimeBetweenExtraLoot)
                && adverts.TimeSinceLastWatchedAd > minTimeSincePreviousAd
                && !AreEnemiesNear());
    }

    public void TryClaimExtraRewardsLoot(Action<bool> callback, Item item, int gold, int extraGold)
    {
        // Kept because LootController gives it out only after the popup is answered.
        ExtraItem = item;
        Offer(new BonusWindowData(PopupType.Bonus, placement, item, gold, extraGold), AdPlacement.RewardsDoubled, callback);
    }

    public void TryClaimExtraRewardsDailyQuest(Action<bool> callback, List<RewardGiver> rewardGivers) =>
        Offer(new DailyQuestsExtraRewardsWindowData(rewardGivers), AdPlacement.DailyQuestExtraReward, callback);

    private void Offer(PopupWindowData popup, AdPlacement reportedAs, Action<bool> callback)
    {
        PopupWindowsManager.Instance.ShowPopup(popup, result => GiveExtraReward(result, callback));
        AnalyticsController.RegisterAdTracking(reportedAs, AdConversion.AdOffer);
    }

    private void GiveExtraReward(PopupResult result, Action<bool> callback)
    {
        var isAccepted = result is PopupResult.Ok or PopupResult.Accept;
        callback(isAccepted);
        AnalyticsController.RegisterAdTracking(AdPlacement.RewardsDoubled, isAccepted ? AdConversion.AdOffer : AdConversion.AdOfferSkip);
        // The next pause counts from the answer, whether it was yes or no.
        timeOfLastSpecialReward = Time.RealNow;
    }

    /// <summary>
    /// The buffer is reused, so only as many entries as this search found are read. No local player
    /// counts as no enemies.
    /// </summary>
    private bool AreEnemiesNear() => PlayerIdentity.LocalPlayerInstance is { } player && nearby
        .Take(Probe.OverlapSphere(player.movementTransformRoot.Position, EnemySearchRadius, nearby, layermask))
        .Any(collider => collider.Get<Enemy>() is { IsAggroed: true });
}
