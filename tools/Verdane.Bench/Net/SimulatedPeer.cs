using System.Diagnostics;
using System.Net;
using System.Runtime.InteropServices;
using LiteNetLib;
using Verdane.Protocol;

namespace Verdane.Bench;

/// <summary>Sends what a game does while a player and three enemies run in circles, with two remote calls a second.</summary>
internal sealed class SimulatedPeer : IDisposable
{
    private const int ObjectCount = 4;
    private const int WordsInObject = 40;
    private const int TicksBetweenCalls = Limits.TicksPerSecond / 2;
    private const double TickMs = 1000.0 / Limits.TicksPerSecond;
    private const double TransportIntervalMs = 15;

    private static readonly FixedPointCodec<Vector3> Positions = new(0.001f);
    private static readonly FixedPointCodec<Quaternion> Rotations = new(0.001f);

    private readonly LiteNetManager manager;
    private LiteNetPeer server;
    private readonly WireWriter outgoing = new();
    private readonly StateChanges changes = new();
    private readonly int[][] sent = [.. Enumerable.Range(0, ObjectCount).Select(_ => new int[WordsInObject])];
    private readonly int[] words = new int[WordsInObject];
    private readonly int seed;
    private double nextTickMs;
    private double lastTransportMs = NowMs;
    private bool hasRelay;
    private int player;
    private int step;

    public SimulatedPeer(int port, string room, int seed)
    {
        this.seed = seed;
        var countersign = new Countersign();
        var listener = new EventBasedLiteNetListener();
        listener.PeerConnectedEvent += peer =>
        {
            server = peer;
            new JoinRequest(new LobbyId("eu", ""), room, default, Crowd.PeersInRoom, 0, []).Write(outgoing.Begin(ToRelay.JoinRoom));
        };
        listener.PeerDisconnectedEvent += (peer, info) => countersign.TryReturn(peer, info);
        listener.NetworkReceiveEvent += (_, packet, _) => Read(packet.GetRemainingBytesSpan());
        manager = new LiteNetManager(listener, countersign)
        {
            AutoRecycle = true,
            EnableStatistics = true,
            IPv6Enabled = false,
            UseNativeSockets = true,
        };

        // Four share a home. All that begins with 127 is this machine.
        manager.StartInManualMode(new IPAddress([127, 0, 2, (byte)(seed % Crowd.PeersInRoom / 4 + 1)]), IPAddress.IPv6Any, 0);
        server = manager.Connect(new IPEndPoint(IPAddress.Loopback, port), Greeting.Bytes);
    }

    public long BytesReceived => manager.Statistics.BytesReceived;

    public long StateBytes { get; private set; }

    public int CallsSent { get; private set; }

    public List<double> CallDelaysMs { get; } = [];

    private static double NowMs => Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    public void Update(PeerActivity activity)
    {
        manager.PollEvents();
        var now = NowMs;
        if (player != 0 && now >= nextTickMs)
        {
            // Each peer keeps its own phase, as separate machines would.
            var phase = seed * 7.3;
            nextTickMs = (Math.Floor((now - phase) / TickMs) + 1) * TickMs + phase;
            Tick(activity);
        }

        if (outgoing.Length == 0 && now - lastTransportMs < TransportIntervalMs)
            return;

        if (outgoing.Length > 0)
            server.SendInPieces(outgoing.Written);

        outgoing.Clear();
        manager.ManualUpdate((float)(now - lastTransportMs));
        lastTransportMs = now;
    }

    public void Dispose() => manager.Stop();

    private void Tick(PeerActivity activity)
    {
        const float Radius = 10;
        const float MetresPerSecond = 5;

        step += activity == PeerActivity.Resting ? 0 : 1;
        changes.Clear();
        for (var index = 0; index < ObjectCount; index++)
        {
            var angle = seed + index + step * NetRunner.TickSeconds * MetresPerSecond / Radius;
            Positions.Write(words, new Vector3(300 + Radius * MathF.Cos(angle), 20 + MathF.Sin(3 * angle), Radius * MathF.Sin(angle)));
            Rotations.Write(words.AsSpan(Positions.Size), Quaternion.FromYaw(float.RadiansToDegrees(-angle)));
            changes.Add(ObjectIds.Spawned(player, index), words, sent[index]);
        }

        if (!changes.Written.IsEmpty)
            outgoing.Begin(ToRelay.State).Block(changes.Written);

        if (activity == PeerActivity.Resting || (step + seed) % TicksBetweenCalls != 0)
            return;

        var sentAt = activity == PeerActivity.Measured ? NowMs : 0;
        CallsSent += sentAt > 0 ? 1 : 0;
        outgoing.Begin(ToRelay.Call).Unsigned(ObjectIds.Spawned(player, 0)).Byte((byte)CallRoute.Everyone).Count(0);
        outgoing.Block(MemoryMarshal.AsBytes(new Span<double>(ref sentAt)));
    }

    private void Read(ReadOnlySpan<byte> packet)
    {
        var reader = new WireReader(packet);

        // After its welcome, the bare forwarder passes on messages that were meant for a relay.
        while (!reader.IsAtEnd && (hasRelay || player == 0))
        {
            switch ((FromRelay)reader.Byte())
            {
                case FromRelay.State:
                    StateBytes += reader.Block(int.MaxValue).Length;
                    break;
                case FromRelay.Call:
                    _ = (reader.Unsigned(), reader.Unsigned());
                    if (MemoryMarshal.Read<double>(reader.Block(Limits.CallBytes)) is > 0 and var sentAt)
                        CallDelaysMs.Add(NowMs - sentAt);
                    break;
                case FromRelay.Credit:
                    return;
                case FromRelay.Welcome:
                    Enter(Welcome.Read(ref reader));
                    break;
                case FromRelay.Object:
                    ObjectRecord.Read(ref reader);
                    break;
                case FromRelay.PlayerJoined or FromRelay.Clock:
                    reader.Unsigned();
                    break;
                default:
                    throw new InvalidOperationException("A peer was dropped from its room.");
            }
        }
    }

    private void Enter(Welcome welcome)
    {
        player = welcome.Player;
        hasRelay = welcome.Ticket != Guid.Empty;
        for (var index = 0; index < ObjectCount; index++)
        {
            var record = new ObjectRecord { Id = ObjectIds.Spawned(player, index), Template = 1, Words = sent[index] };
            record.Write(outgoing.Begin(ToRelay.Spawn));
        }
    }
}
