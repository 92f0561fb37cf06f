/*
 * Gives an advert offer its two ways out: Skip answers Cancel at once, while WatchAd closes the
 * window and answers when the advert reports back, with Accept only if it was watched.
 */
namespace Verdane.Game.UI;

/// <summary>An offer of a larger reward for watching an advert.</summary>
public abstract class RewardedAdPopup<TData> : PopupWindow<TData> where TData : PopupWindowData
{
    internal AdPlacement adPlacement = AdPlacement.DailyQuestExtraReward;

    public void Skip() => AnswerAndHide(PopupResult.Cancel);

    public void WatchAd()
    {
        // Taken now, because Callback may belong to a newer request by the time the advert reports
        // back.
        var callback = Callback;
        RewardedAdsController.Instance.ShowAd(watched => callback?.Invoke(watched ? PopupResult.Accept : PopupResult.Cancel), adPlacement);
        HidePopupWindow();
    }
}
