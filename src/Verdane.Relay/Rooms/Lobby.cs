using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>The rooms of every region, and the clients that watch a region's list.</summary>
internal sealed class Lobby(Action<string> log)
{
    private static readonly TimeSpan ListInterval = TimeSpan.FromMilliseconds(250);
    private static readonly TimeSpan ClockInterval = TimeSpan.FromSeconds(2);

    private readonly Dictionary<(string Region, string Name), Room> rooms = [];
    private readonly Dictionary<Client, string> watchers = [];
    private readonly Dictionary<Guid, Member> tickets = [];
    private readonly HashSet<string> changedRegions = [];
    private readonly WireWriter message = new();
    private TimeSpan now;
    private TimeSpan lastList;
    private TimeSpan lastClock;

    public IReadOnlyDictionary<Guid, Member> Tickets => tickets;

    public void Advance(TimeSpan time)
    {
        now = time;
        if (now - lastList >= ListInterval)
        {
            lastList = now;
            SendChangedLists();
        }

        if (now - lastClock >= ClockInterval)
        {
            foreach (var room in rooms.Values)
            {
                room.SendClock(now);
                room.Lock?.Forgive(now - lastClock);
            }

            lastClock = now;
        }
    }

    public void Watch(Client client, string region)
    {
        if (client.Member is not null || !watchers.TryAdd(client, region))
            throw new WireException("the lobby was joined twice, or from a room");

        client.Send(ListOf(region));
    }

    public void Join(Client client, JoinRequest request)
    {
        if (client.Member is not null || request.Name.Length == 0 || request.MaxPlayers == 0)
            throw new WireException("a second, nameless or seatless room was asked for");

        if (!rooms.TryGetValue((request.Region, request.Name), out var room))
            rooms.Add((request.Region, request.Name), room = new Room(request, now, () => changedRegions.Add(request.Region)));

        if ((room.IsFull ? CloseReason.RoomFull : room.Lock?.Refusal(request.Key, client.Address)) is { } refusal)
        {
            log($"{client} was turned away from {room}: {refusal}");
            client.Close(refusal);
            return;
        }

        watchers.Remove(client);
        client.Member = room.Admit(client, now);
        tickets.Add(client.Member.Ticket, client.Member);
        log($"{client} joined {room} as player {client.Member.Player}");
    }

    public void Remove(Client client)
    {
        watchers.Remove(client);
        if (client.Member is not { Room: var room } member)
            return;

        tickets.Remove(member.Ticket);
        room.Remove(member);
        log($"{client} left {room}: {client.Closed}");
        if (room.IsEmpty)
            rooms.Remove((room.Region, room.Name));
    }

    private void SendChangedLists()
    {
        foreach (string region in changedRegions)
        {
            var list = ListOf(region);
            foreach (var (client, watched) in watchers)
            {
                if (watched == region)
                    client.Send(list);
            }
        }

        changedRegions.Clear();
    }

    private WireWriter ListOf(string region)
    {
        // Keeps the list inside what one message can carry, however much the rooms say about themselves.
        const int MostBytes = 48 * 1024;

        var listings = new WireWriter();
        var count = 0;
        foreach (var room in rooms.Values.Where(room => room.Region == region).Take(Limits.ListedRooms))
        {
            room.Listing.Write(listings);
            count++;
            if (listings.Length > MostBytes)
                break;
        }

        return message.Clear().Begin(FromRelay.RoomList).Count(count).Raw(listings.Written);
    }
}
