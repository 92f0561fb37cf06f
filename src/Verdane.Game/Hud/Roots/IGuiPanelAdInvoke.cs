namespace Verdane.Game.Hud;

/// <summary>Shows a rewarded advert on behalf of a HUD panel.</summary>
public interface IGuiPanelAdInvoke
{
    /// <summary>Replaces the one listener that learns whether the next advert was watched to its end.</summary>
    void SetOnFinishedAd(Action<bool> onWatched);

    void ShowAds(AdPlacement placement, string description);
}
