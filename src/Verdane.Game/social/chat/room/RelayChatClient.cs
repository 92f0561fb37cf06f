/*
 * Holds one chat connection, subscribed to a channel named after the current room. A change of
 * local player connects anew, while leaving the session or destroying the component disconnects.
 * OnFrame services the connection, and the lines it receives go out through OnMessageRecieved.
 * Connection and channel are static, so sending and disconnecting need no instance.
 */
namespace Verdane.Game.Social;

/// <summary>The connection behind the HUD's chat panel: one channel, named after the room.</summary>
public sealed class RelayChatClient : Component
{
    private const string DefaultRegion = "eu";

    /// <summary>
    /// Each chat region stands before the network regions it serves, so "jp" gives "asia" and "usw"
    /// gives "us".
    /// </summary>
    private static readonly (string ChatRegion, string[] NetworkRegions)[] AvailableRegions =
    [
        ("eu", ["eu", "za", "tr", "uae"]),
        ("asia", ["asia", "au", "cn", "in", "jp", "kr"]),
        ("us", ["cae", "sa", "us", "usw", "ussc"]),
    ];

    private static ChatConnection? client;
    private static string channel = "";

    public event Action<string, string>? OnMessageRecieved;

    public static bool CanChat => client is { CanChat: true };

    public static void SendMessage(string message)
    {
        if (client is { CanChat: true })
            client.Publish(channel, message);
        else
            Log.Error("Initialize client before sending message");
    }

    /// <summary>
    /// Without a match, Array.Find gives a default tuple whose ChatRegion is null, so an unknown or
    /// null region ends as "eu".
    /// </summary>
    public static string GetChatRegion(string? networkRegion) =>
        Array.Find(AvailableRegions, region => region.NetworkRegions.Contains(networkRegion)).ChatRegion ?? DefaultRegion;

    public static string GetChatRegionFromSession() => GetChatRegion(RelayNetworkConnection.Runner?.RoomInfo?.Region);

    public static void DisconnectFromChat()
    {
        client?.Unsubscribe(channel);
        client?.Disconnect();
        client = null;
    }

    public void ConnectToChat()
    {
        if (!PlayerIdentity.LocalPlayerInstance.Exists() || RoomSettingsController.Instance.IsSinglePlayer)
            return;

        // Must come before the channel is reassigned, because it unsubscribes by the old channel's
        // name.
        DisconnectFromChat();
        channel = RelayNetworkConnection.Runner?.RoomInfo?.Name ?? "";
        // The handlers below capture this local, not the static field, so each keeps acting for
        // its own connection after the field has moved on.
        var connection = client = new ChatConnection();
        connection.Connected += () => connection.Subscribe(channel);
        // A late disconnect of a replaced connection must not clear its successor, so the field is
        // emptied only if it still holds this one.
        connection.Disconnected += _ => client = client == connection ? null : client;
        connection.LineReceived += (_, line) => OnMessageRecieved?.Invoke(line.Sender, line.Text);
        connection.Connect(
            PlayerCustomPropertiesController.GetLocalProperties()?.Nickname ?? PlayerSaveController.Nickname,
            GetChatRegionFromSession());
    }

    protected override void OnCreate() => PlayerIdentity.OnLocalPlayerInstanceChange += ConnectToChat;

    protected override void OnEnable() => LobbyManager.Instance.OnLeaveSession += DisconnectFromChat;

    protected override void OnFrame() => client?.Service();

    protected override void OnDisable() => LobbyManager.Current?.OnLeaveSession -= DisconnectFromChat;

    protected override void OnDestroy()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= ConnectToChat;
        DisconnectFromChat();
    }
}
