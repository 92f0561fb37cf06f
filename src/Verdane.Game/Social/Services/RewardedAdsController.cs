namespace Verdane.Game.Social;

/// <summary>The rewarded ads of a build that has none: none is ever available, and none is ever watched.</summary>
public class RewardedAdsController : SceneSingleton<RewardedAdsController>
{
    public virtual bool CanAdBeDisplayed => false;

    public float TimeSinceLastWatchedAd => Time.UnscaledNow - TimeOfLastWatchedAd;

    protected float TimeOfLastWatchedAd { get; set; }

    protected override bool DontDestroySingletonOnLoad => true;

    public virtual bool DidTimeSincePreviusAddPassed(float minTime) => false;

    /// <param name="callback">Told whether the ad was watched.</param>
    public virtual void ShowAd(Action<bool>? callback, AdPlacement placement) => callback?.Invoke(false);
}
