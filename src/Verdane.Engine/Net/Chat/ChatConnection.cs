using System.Security.Cryptography;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>A connection to the relay's text chat, apart from any room. Its events are raised only inside <see cref="Service"/>.</summary>
public sealed class ChatConnection
{
    /// <summary>A connection that nobody services for this long is closed, or its unread messages would pile up.</summary>
    private const float NeglectSeconds = 60;

    /// <summary>Tells the relay which connections under one name are the same game's.</summary>
    private static readonly Guid GameToken = new(RandomNumberGenerator.GetBytes(16));

    private readonly Dictionary<string, ChatChannel> channels = [];
    private RelayLink? link;
    private CloseReason? untoldClose;
    private float secondsUnserviced;

    public event Action? Connected;

    /// <summary>The connection ended, or could not be made.</summary>
    public event Action<CloseReason>? Disconnected;

    /// <summary>A channel was joined. The history that was asked for follows as lines.</summary>
    public event Action<ChatChannel>? Subscribed;

    /// <summary>Raised for every line of a channel, also for this user's own.</summary>
    public event Action<ChatChannel, ChatLine>? LineReceived;

    /// <summary>A private line and its recipient. This user's own lines come back too.</summary>
    public event Action<ChatLine, string>? PrivateReceived;

    public bool CanChat { get; private set; }

    /// <summary>Does nothing while a connection is open or opening.</summary>
    public void Connect(string userName, string? region = null)
    {
        if (link is not null)
            return;

        ArgumentException.ThrowIfNullOrEmpty(userName);
        link = new RelayLink(NetSettings.Relay, Handle, NetSettings.Timeout);
        link.Begin(ToRelay.ChatSignIn).Name(region ?? NetSettings.Region).Name(userName).Token(GameToken);
        untoldClose = null;
        secondsUnserviced = 0;
        NetSystem.Current.Chats.Add(this);
    }

    public void Disconnect() => Close(CloseReason.Left);

    /// <summary>Call every frame.</summary>
    public void Service()
    {
        secondsUnserviced = 0;
        link?.Receive();
        if (link?.Closed is { } reason)
            Close(reason);

        if (untoldClose is { } ending)
        {
            untoldClose = null;
            Callbacks.Run(Disconnected, ending, this);
        }
    }

    /// <summary>The name of the room that this game is in stands for that room's own channel, which only its members can join.</summary>
    public void Subscribe(string channel, int history = 0)
    {
        var room = NetSystem.Current.Runners.Find(runner => runner.RoomInfo?.Name == channel)?.Room;
        link?.Begin(ToRelay.ChatSubscribe).Name(channel).Count(Math.Max(0, history)).Token(room?.Ticket ?? Guid.Empty);
    }

    public void Unsubscribe(string channel)
    {
        channels.Remove(channel);
        link?.Begin(ToRelay.ChatUnsubscribe).Name(channel);
    }

    public ChatChannel? FindChannel(string name) => channels.GetValueOrDefault(name);

    /// <summary>A long text is cut to <see cref="Limits.ChatMessageLength"/>.</summary>
    public void Publish(string channel, string text) => link?.Begin(ToRelay.ChatPublish).Name(channel).Text(text, Limits.ChatMessageLength);

    public void SendPrivate(string recipient, string text) =>
        link?.Begin(ToRelay.ChatPrivate).Name(recipient).Text(text, Limits.ChatMessageLength);

    internal void EndFrame()
    {
        link!.Flush();
        secondsUnserviced += Time.SteadyDelta;
        if (secondsUnserviced > NeglectSeconds)
            Close(CloseReason.TooSlow);
    }

    private void Close(CloseReason reason)
    {
        if (link is null)
            return;

        link.Dispose();
        link = null;
        untoldClose = reason;
        CanChat = false;
        channels.Clear();
        NetSystem.Current.Chats.Remove(this);
    }

    private void Handle(FromRelay message, ref WireReader reader)
    {
        switch (message)
        {
            case FromRelay.ChatSignedIn:
                CanChat = true;
                Callbacks.Run(Connected, this);
                break;
            case FromRelay.ChatSubscribed:
                OnSubscribed(reader.Name(), reader.Bool());
                break;
            case FromRelay.ChatLine:
                OnLine(reader.Name(), new ChatLine(reader.Name(), reader.Text(Limits.ChatMessageLength)));
                break;
            case FromRelay.ChatPrivate:
                var (sender, recipient, text) = (reader.Name(), reader.Name(), reader.Text(Limits.ChatMessageLength));
                Callbacks.Run(() => PrivateReceived?.Invoke(new ChatLine(sender, text), recipient), this);
                break;
            default:
                throw new WireException($"{message} was not expected in the chat");
        }
    }

    private void OnSubscribed(string name, bool isJoined)
    {
        channels.Remove(name);
        if (isJoined && channels.Count < Limits.ChatChannelsInClient)
            Callbacks.Run(Subscribed, channels[name] = new ChatChannel(name), this);
        else
            Log.Warning($"The chat channel {name} could not be joined.", this);
    }

    private void OnLine(string channelName, ChatLine line)
    {
        if (FindChannel(channelName) is not { } channel)
            return;

        channel.Append(line);
        Callbacks.Run(() => LineReceived?.Invoke(channel, line), this);
    }
}
