/*
 * Runs the relay's transport and its main loop. TryStart opens the port and starts the thread, on
 * which Run repeats one round until Dispose sets isStopping. Within a round PollEvents raises the
 * listener's events, so Admit, Receive and AnswerPing run on that thread too; then places.Serve
 * has the switchboard handle messages, and SendBatches clears out closed clients and ends the
 * round for the rest. The collections therefore need no lock, while isStopping and hasPlayers are
 * volatile because other threads share them with the loop.
 */
using System.Diagnostics;
using System.Net;
using LiteNetLib;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>A running relay. One thread does everything in short rounds: read what came, act on it, send each game one batch.</summary>
public sealed class RelayServer : IDisposable
{
    /// <summary>Longer rounds add delay; shorter ones send more and smaller packets.</summary>
    private const int RoundMilliseconds = 8;

    private readonly RelayOptions options;
    private readonly Refusals refusals;
    private readonly LiteNetManager manager;
    private readonly Gate gate;
    private readonly Switchboard switchboard;
    private readonly List<Client> clients = [];
    private readonly Places places;
    private readonly Countersigns countersigns = new();

    /// <summary>Whose connections the transport keeps, by where they are.</summary>
    private readonly Dictionary<IPEndPoint, Client> connected = [];
    private readonly Meter sent = new();
    private readonly Thread thread;
    private volatile bool isStopping;
    private volatile bool hasPlayers;

    private RelayServer(RelayOptions options)
    {
        this.options = options;
        switchboard = new Switchboard(sent, options.Log);
        places = new Places(options.MaxConnectionsPerAddress);
        refusals = new Refusals(options.Log);
        gate = new Gate(connected);
        thread = new Thread(Run) { Name = "Relay", IsBackground = true };

        var listener = new EventBasedLiteNetListener();
        listener.ConnectionRequestEvent += Admit;
        listener.NetworkReceiveEvent += Receive;
        listener.NetworkReceiveUnconnectedEvent += AnswerPing;
        listener.PeerDisconnectedEvent += (peer, info) =>
        {
            if (peer.Tag is not Client client)
                return;

            connected.Remove(peer);
            gate.Signers.Remove(Gate.KeyOf(client.Countersign));
            client.Part(info.Reason == DisconnectReason.Timeout ? CloseReason.TimedOut : CloseReason.Left);
        };
        manager = new LiteNetManager(listener, gate)
        {
            AutoRecycle = true,
            UseNativeSockets = true,
            UnconnectedMessagesEnabled = true,
            IPv6Enabled = !options.LoopbackOnly,
            MaxPacketPerManualReceive = 4096,
            DisconnectTimeout = (int)options.Timeout.TotalMilliseconds,
        };
    }

    /// <summary>How games on this machine reach the relay.</summary>
    public RelayAddress LocalAddress => RelayAddress.Loopback(manager.LocalPort);

    /// <summary>Whether anybody is in a room. Safe on any thread.</summary>
    public bool HasPlayers => hasPlayers;

    /// <summary>Starts a relay, or gives null if its port cannot be opened.</summary>
    public static RelayServer? TryStart(RelayOptions options)
    {
        var relay = new RelayServer(options);
        // In manual mode the transport has no thread of its own, and Run has to drive it. The
        // relay's thread starts only after this has succeeded, so a relay that is given out can be
        // joined by Dispose.
        if (!relay.manager.StartInManualMode(options.LoopbackOnly ? IPAddress.Loopback : IPAddress.Any, IPAddress.IPv6Any, options.Port))
            return null;

        var version = typeof(RelayServer).Assembly.GetName().Version!.ToString(3);
        options.Log($"Relay {version} listening on UDP port {relay.manager.LocalPort}{(options.LoopbackOnly ? " for this machine only" : "")}");
        relay.thread.Start();
        return relay;
    }

    /// <summary>Tells every game that the relay is stopping, and waits for its thread.</summary>
    public void Dispose()
    {
        // The loop looks at the flag once a round, so the wait lasts until that round and the
        // farewell after it are done. Called on the relay's own thread, as from Log, this would
        // wait for itself for ever.
        isStopping = true;
        thread.Join();
    }

    private void Run()
    {
        var clock = Stopwatch.StartNew();
        var last = TimeSpan.Zero;
        while (!isStopping)
        {
            var now = clock.Elapsed;
            switchboard.Advance(now);
            places.Advance(now - last);
            manager.PollEvents();
            places.Serve(switchboard.HandleNext);
            SendBatches(now - last);
            hasPlayers = switchboard.HasPlayers;
            // Comes after the batches, so that the transport can send them in this round instead
            // of the next.
            manager.ManualUpdate((float)(now - last).TotalMilliseconds);
            last = now;
            // A round that took 3 ms sleeps for 5; after one that took 12 the next begins at once.
            Thread.Sleep(Math.Max(0, RoundMilliseconds - (int)(clock.Elapsed - now).TotalMilliseconds));
        }

        // The reason has to go out before Stop closes the sockets.
        manager.DisconnectAll([(byte)CloseReason.RelayStopped]);
        manager.Stop();
        options.Log("Relay stopped");
    }

    private void SendBatches(TimeSpan elapsed)
    {
        // Closed clients go here, between messages, so that no room loses a member while it is being walked.
        for (var i = clients.Count - 1; i >= 0; i--)
        {
            if (clients[i].Closed is null)
                continue;

            switchboard.Remove(clients[i]);
            clients[i].Hangup();
            places.Return(clients[i].Address, clients[i].Closed == CloseReason.Flooding);
            // Going from the last index to the first, a removal shifts only clients that were
            // already looked at.
            clients.RemoveAt(i);
        }

        foreach (var client in clients)
            client.EndRound(elapsed);
    }

    /// <summary>
    /// Without the right countersign a request is refused, and the refusal carries the one for its
    /// endpoint. A game that asks again with it behind the greeting gets as far as the limits. No
    /// Client is made and no place is taken before that.
    /// </summary>
    private void Admit(LiteConnectionRequest request)
    {
        var greeting = request.Data.GetRemainingBytes();
        if (!greeting.AsSpan().StartsWith(Greeting.Bytes))
        {
            TurnAway(request, CloseReason.WrongVersion, Refusals.Misfit(greeting));
            return;
        }

        var countersign = greeting[Greeting.Bytes.Length..];
        if (!countersigns.IsRight(countersign, request.RemoteEndPoint))
            request.RejectForce(countersigns.For(request.RemoteEndPoint));
        else if (!places.HasOneFor(request.RemoteEndPoint.Address))
            TurnAway(request, CloseReason.RelayFull, "its address has too many connections, or too many new ones");
        else if (clients.Count >= options.MaxConnections)
            TurnAway(request, CloseReason.RelayFull, "the relay is full");
        else if (request.Accept() is { } peer)
            Welcome(peer, countersign);
    }

    /// <summary>
    /// Each entry made here is undone elsewhere: connected and gate.Signers when the transport
    /// reports the disconnect, clients and the place in SendBatches.
    /// </summary>
    private void Welcome(LiteNetPeer peer, byte[] countersign)
    {
        var client = new Client(peer, countersign, places.Take(peer.Address), sent, options.Timeout);
        peer.Tag = client;
        clients.Add(client);
        connected[peer] = client;
        gate.Signers[Gate.KeyOf(countersign)] = client;
    }

    private void TurnAway(LiteConnectionRequest request, CloseReason reason, string explanation)
    {
        refusals.Report(request.RemoteEndPoint.Address, explanation);
        request.RejectForce([(byte)reason]);
    }

    private void Receive(LiteNetPeer peer, NetPacketReader packet, DeliveryMethod delivery)
    {
        if (peer.Tag is not Client client)
            return;

        // AutoRecycle takes the packet back once this method returns, so the span must not be
        // kept. Voice reaches the switchboard at once, ahead of whatever places.Serve handles in
        // the same round.
        if (delivery == DeliveryMethod.Unreliable)
            switchboard.HandleVoice(client, packet.GetRemainingBytesSpan());
        else
            client.Receive(packet.GetRemainingBytesSpan());
    }

    /// <summary>
    /// LocalRelay takes silence to such a question as a sign that no relay runs here, and tries to
    /// start one.
    /// </summary>
    private void AnswerPing(IPEndPoint sender, NetPacketReader packet, UnconnectedMessageType type)
    {
        // The answer is no larger than the question, so a forged sender gains nothing.
        if (Greeting.IsFromGame(packet.GetRemainingBytesSpan()))
            manager.SendUnconnectedMessage(Greeting.Answer, sender);
    }
}
