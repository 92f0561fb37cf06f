/*
 * Runs one room: who is in it, what its properties are, and who hears what a member sends.
 * Switchboard passes a member's message to Handle, which deals with it here or gives it to
 * RoomObjects. Both work on the same Roster, so they reach the same members and count on the same
 * meter. Messages built here share one writer, so each has to be sent before the next is begun.
 */
using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>One room: its members and properties, and the forwarding of their calls and voices.</summary>
internal sealed class Room
{
    private readonly Roster members = [];
    private readonly RoomObjects objects;
    private readonly WireWriter message = new();
    /// <summary>
    /// Called after somebody has come or gone and after the properties have changed, when Listing
    /// already gives the new values.
    /// </summary>
    private readonly Action onListingChanged;

    /// <summary>Twice what all the players of a full room send together, and what one of them says at once who takes over the island.</summary>
    private readonly Accounts accounts = new(perSecond: 128 * 1024, burst: 128 * 1024);
    private readonly PlayerNumbers numbers = new();
    private readonly TimeSpan openedAt;
    private readonly int maxPlayers;
    private readonly int scene;
    /// <summary>
    /// Replaced as a whole and not changed in place, so a listing made earlier keeps the values it
    /// was made with.
    /// </summary>
    private RoomProperties properties;

    public Room(JoinRequest request, IPAddress openedFrom, TimeSpan now, Action onListingChanged)
    {
        request.Properties.CheckSize();
        this.onListingChanged = onListingChanged;
        objects = new RoomObjects(members);
        properties = request.Properties;
        maxPlayers = request.MaxPlayers;
        scene = request.Scene;
        openedAt = now;
        OpenedFrom = openedFrom;
        Name = request.Name;
        Lobby = request.Lobby;
        Lock = request.Key == Guid.Empty ? null : new RoomLock(request.Key);
    }

    public string Name { get; }

    public LobbyId Lobby { get; }

    public IPAddress OpenedFrom { get; }

    public RoomLock? Lock { get; }

    /// <summary>
    /// Admit does not look at this, so its caller has to ask first.
    /// </summary>
    public bool IsFull => members.Count >= maxPlayers;

    public bool IsEmpty => members.Count == 0;

    /// <summary>Counts what any one of its members may have been sent.</summary>
    public Meter Sent => members.Sent;

    /// <summary>
    /// Made anew at each reading, with the member count of that moment.
    /// </summary>
    public RoomListing Listing => new(Name, Lobby.Region, members.Count, maxPlayers, properties);

    public Member Admit(Client client, TimeSpan now)
    {
        // An object's id tells who spawned it, so the players whose objects are still here are
        // passed along with those present.
        var number = numbers.Next(members.Select(member => member.Player), objects.Spawners);
        var newcomer = new Member(client, this, accounts.Of(client.Address), number);
        // Goes out before the newcomer is added, so only the others get it. The newcomer learns of
        // everybody, themselves included, from the welcome.
        members.Broadcast(message.Clear().Begin(FromRelay.PlayerJoined).Count(newcomer.Player));
        members.Add(newcomer);
        client.EnterRoom(newcomer);
        objects.SendAll(client);
        // Has to come after the newcomer was added, as both the listing's count and the list of
        // players include them. The objects have been sent by then.
        var welcome = new Welcome(Listing, scene, TickAt(now), newcomer.Player, [.. members.Select(m => m.Player)], newcomer.Ticket);
        welcome.Write(message.Clear().Begin(FromRelay.Welcome));
        client.Send(message);
        onListingChanged();
        return newcomer;
    }

    public void Remove(Member leaver)
    {
        // Has to be read before the removal, since the master is whoever stands first in the
        // roster and the next in line moves up at once.
        var wasMaster = members.Master == leaver.Player;
        members.Remove(leaver);
        onListingChanged();
        // An empty roster has no first member, so asking for the master below would throw.
        if (IsEmpty)
            return;

        if (wasMaster)
            members.Broadcast(message.Clear().Begin(FromRelay.MasterChanged).Count(members.Master));

        // What a flooder has spawned goes altogether, even what would otherwise pass to the
        // master. It has to happen before the bequest, which then finds only the rest.
        if (leaver.Client.Closed == CloseReason.Flooding)
            objects.Clear(leaver.Spawned);

        // Relies on the leaver being out of the roster, so that the master who inherits is one who
        // stays. The others are told of the departure only once this is settled.
        objects.Bequeath(leaver);
        members.Broadcast(message.Clear().Begin(FromRelay.PlayerLeft).Count(leaver.Player));
    }

    public void Advance(TimeSpan now, TimeSpan elapsed)
    {
        members.Broadcast(message.Clear().Begin(FromRelay.Clock).Signed(TickAt(now)));
        Lock?.Forgive(elapsed);
        // The test holds for an address as long as at least one member plays from it.
        accounts.Forget(home => members.Exists(member => member.Client.Address.Equals(home)));
    }

    /// <summary>
    /// Arguments are read in full before anything is decided, even for a message that is then
    /// dropped: Switchboard takes the message's length from how far the reader has come. What
    /// throws in here ends with Switchboard closing the sender.
    /// </summary>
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
            case ToRelay.AskReceipt:
                members.Send(sender, message.Clear().Begin(FromRelay.Receipt));
                break;
            case ToRelay.Voice:
                ForwardVoice(sender, reader.Unsigned(), reader.Block(Limits.VoiceFrameBytes));
                break;
        }
    }

    /// <summary>The room's region and name, without the control characters that could forge a log line.</summary>
    public override string ToString() => string.Concat($"{Lobby.Region}/{Name}".Select(letter => char.IsControl(letter) ? '?' : letter));

    /// <summary>
    /// Only the master is heard, and only the level is taken from what they send; other properties
    /// in the message are ignored. Everybody gets the result, the sender too.
    /// </summary>
    private void SetProperties(Member sender, RoomProperties changes)
    {
        if (sender.Player != members.Master || !changes.TryGetValue(RoomProperties.Level, out var level))
            return;

        // The size is checked on a merged copy, so if that throws, the room keeps its old
        // properties.
        var merged = new RoomProperties();
        merged.Merge(properties);
        merged[RoomProperties.Level] = level;
        merged.CheckSize();
        properties = merged;
        onListingChanged();
        properties.Write(message.Clear().Begin(FromRelay.Properties));
        members.Broadcast(message);
    }

    private void ForwardCall(Member sender, ref WireReader reader)
    {
        var id = reader.Unsigned();
        var route = reader.Choice<CallRoute>();
        var target = reader.Count(ObjectIds.LastPlayer);
        var payload = reader.Block(Limits.CallBytes);
        // The object may have been removed while the call was on its way.
        if (objects.Find(id) is not { } record)
            return;

        message.Clear().Begin(FromRelay.Call).Count(sender.Player).Unsigned(id).Block(payload);
        foreach (var member in members)
        {
            // With players 1, 2 and 3, where 2 calls on an object of 1: Authority reaches 1,
            // Proxies reaches 3, Others reaches 1 and 3, and the last case reaches all three.
            // Authority can be the sender, but OnePlayer with the sender's own number reaches
            // nobody.
            var isTarget = route switch
            {
                CallRoute.Authority => member.Player == record.Authority,
                CallRoute.Proxies => member != sender && member.Player != record.Authority,
                CallRoute.OnePlayer => member != sender && member.Player == target,
                CallRoute.Others => member != sender,
                _ => true,
            };
            if (isTarget)
                member.Client.Send(message);
        }

        // Counted by hand, and once for all listeners, because the loop sends to the clients
        // directly and not through the roster, which would count it.
        Sent.Count(message);
    }

    private void ForwardVoice(Member speaker, uint sequence, ReadOnlySpan<byte> frame)
    {
        // Each frame is a packet of its own to each listener, and costs the relay far more than its bytes.
        const int PacketCost = 100;

        if (frame.IsEmpty || !speaker.Client.Home.Voice.CanPay)
            return;

        message.Clear().Begin(FromRelay.Voice).Count(speaker.Player).Unsigned(sequence).Block(frame);
        // The speaker pays for each listener: a message of 60 bytes in a room of four costs (100 +
        // 60) * 3 = 480. Whoever is alone pays nothing.
        speaker.Client.Home.Voice.Charge((PacketCost + message.Length) * (members.Count - 1));
        Sent.Count(message);
        foreach (var member in members)
        {
            if (member != speaker)
                member.Client.SendUnreliably(message);
        }
    }

    /// <summary>
    /// Whole ticks since the room was opened, with the fraction cut off: if there were 30 a second,
    /// 1.99 seconds would give 59. The welcome and the clock both use it, so they agree.
    /// </summary>
    private int TickAt(TimeSpan now) => (int)((now - openedAt).TotalSeconds * Limits.TicksPerSecond);
}
