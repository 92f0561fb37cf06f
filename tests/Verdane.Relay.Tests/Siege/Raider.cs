using System.Diagnostics;
using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>One connection of a hostile home.</summary>
internal sealed class Raider(RelayAddress relay, Raid raid, Random random, IPAddress address, Smuggler layer)
    : RawClient(relay, layer: layer, address: address, waits: false)
{
    private const int LargestPacket = 8 * 1024;
    private const int SlowPause = 3000;

    private readonly Forger forger = new(random);
    private readonly JunkDatagrams datagrams = new();
    private readonly string room = raid.Room switch
    {
        Raid.Apart => $"{raid.Room} {random.Next()}",
        Raid.Own => $"Home {raid.Home}",
        _ => raid.Room,
    };

    private readonly WireWriter message = new();
    private long steppedAt = Stopwatch.GetTimestamp();
    private double pause;
    private bool hasEntered;
    private int acts;

    /// <summary>Whether everything has been sent at least once.</summary>
    public bool HasSaidAll => IsDone || acts > 2;

    public bool IsDone { get; private set; }

    private bool IsOutside => room.Length == 0;

    public void Play()
    {
        if (acts > 0 && pause <= 0 && raid.Pace == Pace.Dead)
            return;

        var elapsed = Stopwatch.GetElapsedTime(steppedAt).TotalMilliseconds;
        if (acts > 0 && elapsed < SlowPause && raid.Pace == Pace.Slow)
            return;

        steppedAt = Stopwatch.GetTimestamp();
        Step(elapsed);
        pause -= elapsed;
        if (Closed is not null)
            IsDone = true;
        else if (!hasEntered && IsConnected)
            Enter();
        else if (hasEntered && pause <= 0 && (IsOutside || (forger.Welcome is not null && (Credit > 0 || raid.Pace == Pace.Unbound))))
            Act();
    }

    /// <summary>What comes after the welcome tells a modified game nothing that it needs.</summary>
    protected override void Keep(ReadOnlySpan<byte> packet)
    {
        var reader = new WireReader(packet);
        while (!IsOutside && forger.Welcome is null && !reader.IsAtEnd)
        {
            switch ((FromRelay)reader.Byte())
            {
                case FromRelay.Object:
                    forger.Learn(ObjectRecord.Read(ref reader));
                    break;
                case FromRelay.Welcome:
                    forger.Welcome = Welcome.Read(ref reader);
                    break;
                default:
                    return;
            }
        }
    }

    private void Enter()
    {
        hasEntered = true;
        message.Clear();
        if (!IsOutside)
            new JoinRequest(Siege.Lobby, room, default, Limits.PlayersInRoom, 0, []).Write(message.Begin(ToRelay.JoinRoom));

        forger.Write(new Deed(ToRelay.ChatSignIn, IsLarge: false, IsOwn: false), message);
        forger.Write(new Deed(ToRelay.ChatSubscribe, IsLarge: false, IsOwn: false), message);
        Send(message);
    }

    private void Act()
    {
        const int CalmPause = 25;
        const int ShortPause = 5;
        pause = raid.Pace == Pace.Calm ? CalmPause : ShortPause;
        layer.IsDeaf = raid.Pace == Pace.Deaf;
        if (acts++ == 0)
            Say(raid.First, atLeast: 0);
        else if (raid.Pace is Pace.Slow or Pace.Deaf)
            return;
        else if (raid.Instead is { } junk)
            Dump(junk);
        else if (raid.Then is [{ Kind: ToRelay.Voice }])
            Say(raid.Then, atLeast: 0, isVoice: true);
        else if (raid.Then.Length > 0)
            Say(raid.Then, raid.Pace switch { Pace.Greedy => Math.Min(Credit, LargestPacket), Pace.Unbound => LargestPacket, _ => 0 });
        else
            IsDone = true;
    }

    private void Dump(Junk junk)
    {
        const int Datagrams = 6;
        const int Crumbs = 6000;
        for (var count = 0; count < (junk == Junk.Crumbs ? Crumbs : Datagrams); count++)
        {
            if (junk == Junk.Crumbs)
                Send([(byte)ToRelay.AskReceipt]);
            else
                SendUnconnected(datagrams.Next(junk));
        }
    }

    private void Say(Deed[] deeds, int atLeast, bool isVoice = false)
    {
        message.Clear();
        do
            Array.ForEach(deeds, deed => forger.Write(deed, message));
        while (message.Length < atLeast);

        if (isVoice)
            SendUnreliably(message);
        else if (Credit > 0)
            SendWhenAllowed(message);
        else
            Send(message);
    }
}
