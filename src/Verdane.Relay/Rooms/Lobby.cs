/*
 * Keeps the open rooms by lobby and name, moves clients from watching a list into a room, and
 * sends out lists that have changed. A room reports a change through the callback that Join gives
 * it, which only marks its lobby; Advance later sends one list for however many changes came
 * within the interval. Advance also sets the time that Join hands to rooms. Remove has to be
 * called for a client that goes, whether it was watching or playing.
 */
using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>The rooms of every lobby, and the clients that watch a lobby's list.</summary>
internal sealed class Lobby(Action<string> log)
{
    private static readonly TimeSpan ListInterval = TimeSpan.FromMilliseconds(250);
    private static readonly TimeSpan ClockInterval = TimeSpan.FromSeconds(2);

    private readonly Dictionary<(LobbyId Lobby, string Name), Room> rooms = [];
    private readonly Dictionary<Client, LobbyId> watchers = [];
    private readonly Dictionary<Guid, Member> tickets = [];
    private readonly HashSet<LobbyId> changedLobbies = [];
    /// <summary>
    /// Watchers that are due a list. Those whose home cannot pay stay here until a later round,
    /// even if nothing changes again.
    /// </summary>
    private readonly HashSet<Client> outdated = [];
    /// <summary>
    /// ListOf clears and returns this one writer, so a list must be sent before the next is made.
    /// </summary>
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
            // Rooms get the time that really passed, such as 2.1 seconds, and so lastClock may
            // move only after them.
            foreach (var room in rooms.Values)
                room.Advance(now, now - lastClock);

            lastClock = now;
        }
    }

    public void Watch(Client client, LobbyId lobby)
    {
        if (client.Member is not null || !watchers.TryAdd(client, lobby))
            throw new WireException("the lobby was joined twice, or from a room");

        client.Send(ListOf(lobby));
    }

    public void Join(Client client, JoinRequest request)
    {
        if (client.Member is not null || request.Name.Length == 0 || request.MaxPlayers == 0)
            throw new WireException("a second, nameless or seatless room was asked for");

        if (!rooms.TryGetValue((request.Lobby, request.Name), out var room))
            rooms.Add((request.Lobby, request.Name), room = new Room(request, client.Address, now, () => changedLobbies.Add(request.Lobby)));

        if ((room.IsFull ? CloseReason.RoomFull : room.Lock?.Refusal(request.Key, client.Address)) is { } refusal)
        {
            log($"{client} was turned away from {room}: {refusal}");
            client.Close(refusal);
            return;
        }

        watchers.Remove(client);
        var member = room.Admit(client, now);
        tickets.Add(member.Ticket, member);
        log($"{client} joined {room} as player {member.Player}");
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
            rooms.Remove((room.Lobby, room.Name));
    }

    private void SendChangedLists()
    {
        outdated.UnionWith(watchers.Where(watcher => changedLobbies.Contains(watcher.Value)).Select(static watcher => watcher.Key));
        // Whoever has gone or joined a room drops out here; the lookup below would throw for a
        // client that is no longer in watchers.
        outdated.IntersectWith(watchers.Keys);
        changedLobbies.Clear();

        // A home that has had too much sees later what is new.
        foreach (var readers in outdated.Where(static client => client.Home.Account.CanPay).ToLookup(client => watchers[client]))
        {
            var list = ListOf(readers.Key);
            foreach (var reader in readers)
            {
                reader.Send(list);
                reader.Home.Account.Charge(list.Length);
                // Allowed during the loop because ToLookup has already read outdated to its end.
                outdated.Remove(reader);
            }
        }
    }

    private WireWriter ListOf(LobbyId lobby)
    {
        // Keeps the list inside what one message can carry.
        const int MostBytes = 48 * 1024;

        // Addresses and their neighbourhoods take turns, so that nobody fills the list with rooms of their own.
        var turns = TakeTurns(rooms.Values.Where(room => room.Lobby == lobby), static room => room.OpenedFrom);
        turns = TakeTurns(turns, static room => Client.NeighbourhoodOf(room.OpenedFrom));
        var listings = new WireWriter();
        var count = 0;
        foreach (var room in turns.Take(Limits.ListedRooms))
        {
            room.Listing.Write(listings);
            count++;
            // Checked after writing, so the list can pass the mark by one listing, no more.
            if (listings.Length > MostBytes)
                break;
        }

        return message.Clear().Begin(FromRelay.RoomList).Count(count).Raw(listings.Written);
    }

    /// <summary>
    /// Sorts by each room's place within its own group, and as the sort is stable, groups keep
    /// their order within a turn. If A opened a1, a2 and a3 and B opened b1, the result is a1, b1,
    /// a2, a3.
    /// </summary>
    private static IEnumerable<Room> TakeTurns(IEnumerable<Room> rooms, Func<Room, IPAddress> openedFrom) => rooms
        .GroupBy(openedFrom)
        .SelectMany(static opened => opened.Index())
        .OrderBy(static turn => turn.Index)
        .Select(static turn => turn.Item);
}
