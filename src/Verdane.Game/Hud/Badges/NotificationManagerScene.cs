namespace Verdane.Game.Hud;

/// <summary>Remembers what is still unseen across scenes: unread private messages, and weapons that went on sale during play.</summary>
public sealed class NotificationManagerScene : SceneSingleton<NotificationManagerScene>
{
    public string? LastMessageRecievedInMenu { get; set; }
    public string? LastMessageRecievedInGame { get; set; }
    public Dictionary<string, int> MessageCountByFriend { get; } = [];

    public Dictionary<PlayerCharacterSave, List<Item>> NewWeapons { get; } = [];

    protected override bool DontDestroySingletonOnLoad => true;
    protected override bool DestroyGameobjectDuplicate => true;

    public bool CompareLastMessage() => LastMessageRecievedInGame == LastMessageRecievedInMenu;

    public void ClearMessageCountByFriend()
    {
        foreach (var friend in MessageCountByFriend.Keys)
            MessageCountByFriend[friend] = 0;
    }
}
