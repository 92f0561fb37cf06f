/*
 * Waits for the game connection, then takes the room's name as its channel and joins it once.
 */
namespace Verdane.Game.Social;

/// <summary>Points the scene's <see cref="ChatController"/> at the room's own channel.</summary>
public sealed class ChatInGameSetup : Component
{
    private bool subscribed;

    public string CurrentRoomName { get; private set; } = "";

    /// <summary>
    /// Drops the channels listed so far, which would otherwise be joined again with each later
    /// connection.
    /// </summary>
    protected override void OnStart() => ChatController.Instance.channelsToJoinOnStart.Clear();

    protected override void OnFrame()
    {
        if (!subscribed && LobbyManager.Instance.IsConnectedToGame)
            AddRoomSubscription();
    }

    private void AddRoomSubscription()
    {
        CurrentRoomName = RelayNetworkConnection.Runner?.RoomInfo?.Name ?? "";
        // AddChannel also puts the name on the list, so a reconnect joins the room's channel
        // without help from here.
        ChatController.Instance.AddChannel(CurrentRoomName);
        subscribed = true;
    }
}
