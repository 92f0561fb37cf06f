using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>The text chat: public channels by region, one closed channel for each room, and private messages.</summary>
internal sealed class ChatHub
{
    /// <summary>A public channel keeps its history while nobody reads it, unless there are more channels than this.</summary>
    private const int ChannelsKept = 256;

    private readonly OrderedDictionary<Client, ChatUser> users = [];
    private readonly Dictionary<(object Owner, string Name), Channel> channels = [];
    private readonly WireWriter message = new();
    private TimeSpan lastRefill;

    public void Advance(TimeSpan now)
    {
        if (now - lastRefill < TimeSpan.FromSeconds(1))
            return;

        foreach (var user in users.Values)
            user.Lines.Refill(now - lastRefill);

        lastRefill = now;
    }

    public void Handle(Client sender, ToRelay kind, ref WireReader reader, IReadOnlyDictionary<Guid, Member> tickets)
    {
        if (kind == ToRelay.ChatSignIn)
        {
            SignIn(new ChatUser(sender, reader.Name(), reader.Name(), reader.Token()));
            return;
        }

        var user = users.GetValueOrDefault(sender) ?? throw new WireException($"{kind} was sent before signing in");
        if (!user.Lines.TrySpend(1))
        {
            sender.Close(CloseReason.Flooding);
            return;
        }

        var name = reader.Name();
        switch (kind)
        {
            case ToRelay.ChatSubscribe:
                Subscribe(user, name, reader.Count(int.MaxValue), reader.Token(), tickets);
                break;
            case ToRelay.ChatUnsubscribe:
                Unsubscribe(user, name);
                break;
            case ToRelay.ChatPublish:
                var text = reader.Text(Limits.ChatMessageLength);
                user.Channels.GetValueOrDefault(name)?.Publish(user.Name, text);
                break;
            case ToRelay.ChatPrivate:
                SendPrivately(user, name, reader.Text(Limits.ChatMessageLength));
                break;
        }
    }

    public void SignOut(Client client)
    {
        if (!users.Remove(client, out var user))
            return;

        foreach (var name in user.Channels.Keys)
            Unsubscribe(user, name);
    }

    /// <summary>Takes a player who has left a room out of its channel.</summary>
    public void Evict(Member leaver)
    {
        foreach (var user in users.Values.Where(user => user.Member == leaver))
            Unsubscribe(user, leaver.Room.Name);
    }

    private void SignIn(ChatUser user)
    {
        if (user.Name.Length == 0 || !users.TryAdd(user.Client, user))
            throw new WireException("the chat was signed in to twice, or without a name");

        user.Client.Send(message.Clear().Begin(FromRelay.ChatSignedIn));
    }

    /// <summary>Without a ticket, a room's name is only that of a public channel which its members never see.</summary>
    private void Subscribe(ChatUser user, string name, int history, Guid ticket, IReadOnlyDictionary<Guid, Member> tickets)
    {
        Unsubscribe(user, name);
        var member = tickets.GetValueOrDefault(ticket);
        if (user.Channels.Count >= Limits.ChatChannelsInClient || (ticket != Guid.Empty && member?.Room.Name != name))
        {
            user.Client.Send(message.Clear().Begin(FromRelay.ChatSubscribed).Text(name).Bool(false));
            return;
        }

        object owner = user.Region;
        if (member is not null)
        {
            // A user reads one room at a time, so that leaving that room is enough to end it.
            if (user.Member is { } earlier)
                Unsubscribe(user, earlier.Room.Name);

            user.Member = member;
            owner = member.Room;
        }

        if (!channels.TryGetValue((owner, name), out var channel))
            channels.Add((owner, name), channel = new Channel(owner, name));

        user.Join(channel, history);
    }

    private void Unsubscribe(ChatUser user, string name)
    {
        if (!user.Channels.Remove(name, out var channel))
            return;

        if (channel.Owner is Room)
            user.Member = null;

        channel.Remove(user);
        if (channel.IsUnread && (channel.Owner is Room || channels.Count > ChannelsKept))
            channels.Remove((channel.Owner, name));
    }

    /// <summary>
    /// There are no accounts, so two games may sign in under one name. Private messages belong to the game that has held it longest:
    /// a second can neither read them nor send any.
    /// </summary>
    private void SendPrivately(ChatUser sender, string recipient, string text)
    {
        if (HolderOf(sender.Name) != sender.Token)
            return;

        var recipientToken = HolderOf(recipient);
        message.Clear().Begin(FromRelay.ChatPrivate).Text(sender.Name).Text(recipient).Text(text);
        foreach (var user in users.Values)
        {
            if (user == sender || (user.Name == recipient && user.Token == recipientToken))
                user.Read(message);
        }
    }

    private Guid? HolderOf(string name) => users.Values.FirstOrDefault(user => user.Name == name)?.Token;
}
