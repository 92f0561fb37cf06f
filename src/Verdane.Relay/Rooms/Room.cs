using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>One room: its members and properties, and the forwarding of their calls and voices.</summary>
internal sealed class Room
{
    private readonly Roster members = [];
    private readonly RoomObjects objects;
    private readonly RoomProperties properties;
    private readonly WireWriter message = new();
    private readonly Action onListingChanged;
    private readonly TimeSpan openedAt;
    private readonly int maxPlayers;
    private readonly int scene;
    private int lastPlayer;

    public Room(JoinRequest request, TimeSpan now, Action onListingChanged)
    {
        this.onListingChanged = onListingChanged;
        objects = new RoomObjects(members);
        properties = request.Properties;
        maxPlayers = request.MaxPlayers;
        scene = request.Scene;
        openedAt = now;
        Name = request.Name;
        Lobby = request.Lobby;
        Lock = request.Key == Guid.Empty ? null : new RoomLock(request.Key);
    }

    public string Name { get; }

    public LobbyId Lobby { get; }

    public RoomLock? Lock { get; }

    public bool IsFull => members.Count >= maxPlayers;

    public bool IsEmpty => members.Count == 0;

    public RoomListing Listing => new(Name, Lobby.Region, members.Count, maxPlayers, properties);

    public Member Admit(Client client, TimeSpan now)
    {
        var newcomer = new Member(client, this, NextPlayer());
        members.Broadcast(message.Clear().Begin(FromRelay.PlayerJoined).Count(newcomer.Player));
        members.Add(newcomer);

        objects.SendAll(client);
        var welcome = new Welcome(Listing, scene, TickAt(now), newcomer.Player, [.. members.Select(m => m.Player)], newcomer.Ticket);
        welcome.Write(message.Clear().Begin(FromRelay.Welcome));
        client.Send(message);
        onListingChanged();
        return newcomer;
    }

    public void Remove(Member leaver)
    {
        var wasMaster = members.Master == leaver.Player;
        members.Remove(leaver);
        onListingChanged();
        if (IsEmpty)
            return;

        if (wasMaster)
            members.Broadcast(message.Clear().Begin(FromRelay.MasterChanged).Count(members.Master));

        objects.Bequeath(leaver.Player);
        members.Broadcast(message.Clear().Begin(FromRelay.PlayerLeft).Count(leaver.Player));
    }

    public void SendClock(TimeSpan now) => members.Broadcast(message.Clear().Begin(FromRelay.Clock).Signed(TickAt(now)));

    public void Handle(Member sender, ToRelay kind, ref WireReader reader)
    {
        switch (kind)
        {
            case ToRelay.SetProperties:
                SetProperties(sender, RoomProperties.Read(ref reader));
                break;
            case ToRelay.Spawn:
                objects.Spawn(sender, ObjectRecord.Read(ref reader));
                break;
            case ToRelay.Despawn:
                objects.Despawn(sender, reader.Unsigned());
                break;
            case ToRelay.State:
                objects.Change(sender, reader.Block(int.MaxValue));
                break;
            case ToRelay.RequestAuthority:
                objects.RequestAuthority(sender, reader.Unsigned(), reader.Signed());
                break;
            case ToRelay.ReleaseAuthority:
                objects.ReleaseAuthority(sender, reader.Unsigned());
                break;
            case ToRelay.Call:
                ForwardCall(sender, ref reader);
                break;
            case ToRelay.Voice:
                ForwardVoice(sender, reader.Unsigned(), reader.Block(Limits.VoiceFrameBytes));
                break;
        }
    }

    /// <summary>The room's region and name, without the control characters that could forge a log line.</summary>
    public override string ToString() => string.Concat($"{Lobby.Region}/{Name}".Select(letter => char.IsControl(letter) ? '?' : letter));

    private void SetProperties(Member sender, RoomProperties changes)
    {
        if (sender.Player != members.Master)
            return;

        if (properties.Keys.Union(changes.Keys).Count() > Limits.RoomProperties)
            throw new WireException("a room was given too many properties");

        properties.Merge(changes);
        properties.Write(message.Clear().Begin(FromRelay.Properties));
        sender.Client.Charge(message.Length);
        members.Broadcast(message);
        onListingChanged();
    }

    private void ForwardCall(Member sender, ref WireReader reader)
    {
        var id = reader.Unsigned();
        var route = reader.Choice<CallRoute>();
        var target = reader.Count(ObjectIds.LastPlayer);
        var payload = reader.Block(Limits.CallBytes);
        if (objects.Find(id) is not { } record)
            return;

        message.Clear().Begin(FromRelay.Call).Count(sender.Player).Unsigned(id).Block(payload);
        foreach (var member in members)
        {
            bool isTarget = route switch
            {
                CallRoute.Authority => member.Player == record.Authority,
                CallRoute.Proxies => member != sender && member.Player != record.Authority,
                CallRoute.OnePlayer => member != sender && member.Player == target,
                _ => member != sender,
            };
            if (isTarget)
                member.Client.Send(message);
        }
    }

    private void ForwardVoice(Member speaker, uint sequence, ReadOnlySpan<byte> frame)
    {
        message.Clear().Begin(FromRelay.Voice).Count(speaker.Player).Unsigned(sequence).Block(frame);
        foreach (var member in members)
        {
            if (member != speaker)
                member.Client.SendUnreliably(message);
        }
    }

    /// <summary>Numbers go round in a room that lives long, passing over those still in use.</summary>
    private int NextPlayer()
    {
        var taken = members.Select(member => member.Player).Concat(objects.Spawners).ToHashSet();
        for (var tries = 0; tries < ObjectIds.LastPlayer; tries++)
        {
            lastPlayer = lastPlayer % ObjectIds.LastPlayer + 1;
            if (!taken.Contains(lastPlayer))
                return lastPlayer;
        }

        throw new WireException("the room has no player number left");
    }

    private int TickAt(TimeSpan now) => (int)((now - openedAt).TotalSeconds * Limits.TicksPerSecond);
}
