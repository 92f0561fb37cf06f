/*
 * Offers a dead player a free respawn, or one on the spot for premium currency or an advert, and
 * carries out the choice. SetupUI decides which offers are visible. The three ways meet in
 * Respawn, which revives the player, ends the death effects and hides the panel; analytics are
 * told afterwards how it was paid for.
 */
using PaymentMethod = Verdane.Game.Social.AnalyticsController.PaymentMethod;

namespace Verdane.Game.Hud;

/// <summary>Offers the ways back to life: free at a camp, or on the spot for gems or an advert.</summary>
public sealed class DeathPanelController : Component
{
    [Wired] internal PricesContainer priceContainer;
    [Wired] internal Label priceText;
    [Wired] internal SceneObject watchAdOptions;
    [Wired] internal SceneObject continueButton;
    [Wired] internal SceneObject respawnButton;
    [Wired] internal SceneObject respawnHereContainer;
    [Wired] internal Label respawnButtonText;
    internal IGuiPanelAdInvoke? guiAdsinvoker;
    internal string adsDescription = "";
    internal string respawnAtCampLocKey = "";
    internal string respawnLocKey = "";

    public void SetupUI(bool wasKilledByPlayer)
    {
        var canWatch = PlayerSaveController.CanShowRespawnAds() && RewardedAdsController.Instance.CanAdBeDisplayed;
        // A death by another player rules out both the advert and the payment, which leaves the
        // free respawn.
        watchAdOptions.SetActive(!wasKilledByPlayer && canWatch);
        continueButton.SetActive(!wasKilledByPlayer && PlayerSaveController.CanBuyByGems());
        // Reads back the two options set above, so it must follow them; the container hides when
        // neither is offered.
        respawnHereContainer.SetActive(watchAdOptions.IsActive || continueButton.IsActive);
        respawnButton.SetActive(true);
        respawnButtonText.Text = LocalizationController.Text(
            RoomSettingsController.Instance.IsRoomPVP ? respawnLocKey : respawnAtCampLocKey);
    }

    public void OnFreeRespawn()
    {
        Respawn(here: false);
        AnalyticsController.Respawn(PaymentMethod.None);
    }

    public void OnPayForRespawn()
    {
        var save = PlayerSaveController.CurrentPlayerSave;
        // The payment comes before the respawn. If it fails, nothing is reported as spent and the
        // panel stays open, so the other ways remain.
        if (!save.TryPayCurrencyPremium(priceContainer.RespawnHerePrice))
        {
            IapLinkWindowController.Instance.ShowNotEnoughCurrencyWithButtonToShop();
            return;
        }

        Respawn(here: true);
        save.ReportSpentCurrency(SpendingType.respawn, priceContainer.RespawnHerePrice);
        AnalyticsController.Respawn(PaymentMethod.Pay);
    }

    public void OnRunAdsForRespawn()
    {
        guiAdsinvoker?.SetOnFinishedAd(AdWatched);
        guiAdsinvoker?.ShowAds(AdPlacement.PlayerRespawn, adsDescription);
    }

    public void AdWatched(bool watched)
    {
        // An advert that was not watched changes nothing: the panel stays and the time for the
        // next respawn advert is not set.
        if (!watched)
            return;
        Respawn(here: true);
        PlayerSaveController.SetTimeForNextRespawnAds();
        AnalyticsController.Respawn(PaymentMethod.Ad);
    }

    /// <summary>
    /// Checks no payment itself, so a caller that passes true must have settled the price or the
    /// advert first.
    /// </summary>
    public void Respawn(bool here)
    {
        GameManager.Instance.LocalPlayerRespawn(here);
        DeathScreenEffectController.Current?.DisableDeathScreen();
        PlayerIdentity.LocalPlayerInstance?.playerDeathController.EndDeath();
        Object.SetActive(false);
    }

    protected override void OnCreate() => priceText.Text = priceContainer.RespawnHerePrice.ToString();
}
