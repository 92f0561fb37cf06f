using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>Hands each message to the lobby, the sender's room or the chat, and says what it has cost.</summary>
internal sealed class Switchboard(Meter sent, Action<string> log)
{
    /// <summary>What each message takes, however short it is.</summary>
    private const int CostOfMessage = 16;

    /// <summary>What the others and the relay have to do when somebody comes to a room and leaves it again.</summary>
    private const int CostOfVisit = 32 * 1024;

    private readonly Lobby lobby = new(log);
    private readonly ChatHub chat = new();

    public bool HasPlayers => lobby.Tickets.Count > 0;

    public void Advance(TimeSpan now)
    {
        lobby.Advance(now);
        chat.Advance(now);
    }

    /// <summary>Deals with the next message that a client has sent. Whatever it breaks, the other rooms go on.</summary>
    public int HandleNext(Client sender)
    {
        var reader = new WireReader(sender.Messages);
        var (bytes, member) = (reader.BytesLeft, sender.Member);
        var kind = (ToRelay)reader.Byte();

        // What a room is told is counted once, as each of its members reads it once. The chat and the lobby are everybody's.
        var meter = IsForRoom(kind) && member is not null ? member.Room.Sent : sent;
        var before = meter.Bytes;
        TryHandle(sender, kind, ref reader);
        bytes -= reader.BytesLeft;
        sender.FinishMessage(bytes, wasInRoom: member is not null);

        return (kind == ToRelay.JoinRoom ? CostOfVisit : CostOfMessage) + (int)Math.Max(bytes, meter.Bytes - before);
    }

    /// <summary>Voice neither waits for what was sent before it nor for its turn, and what is too much of it is lost.</summary>
    public void HandleVoice(Client sender, ReadOnlySpan<byte> packet)
    {
        if (sender is not { Closed: null, Member: { } member } || packet is not [(byte)ToRelay.Voice, ..] || !member.Account.CanPay)
            return;

        var before = member.Room.Sent.Bytes;
        var reader = new WireReader(packet[1..]);
        TryHandle(sender, ToRelay.Voice, ref reader);
        member.Account.Charge(CostOfMessage + member.Room.Sent.Bytes - before);
    }

    public void Remove(Client client)
    {
        if (client.Member is { } member)
            chat.Evict(member);

        chat.SignOut(client);
        lobby.Remove(client);
    }

    private static bool IsForRoom(ToRelay message) => message is >= ToRelay.SetProperties and <= ToRelay.Voice;

    private void TryHandle(Client sender, ToRelay message, ref WireReader reader)
    {
        try
        {
            Handle(sender, message, ref reader);
        }
        catch (Exception error)
        {
            log($"Dropping {sender}: {(error is WireException ? error.Message : error.ToString())}");
            sender.Close(CloseReason.BadMessage);
        }
    }

    private void Handle(Client sender, ToRelay message, ref WireReader reader)
    {
        switch (message)
        {
            case ToRelay.JoinLobby:
                lobby.Watch(sender, LobbyId.Read(ref reader));
                break;
            case ToRelay.JoinRoom:
                lobby.Join(sender, JoinRequest.Read(ref reader));
                break;
            case var _ when IsForRoom(message):
                var member = sender.Member ?? throw new WireException($"{message} was sent from outside a room");
                member.Room.Handle(member, message, ref reader);
                break;
            case >= ToRelay.ChatSignIn and <= ToRelay.ChatPrivate:
                chat.Handle(sender, message, ref reader, lobby.Tickets);
                break;
            default:
                throw new WireException($"{message} is no message");
        }
    }
}
