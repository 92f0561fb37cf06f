namespace Verdane.Game.Network;

/// <summary>The lobby's ways to the chat and back to the start of the menu.</summary>
public sealed class LobbyPanel : Component
{
    public void OpenChatPanel() => MenuChatLineGUI.Instance.ShowMenuChat();

    public void GoBackToMenu() => Stage.Load(SceneNamesConverter.GetSceneName(SceneName.MainMenu));
}
