/*
 * Outlives scene loads to hold the last message of the menu and of the game, and a count per
 * friend.
 */
namespace Verdane.Game.Hud;

/// <summary>Remembers unread private messages across scenes.</summary>
public sealed class NotificationManagerScene : SceneSingleton<NotificationManagerScene>
{
    public string? LastMessageRecievedInMenu { get; set; }
    public string? LastMessageRecievedInGame { get; set; }
    public Dictionary<string, int> MessageCountByFriend { get; } = [];

    protected override bool DontDestroySingletonOnLoad => true;
    protected override bool DestroyGameobjectDuplicate => true;

    /// <summary>
    /// Also true while both are still null.
    /// </summary>
    public bool CompareLastMessage() => LastMessageRecievedInGame == LastMessageRecievedInMenu;

    public void ClearMessageCountByFriend()
    {
        // The friends stay as keys. Overwriting an existing key's value does not break the
        // enumeration, but adding a key would.
        foreach (var friend in MessageCountByFriend.Keys)
            MessageCountByFriend[friend] = 0;
    }
}
