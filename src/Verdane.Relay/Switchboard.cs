using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>Hands each message to the lobby, the sender's room or the chat.</summary>
internal sealed class Switchboard(Action<string> log)
{
    private readonly Lobby lobby = new(log);
    private readonly ChatHub chat = new();

    public bool HasPlayers => lobby.Tickets.Count > 0;

    public void Advance(TimeSpan now)
    {
        lobby.Advance(now);
        chat.Advance(now);
    }

    public void Handle(Client sender, ReadOnlySpan<byte> packet)
    {
        sender.TryCharge(packet.Length);
        var reader = new WireReader(packet);
        while (!reader.IsAtEnd && sender.Closed is null)
            Handle(sender, (ToRelay)reader.Byte(), ref reader);
    }

    public void Remove(Client client)
    {
        if (client.Member is { } member)
            chat.Evict(member);

        chat.SignOut(client);
        lobby.Remove(client);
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
            case >= ToRelay.SetProperties and <= ToRelay.Voice:
                var member = sender.Member ?? throw new WireException($"{message} was sent from outside a room");
                var bytesLeft = reader.BytesLeft;
                member.Room.Handle(member, message, ref reader);
                member.Charge(message, sizeof(ToRelay) + bytesLeft - reader.BytesLeft);
                break;
            case >= ToRelay.ChatSignIn and <= ToRelay.ChatPrivate:
                chat.Handle(sender, message, ref reader, lobby.Tickets);
                break;
            default:
                throw new WireException($"{message} is no message");
        }
    }
}
