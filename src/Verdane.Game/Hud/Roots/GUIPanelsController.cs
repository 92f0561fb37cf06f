/*
 * Switches the death, exit, quest and completion panels on and off for the rest of the HUD.
 * HUDManager calls ShowDeathPanel on a death and HideDeathPanel on a respawn, with a delayed
 * reveal between them. The map belongs to the menu, so a flag here ties the menu's closing to
 * onMapClose. For adverts, the listener is set first, then ShowAds runs and AdsWatched reports the
 * result.
 */
namespace Verdane.Game.Hud;

/// <summary>Owns the HUD's full-screen panels, and shows rewarded adverts for them.</summary>
public sealed class GUIPanelsController : SceneSingleton<GUIPanelsController>, IGuiPanelAdInvoke
{
    [Wired] internal SceneObject exitPanel;
    [Wired] internal DeathPanelController deathPanel;
    [Wired] internal SceneObject questPanel;
    [Wired] internal QuestCompletionPanelController questCompletionPanel;

    /// <summary>In seconds from the death.</summary>
    internal float timeToShowDeathPanel = 1.5f;

    /// <summary>
    /// Stays set after an advert, until SetOnFinishedAd replaces it.
    /// </summary>
    private Action<bool>? onWatchedAd;
    private DelayedCall? deathPanelReveal;
    /// <summary>
    /// Tells the map from the menu's other views when the menu closes.
    /// </summary>
    private bool isMapShown;

    public event Action? onMapClose;

    protected override bool DestroyGameobjectDuplicate => true;

    /// <summary>
    /// Leaves the completion panel alone, and closes the menu only if the map was opened through
    /// ShowMap.
    /// </summary>
    public void SetVisibilityToAllPanels(bool isVisible)
    {
        deathPanel.Object.SetActive(isVisible);
        exitPanel.SetActive(isVisible);
        questPanel.SetActive(isVisible);
        if (isMapShown && !isVisible)
            MainMenuManager.Instance.CloseWindow();
    }

    public void ShowDeathPanel(bool wasKilledByPlayer)
    {
        SetVisibilityToAllPanels(false);
        deathPanel.SetupUI(wasKilledByPlayer);
        // A second death within the delay starts the wait again instead of leaving two reveals
        // pending.
        deathPanelReveal?.Cancel();
        deathPanelReveal = CallAfter(timeToShowDeathPanel, () => deathPanel.Object.SetActive(true));
    }

    public void HideDeathPanel()
    {
        // Without this, a player back within the delay would still get the panel.
        deathPanelReveal?.Cancel();
        deathPanel.Object.SetActive(false);
    }

    /// <summary>The full map is a view of the in-game menu.</summary>
    public void ShowMap()
    {
        MainMenuManagerBase.OpenView(MenuViewType.Map);
        isMapShown = true;
    }

    public void ShowQuestPanel() => questPanel.SetActive(true);

    public void ShowQuestInfo(StoryQuest quest) => questCompletionPanel.DisplayQuestInfo(quest);

    public void HideCompletedQuests() => questCompletionPanel.CloseWindow();

    public void GoToExitPanel() => exitPanel.Require<ExitWindowController>().ShowExitWindow();

    public void SetOnFinishedAd(Action<bool> onWatched) => onWatchedAd = onWatched;

    public void ShowAds(AdPlacement placement, string description)
    {
        // Stays true until AdsWatched, whether or not the advert was finished.
        PlayerCustomPropertiesController.GetLocalProperties().IsWatchingAd = true;
        RewardedAdsController.Instance.ShowAd(AdsWatched, placement);
    }

    public void AdsWatched(bool finishedAd)
    {
        AnalyticsController.WatchedAdd(finishedAd);
        onWatchedAd?.Invoke(finishedAd);
        PlayerCustomPropertiesController.GetLocalProperties().IsWatchingAd = false;
    }

    protected override void OnStart()
    {
        // The tabs are created before the panels are hidden below.
        questPanel.Require<QuestsTabsController>().CreateQuestTabs();
        deathPanel.guiAdsinvoker = this;
        SetVisibilityToAllPanels(false);
        MainMenuManager.Instance.OnMenuShow += OnMenuShow;
    }

    private void OnMenuShow(bool isShown)
    {
        if (isShown || !isMapShown)
            return;
        // Cleared before the event, so listeners that open the map again are not undone.
        isMapShown = false;
        onMapClose?.Invoke();
    }
}
