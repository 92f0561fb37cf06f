using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>One connection of a modified game. It knows what the room holds, and copies none of it.</summary>
internal sealed class HostileLine : IDisposable
{
    /// <summary>So that all connections get their turn. Friends' games give each player an equal share of their time.</summary>
    private const int MostInFrame = 200;

    private readonly RelayLink link;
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
    }

    public void DespawnAll()
    {
        foreach (var id in Own)
            link.Begin(ToRelay.Despawn).Unsigned(id);

        Own.Clear();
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
                ObjectRecord.Read(ref reader);
                break;
            case FromRelay.Authority:
                _ = (reader.Unsigned(), reader.Unsigned(), reader.Signed());
                break;
            case FromRelay.State:
                reader.Block(int.MaxValue);
                break;
            case FromRelay.Call:
                _ = (reader.Unsigned(), reader.Unsigned());
                reader.Block(Limits.CallBytes);
                break;
            case FromRelay.Properties:
                RoomProperties.Read(ref reader);
                break;
            case FromRelay.PlayerJoined or FromRelay.PlayerLeft or FromRelay.MasterChanged or FromRelay.Clock or FromRelay.Despawned:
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
}
