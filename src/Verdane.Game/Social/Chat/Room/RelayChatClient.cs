/*
 * Holds one static connection to the room's chat and passes its lines on through
 * OnMessageRecieved. A change of the local player instance calls ConnectToChat, which closes the
 * old connection, takes the room's name as the channel and connects; the channel is subscribed to
 * once the connection is up. OnFrame has to keep servicing the client. Leaving the session or
 * destroying the component closes the connection.
 */
namespace Verdane.Game.Social;

/// <summary>The connection behind the HUD's chat panel: one channel, named after the room.</summary>
public sealed class RelayChatClient : Component
{
    internal const string DefaultRegion = "eu";

    private static readonly (string ChatRegion, string[] NetworkRegions)[] AvailableRegions =
    [
        ("eu", ["eu", "za", "tr", "uae"]),
        ("asia", ["asia", "au", "cn", "in", "jp", "kr"]),
        ("us", ["cae", "sa", "us", "usw", "ussc"]),
    ];

    /// <summary>
    /// Shared by sending, subscribing and unsubscribing, so it must keep the old room's name until
    /// that room has been unsubscribed from.
    /// </summary>
    private static string channel = "";

    public event Action<string, string>? OnMessageRecieved;

    internal static ChatConnection? Client { get; private set; }

    public static bool CanChat => Client is { CanChat: true };

    public static void SendMessage(string message)
    {
        if (Client is { CanChat: true })
            Client.Publish(channel, message);
        else
            Log.Error("Initialize client before sending message");
    }

    /// <summary>
    /// Find gives an empty tuple when no row lists the region, so its ChatRegion is null and the
    /// default applies: "jp" gives "asia", while null or an unlisted code gives "eu".
    /// </summary>
    public static string GetChatRegion(string? networkRegion) =>
        Array.Find(AvailableRegions, region => region.NetworkRegions.Contains(networkRegion)).ChatRegion ?? DefaultRegion;

    public static string GetChatRegionFromSession() => GetChatRegion(RelayNetworkConnection.Runner?.RoomInfo?.Region);

    public static void DisconnectFromChat()
    {
        Client?.Unsubscribe(channel);
        Client?.Disconnect();
        Client = null;
    }

    public void ConnectToChat()
    {
        // With no local player, or in single player, this returns before an existing connection is
        // touched.
        if (!PlayerIdentity.LocalPlayerInstance.Exists() || RoomSettingsController.Instance.IsSinglePlayer)
            return;

        DisconnectFromChat();
        channel = RelayNetworkConnection.Runner?.RoomInfo?.Name ?? "";
        var connection = Client = new ChatConnection();
        connection.Connected += () => connection.Subscribe(channel);
        // A late event from a replaced connection must not clear its successor, so Client is
        // emptied only while it still holds this connection.
        connection.Disconnected += _ => Client = Client == connection ? null : Client;
        connection.LineReceived += (_, line) => OnMessageRecieved?.Invoke(line.Sender, line.Text);
        // Comes after the handlers are attached, so that none of the connection's events can be
        // missed.
        connection.Connect(
            PlayerCustomPropertiesController.GetLocalProperties()?.Nickname ?? PlayerSaveController.Nickname,
            GetChatRegionFromSession());
    }

    protected override void OnCreate() => PlayerIdentity.OnLocalPlayerInstanceChange += ConnectToChat;

    protected override void OnEnable() => LobbyManager.Instance.OnLeaveSession += DisconnectFromChat;

    protected override void OnFrame() => Client?.Service();

    protected override void OnDisable() => LobbyManager.Current?.OnLeaveSession -= DisconnectFromChat;

    protected override void OnDestroy()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= ConnectToChat;
        DisconnectFromChat();
    }
}
