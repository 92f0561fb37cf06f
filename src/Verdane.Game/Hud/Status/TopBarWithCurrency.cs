/*
 * Forwards button presses to the main menu's views and to the account manager, keeping no state of
 * its own.
 */
namespace Verdane.Game.Hud;

/// <summary>What the buttons of the main menu's top bar do.</summary>
public sealed class TopBarWithCurrency : Component
{
    [Wired] internal SceneObject centralPanelObjectsHolder;

    public void ShowView(bool show) => centralPanelObjectsHolder.SetActive(show);

    /// <summary>
    /// Does nothing where no menu manager is found among the parents, or where it has no account
    /// manager.
    /// </summary>
    public void ShowPlayerProfile() => GetInParents<MainMenuManagerBase>()?.accountManager?.ShowPlayerProfileWindowController();

    public void ShowBasicCurrencyPanel() => MainMenuManager.Instance.ShowView(MenuViewType.Iap);

    /// <summary>
    /// Opens the same view as the basic currency button.
    /// </summary>
    public void ShowLootBoxPanel() => MainMenuManager.Instance.ShowView(MenuViewType.Iap);

    public void ShowSettingsPanel() => MainMenuManager.Instance.ShowView(MenuViewType.Settings);
}
