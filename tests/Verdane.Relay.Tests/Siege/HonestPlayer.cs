using System.Diagnostics;
using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>
/// An honest game whose things tell all the time how late it is. So whoever has not heard of one of them, has lost it, or has a wrong copy finds
/// it too old.
/// </summary>
internal sealed class HonestPlayer : IDisposable
{
    private const int Things = 60;
    private const int WordsInThing = 40;

    /// <summary>How long somebody may take to come in and see everything.</summary>
    private const double SecondsToEnter = 1;

    private readonly RelayLink link;
    private readonly StateChanges changes = new();
    private readonly Dictionary<uint, int[]> copies = [];

    /// <summary>The player's things, as they were last sent. Others may take over all but the figure.</summary>
    private readonly Dictionary<uint, int[]> own = [];
    private readonly double seesAllFrom = Now + SecondsToEnter;
    private double enteredAt;
    private double nextTick;
    private int player;

    public HonestPlayer(RelayAddress relay, string name, string room, Guid key)
    {
        Name = name;
        link = new RelayLink(relay, Handle, TimeSpan.FromSeconds(10));
        new JoinRequest(Siege.Lobby, room, key, Limits.PlayersInRoom, 0, []).Write(link.Begin(ToRelay.JoinRoom));
    }

    public string Name { get; }

    public CloseReason? Closed => link.Closed;

    private static double Now => Stopwatch.GetElapsedTime(0).TotalSeconds;

    private uint Figure => ObjectIds.Spawned(player, 1);

    public void Play()
    {
        link.Receive();
        if (player != 0 && Now >= nextTick && link.Credit > 0)
        {
            nextTick = Math.Max(nextTick + 1.0 / Limits.TicksPerSecond, Now);
            changes.Clear();
            foreach (var (id, sent) in own)
                changes.Add(id, [(int)(Now * 1000)], sent.AsSpan(0, 1));

            link.Begin(ToRelay.State).Block(changes.Written);
        }

        link.Flush();
    }

    /// <summary>For how many seconds the player has not heard of the other, or of one of their things.</summary>
    public double SilenceOf(HonestPlayer other)
    {
        var oldest = Now;
        foreach (var id in other.own.Keys)
            oldest = Math.Min(oldest, copies.TryGetValue(id, out var words) ? words[0] / 1000.0 : 0);

        return Now - Math.Max(oldest, Math.Max(other.enteredAt, seesAllFrom));
    }

    public void Dispose() => link.Dispose();

    private void Handle(FromRelay message, ref WireReader reader)
    {
        switch (message)
        {
            case FromRelay.Welcome:
                Enter(Welcome.Read(ref reader).Player);
                break;
            case FromRelay.Object:
                var record = ObjectRecord.Read(ref reader);
                copies[record.Id] = record.Words;
                GiveUp(record.Id, record.Authority);
                break;
            case FromRelay.Authority:
                GiveUp(reader.Unsigned(), reader.Count(ObjectIds.LastPlayer));
                reader.Signed();
                break;
            case FromRelay.State:
                var block = new WireReader(reader.Block(int.MaxValue));
                for (uint id = 0; !block.IsAtEnd;)
                {
                    id = StateChanges.ReadId(ref block, id);
                    StateChanges.Apply(ref block, copies.GetValueOrDefault(id));
                }

                break;
            case FromRelay.Call:
                _ = (reader.Unsigned(), reader.Unsigned());
                reader.Block(Limits.CallBytes);
                break;
            case FromRelay.Voice:
                _ = (reader.Unsigned(), reader.Unsigned());
                reader.Block(Limits.VoiceFrameBytes);
                break;
            case FromRelay.Properties:
                RoomProperties.Read(ref reader);
                break;
            case FromRelay.PlayerJoined or FromRelay.PlayerLeft or FromRelay.MasterChanged or FromRelay.Clock or FromRelay.Despawned:
                reader.Unsigned();
                break;
            default:
                throw new WireException($"{message} was not expected");
        }
    }

    private void Enter(int number)
    {
        (player, enteredAt) = (number, Now);
        for (var thing = 0; thing < Things; thing++)
        {
            var id = Figure + (uint)thing;
            var succession = id == Figure ? Succession.Never : Succession.Master;
            own[id] = new int[WordsInThing];
            new ObjectRecord { Id = id, Template = 1, Succession = succession, Words = own[id] }.Write(link.Begin(ToRelay.Spawn));
        }
    }

    private void GiveUp(uint id, int authority)
    {
        if (authority != player && id != Figure)
            own.Remove(id);
    }
}
