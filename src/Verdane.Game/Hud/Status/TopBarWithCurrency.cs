namespace Verdane.Game.Hud;

/// <summary>What the buttons of the main menu's top bar do.</summary>
public sealed class TopBarWithCurrency : Component
{
    public void ShowPlayerProfile() => GetInParents<MainMenuManagerBase>()?.AccountManager.ShowPlayerProfileWindowController();
}
