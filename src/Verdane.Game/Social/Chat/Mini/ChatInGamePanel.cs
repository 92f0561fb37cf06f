/*
 * Keeps one flag for whether the chat menu is open and applies it to the input panel and the
 * output text. The menu button flips it, raises the matching wired event and hides or restores the
 * destination indicator.
 */
namespace Verdane.Game.Social;

/// <summary>Opens and closes the mini chat's menu of input and ready-made messages. A lone player has none.</summary>
public sealed class ChatInGamePanel : Component
{
    public readonly WiredEvent onShowChat = new();
    public readonly WiredEvent onHideChat = new();

    [Wired] internal SceneObject chatInputPanel;
    [Wired] internal ChatInGameOutput chatOutput;

    private bool showChatMenu;

    public void OnMenuButton()
    {
        showChatMenu = !showChatMenu;
        DestinationIndicatorController.Current?.HideIndicatorButOnlyVisually(showChatMenu, this);
        (showChatMenu ? onShowChat : onHideChat).Raise();
        // Despite its name it applies the flag either way, so this call also opens the menu.
        HideChat();
    }

    protected override void OnStart()
    {
        HideChat();
        Object.SetActive(!RoomSettingsController.Instance.IsSinglePlayer);
    }

    private void HideChat()
    {
        chatInputPanel.SetActive(showChatMenu);
        chatOutput.ShowChatMenu(showChatMenu);
    }
}
