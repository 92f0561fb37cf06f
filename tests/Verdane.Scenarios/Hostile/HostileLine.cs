using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>One connection of a modified game. It knows what the room holds, and shows none of it.</summary>
internal sealed class HostileLine : IDisposable
{
    /// <summary>So that all connections get their turn. Friends' games give each player an equal share of their time.</summary>
    private const int MostInFrame = 200;

    private readonly RelayLink link;
    private readonly Dictionary<uint, ObjectRecord> things = [];
    private readonly StateChanges changes = new();
    private int lastSerial;

    /// <param name="room">The name of the honest games' room.</param>
    public HostileLine(string room)
    {
        link = new RelayLink(NetSettings.Relay, Handle, NetSettings.Timeout);
        new JoinRequest(NetSettings.Lobby, room, Guid.Empty, Limits.PlayersInRoom, RoomRequest.NoScene, []).Write(link.Begin(ToRelay.JoinRoom));
    }

    /// <summary>Zero until the room has let it in.</summary>
    public int Player { get; private set; }

    public CloseReason? Closed => link.Closed;

    /// <summary>What it has spawned and may despawn.</summary>
    public List<uint> Own { get; } = [];

    /// <summary>How much it has spawned and called.</summary>
    public int Acts { get; private set; }

    private bool CanSend => Player != 0 && Closed is null && link.Credit > Limits.CallBytes;

    /// <summary>Does something again and again in a frame, for as long as the relay takes it and there is something to do.</summary>
    public void Repeat(Func<HostileLine, bool> act)
    {
        for (var count = 0; count < MostInFrame && CanSend && act(this);)
            count++;
    }

    public uint ReserveIds(int count)
    {
        lastSerial += count;
        return ObjectIds.Spawned(Player, lastSerial - count + 1);
    }

    public uint NextId(int ahead = 0) => ObjectIds.Spawned(Player, lastSerial + 1 + ahead);

    public void Spawn(ObjectRecord record)
    {
        Acts++;
        record.Write(link.Begin(ToRelay.Spawn));
        record.Authority = Player;
        things[record.Id] = record;
    }

    /// <summary>Spawns an object that no game can show, and each has to keep.</summary>
    public uint SpawnLargest()
    {
        var record = new ObjectRecord { Id = ReserveIds(1), Words = [.. Enumerable.Repeat(int.MaxValue, Limits.WordsInObject)] };
        Spawn(record);
        Own.Add(record.Id);
        return record.Id;
    }

    /// <summary>Asks for a thing, also for its own. Whoever asks first is given it, so what follows is sent as if it were this one's.</summary>
    public void Ask(uint id)
    {
        Acts++;
        var thing = things[id];
        link.Begin(ToRelay.RequestAuthority).Unsigned(id).Signed(thing.Term);
        thing.Authority = Player;
        thing.Term++;
    }

    /// <summary>Takes a thing from those players, or from nobody. False if it has another holder, or is not to be had.</summary>
    public bool TakeFrom(int[] players, uint id)
    {
        if (!things.TryGetValue(id, out var thing))
            return false;
        if (thing.Succession != Succession.Never && (thing.Authority == 0 || players.Contains(thing.Authority)))
            Ask(id);
        return thing.Authority == Player;
    }

    /// <summary>Takes something that others have. False if there is nothing more to take.</summary>
    /// <param name="template">Which, or null for anything.</param>
    public bool TakeAnother(int? template = null)
    {
        foreach (var thing in things.Values)
        {
            if (thing.Authority == Player || thing.Succession == Succession.Never || (template ?? thing.Template) != thing.Template)
                continue;

            Ask(thing.Id);
            return true;
        }

        return false;
    }

    /// <summary>Changes some of a thing's state, from that word on.</summary>
    public void Write(uint id, int start, ReadOnlySpan<int> words)
    {
        Acts++;
        var known = things[id].Words;
        var state = known.ToArray();
        words.CopyTo(state.AsSpan(start));
        changes.Clear();
        changes.Add(id, state, known);
        if (!changes.Written.IsEmpty)
            link.Begin(ToRelay.State).Block(changes.Written);
    }

    public void DespawnAll()
    {
        foreach (var id in Own)
            link.Begin(ToRelay.Despawn).Unsigned(id);

        Own.Clear();
    }

    /// <summary>Leaves with nobody what it has taken.</summary>
    public void GiveUpAll()
    {
        foreach (var thing in things.Values)
        {
            if (thing.Authority == Player)
                link.Begin(ToRelay.ReleaseAuthority).Unsigned(thing.Id);
        }
    }

    public void Call(uint target, CallRoute route, int player, ReadOnlySpan<byte> payload)
    {
        Acts++;
        link.Begin(ToRelay.Call).Unsigned(target).Byte((byte)route).Count(player).Block(payload);
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        link.Flush();
        link.Receive();
    }

    public void Dispose() => link.Dispose();

    private void Handle(FromRelay message, ref WireReader reader)
    {
        switch (message)
        {
            case FromRelay.Welcome:
                Player = Welcome.Read(ref reader).Player;
                break;
            case FromRelay.Object:
                var thing = ObjectRecord.Read(ref reader);
                things[thing.Id] = thing;
                break;
            case FromRelay.Authority:
                var (id, authority, term) = (reader.Unsigned(), (int)reader.Unsigned(), reader.Signed());
                if (things.TryGetValue(id, out var passed))
                    (passed.Authority, passed.Term) = (authority, term);
                break;
            case FromRelay.Despawned:
                things.Remove(reader.Unsigned());
                break;
            case FromRelay.State:
                Follow(reader.Block(int.MaxValue));
                break;
            case FromRelay.Call:
                _ = (reader.Unsigned(), reader.Unsigned());
                reader.Block(Limits.CallBytes);
                break;
            case FromRelay.Properties:
                RoomProperties.Read(ref reader);
                break;
            case FromRelay.PlayerJoined or FromRelay.PlayerLeft or FromRelay.MasterChanged or FromRelay.Clock:
                reader.Unsigned();
                break;
            case FromRelay.Voice:
                _ = (reader.Unsigned(), reader.Unsigned());
                reader.Block(Limits.VoiceFrameBytes);
                break;
            default:
                throw new WireException($"{message} was not expected");
        }
    }

    private void Follow(ReadOnlySpan<byte> block)
    {
        var reader = new WireReader(block);
        for (uint id = 0; !reader.IsAtEnd;)
        {
            id = StateChanges.ReadId(ref reader, id);
            StateChanges.Apply(ref reader, things.GetValueOrDefault(id)?.Words);
        }
    }
}
