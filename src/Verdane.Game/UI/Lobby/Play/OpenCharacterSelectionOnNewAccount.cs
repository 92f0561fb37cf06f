namespace Verdane.Game.UI;

/// <summary>Opens the menu on character creation for a player who has no character yet.</summary>
public sealed class OpenCharacterSelectionOnNewAccount : Component
{
    protected override void OnStart()
    {
        if (GameSceneManager.IsActiveSceneAPlayScene() || !CharacterSelectionView.IsCreationNeeded)
            return;

        MainMenuManager.Instance.ShowMenu(true);
        MainMenuManager.Instance.ShowView(MenuViewType.CharacterSelection);
    }
}
