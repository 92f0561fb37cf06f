/*
 * Keeps gift messages in order of arrival and offers the first that suits the current save, which
 * stays in the list until RemoveMessage is called.
 */
namespace Verdane.Game.Social;

/// <summary>The gift messages that the cloud has delivered and the player has yet to claim.</summary>
public sealed class GiftsFromCloudMessagesController : SceneSingleton<GiftsFromCloudMessagesController>
{
    private readonly List<MessageFromCloud> messages = [];

    public event Action? OnReceivedMessage;

    public void AddMessageToQueue(string title, string info, string id, IEnumerable<(RewardType Type, int Amount)> rewards)
    {
        messages.Add(new MessageFromCloud(title, info, id, rewards));
        OnReceivedMessage?.Invoke();
    }

    public void RemoveMessage(MessageFromCloud messageFromCloud) => messages.Remove(messageFromCloud);

    /// <summary>
    /// Messages that need a newer save are passed over but kept: with a save at version 5, messages
    /// needing 7 and 4 give the second. Null means that none suits.
    /// </summary>
    public MessageFromCloud? GetFirstAvailableMessage() =>
        messages.Find(message => message.MinSaveCreateVersion <= UserSaveManager.CurrentUserSave.SerializationVersion);
}
