using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using LiteNetLib;
using LiteNetLib.Layers;
using Verdane.Protocol;

namespace Verdane.Relay.Tests;

public sealed class RelayDefenceTests : IDisposable
{
    private readonly ConcurrentQueue<string> log = new();
    private readonly List<RawClient> clients = [];
    private readonly RelayServer relay;

    public RelayDefenceTests() =>
        relay = RelayServer.TryStart(
            new RelayOptions { Port = 0, LoopbackOnly = true, Timeout = TimeSpan.FromMinutes(2), Log = log.Enqueue })!;

    public static TheoryData<string, byte[]> BadMessages => new()
    {
        { "unknown", [99] },
        { "cut short", [(byte)ToRelay.Call, 1] },
        { "oversized call", new WireWriter().Begin(ToRelay.Call).Unsigned(1).Byte(0).Count(0).Block(new byte[513]).Written.ToArray() },
        { "another player's id", Spawn(ObjectIds.Spawned(2, 1)).Written.ToArray() },
        { "another player's nested objects", Spawn(ObjectIds.Spawned(1, ObjectIds.LastSerial), nestedCount: 3).Written.ToArray() },
        {
            "a second figure",
            Spawn(ObjectIds.Spawned(1, 1), isFigure: true).Raw(Spawn(ObjectIds.Spawned(1, 2), isFigure: true).Written).Written.ToArray()
        },
        { "a chest that nobody else may open", Spawn(ObjectIds.InScene(1), succession: Succession.Never).Written.ToArray() },
        { "a room that says too much", Describe(new string('\u4e00', Limits.NameLength)) },
        { "chat before signing in", new WireWriter().Begin(ToRelay.ChatPublish).Name("General").Text("hi").Written.ToArray() },
    };

    public void Dispose()
    {
        clients.ForEach(client => client.Dispose());
        relay.Dispose();

        // A stack trace in the log is a fault of the relay's own that it merely survived.
        Assert.DoesNotContain(log, line => line.Contains("Exception"));
    }

    [Theory]
    [MemberData(nameof(BadMessages))]
    public void ABadMessageEndsTheConnectionWithAReason(string room, byte[] message)
    {
        var client = Connect().Join(room);
        client.Send(message);

        Assert.Equal(CloseReason.BadMessage, client.AwaitClose());
    }

    [Theory]
    [InlineData(-1, "older")]
    [InlineData(1, "newer")]
    public void AnotherVersionIsTurnedAwayAndTheLogSaysOnceWhichIsOlder(int difference, string expected)
    {
        byte[] greeting = [.. Greeting.Bytes[..^1], (byte)(Limits.Version + difference)];
        Assert.Equal(CloseReason.WrongVersion, Connect(greeting).Closed);
        Assert.Equal(CloseReason.WrongVersion, Connect(greeting).Closed);
        Assert.Contains(expected, Assert.Single(log, line => line.Contains("turned away")));
    }

    [Fact]
    public void AFloodEndsTheConnection()
    {
        var client = Connect().Join("Room");
        var message = new WireWriter().Begin(ToRelay.State).Block(new byte[30_000]);
        for (var count = 0; count < 600; count++)
            client.Send(message);

        Assert.Equal(CloseReason.Flooding, client.AwaitClose());
    }

    [Fact]
    public void EndlessSpawningEndsOnlyTheSpawner()
    {
        var (hoarder, bystander) = (Connect().Join("Room"), Connect().Join("Room"));
        for (var serial = 0; serial < Limits.ObjectsInRoom; serial++)
            hoarder.Send(Spawn(ObjectIds.Spawned(1, serial)));
        Assert.Equal(CloseReason.Flooding, hoarder.AwaitClose());

        bystander.Send(Spawn(ObjectIds.Spawned(2, 1)).Raw(Describe("still on")));
        bystander.Until(() => bystander.HasReceived("still on"u8));
        Assert.Null(bystander.Closed);
    }

    /// <summary>Each of them stores as much as one address may, and leaves before it is too much.</summary>
    [Fact]
    public void WhatVisitorsLeaveBehindMakesWayForThosePlaying()
    {
        var resident = Connect().Join("Room");
        resident.Send(Spawn(ObjectIds.Spawned(1, 1), words: Marked(1)));
        AwaitEcho(resident);
        for (var visit = 0; visit < 16; visit++)
        {
            var visitor = ConnectFrom(2 + visit % 8).Join("Room");
            for (var serial = 0; serial < 7; serial++)
                visitor.Send(Spawn(ObjectIds.Spawned(visit + 2, serial), words: new int[Limits.WordsInObject]));
            AwaitEcho(visitor);
            Assert.Null(visitor.Closed);
            visitor.Dispose();
        }

        var late = Connect().Join("Room");
        late.Until(() => late.HasReceived(Bytes(Marked(1))));
        var cleared = new WireWriter().Begin(FromRelay.Despawned).Unsigned(ObjectIds.Spawned(2, 0));
        resident.Until(() => resident.HasReceived(cleared.Written));
        Assert.Null(resident.Closed);
    }

    /// <summary>The one who stores too much goes. Then those are left who do not, and the host has most, as they run the island.</summary>
    [Fact]
    public void BehindOneAddressNobodyIsDroppedForStoringWhatPlayNeeds()
    {
        var (host, hoarder) = (Connect().Join("Room"), Connect().Join("Room"));
        host.Send(Spawn(ObjectIds.Spawned(1, 1), words: new int[Limits.WordsInObject]));
        for (var serial = 0; serial < 5; serial++)
            hoarder.Send(Spawn(ObjectIds.Spawned(2, serial), words: new int[Limits.WordsInObject]));
        AwaitEcho(host, hoarder);

        RawClient neighbour;
        var player = 2;
        var refusal = new WireWriter();
        do
        {
            neighbour = Connect().Join("Room");
            var id = ObjectIds.Spawned(++player, 1);
            neighbour.Send(Spawn(id, words: new int[2000], isFigure: true));
            AwaitEcho(neighbour);
            Assert.Null(neighbour.Closed);
            refusal.Clear().Begin(FromRelay.Despawned).Unsigned(id);
        }
        while (!neighbour.HasReceived(refusal.Written));

        Assert.Equal(CloseReason.Flooding, hoarder.AwaitClose());
        host.Send(Describe("still on"));
        host.Until(() => host.HasReceived("still on"u8));
    }

    [Fact]
    public void ManyVisitorsWhoEachLeaveLittleMakeWayToo()
    {
        var budget = new ObjectBudget([]);
        var (visits, hoarder) = (0u, default(Tab));
        for (; visits < 1000 && hoarder is null; visits++)
        {
            var visitor = new Tab(new IPAddress(visits));
            budget.TryTake(new ObjectRecord { Id = visits, Words = new int[1000] }, visitor, out hoarder);
            budget.Leave(visitor);
        }

        Assert.InRange(visits, 100u, 300u);
    }

    /// <summary>The thief takes as much as play makes of it and no more, and what the friend then lays down stays.</summary>
    [Fact]
    public void WhatAPlayerTakesOverCountsForThemAndNotForWhoeverLaidItDown()
    {
        const int Each = 4;
        var quota = new ObjectQuota(Kind: 1, Each, Left: Each);
        var (friend, thief) = (Connect().Join("Room"), ConnectFrom(2).Join("Room"));
        for (var round = 0; round < 3; round++)
        {
            var (things, thefts) = (new WireWriter(), new WireWriter());
            for (var serial = round * Each; serial < (round + 1) * Each; serial++)
            {
                things.Raw(Spawn(ObjectIds.Spawned(1, serial), quota: quota).Written);
                thefts.Begin(ToRelay.RequestAuthority).Unsigned(ObjectIds.Spawned(1, serial)).Signed(0);
            }

            Finish(friend, things, $"laid down {round}");
            Finish(thief, thefts, $"taken {round}");
        }

        Assert.False(WasRefused(serial: 2 * Each - 1));
        Assert.True(WasRefused(serial: 2 * Each));
        thief.Dispose();
        var exchange = new WireWriter().Begin(ToRelay.Despawn).Unsigned(ObjectIds.Spawned(1, Each));
        Finish(friend, exchange.Raw(Spawn(ObjectIds.Spawned(1, 99), quota: quota).Written), "over");
        Assert.False(WasRefused(serial: 99));

        void Finish(RawClient player, WireWriter message, string mark)
        {
            message.Begin(ToRelay.Call).Unsigned(ObjectIds.Spawned(1, 0)).Byte((byte)CallRoute.Everyone).Count(0);
            player.Send(message.Block(Encoding.UTF8.GetBytes(mark)));
            player.Until(() => player.HasReceived(Encoding.UTF8.GetBytes(mark)));
        }

        bool WasRefused(int serial) =>
            friend.HasReceived(new WireWriter().Begin(FromRelay.Despawned).Unsigned(ObjectIds.Spawned(1, serial)).Written);
    }

    /// <summary>It is short, but would take long to tell of, as it claims to hold many others.</summary>
    [Fact]
    public void WhatARoomRefusesCostsOnlyItsSender()
    {
        var (bystander, vandal) = (Connect().Join("Room"), Connect().Join("Room"));
        var refusal = new WireWriter().Begin(FromRelay.Despawned).Unsigned(ObjectIds.Spawned(2, 255));
        vandal.Send(Spawn(ObjectIds.Spawned(2, 1), nestedCount: 255, isFigure: true));
        vandal.Until(() => vandal.HasReceived(refusal.Written));
        AwaitEcho(bystander);
        Assert.False(bystander.HasReceived(refusal.Written));
    }

    /// <summary>The vandal has described the map first, while the host was still loading it.</summary>
    [Fact]
    public void WhoeverOpenedTheRoomSaysWhatItsMapHoldsAndNobodyTakesItAway()
    {
        var (host, vandal) = (Connect().Join("Room"), Connect().Join("Room"));
        var id = ObjectIds.InScene(1);
        var removal = new WireWriter().Begin(ToRelay.RequestAuthority).Unsigned(id).Signed(0).Begin(ToRelay.Despawn).Unsigned(id);
        vandal.Send(Spawn(id, words: Marked(1)).Raw(removal.Written));
        AwaitEcho(vandal);

        host.Send(Spawn(id, words: Marked(2)));
        AwaitEcho(host);
        vandal.Send(removal);
        AwaitEcho(vandal);
        var late = Connect().Join("Room");
        late.Until(() => late.HasReceived(Bytes(Marked(2))));
        Assert.False(host.HasReceived(Bytes(Marked(1))));
    }

    [Fact]
    public void PassingALargeObjectToAndFroTellsTheOthersOnlyWhoseItIs()
    {
        var (vandal, bystander) = (Connect().Join("Room"), Connect().Join("Room"));
        var id = ObjectIds.Spawned(1, 1);
        vandal.Send(Spawn(id, words: [.. Enumerable.Repeat(int.MaxValue, Limits.WordsInObject)]));
        var message = new WireWriter();
        for (var term = 0; term < 20; term++)
            message.Begin(ToRelay.ReleaseAuthority).Unsigned(id).Begin(ToRelay.RequestAuthority).Unsigned(id).Signed(term);
        vandal.Send(message);
        AwaitEcho(vandal);

        AssertStillOn(bystander, player: 2);
        Assert.InRange(bystander.BytesReceived, Limits.WordsInObject, 10 * Limits.WordsInObject);
    }

    /// <summary>Whether they share an address, each asking little enough, or come from several.</summary>
    [Theory]
    [InlineData(19, 15, true)]
    [InlineData(3, 110, false)]
    public void FloodingMembersGoAndTheirVictimStays(int count, int packets, bool share)
    {
        var victim = Connect().Join("Room");
        var id = ObjectIds.Spawned(1, 1);
        victim.Send(Spawn(id));
        AwaitEcho(victim);
        var talkers = Enumerable.Range(0, 4).Select(talker => ConnectFrom(100 + talker).Join("Room")).ToList();
        var flooders = Enumerable.Range(0, count).Select(flooder => ConnectFrom(share ? 2 : 2 + flooder).Join("Room")).ToList();
        var calls = new WireWriter();
        for (var call = 0; call < 60; call++)
            calls.Begin(ToRelay.Call).Unsigned(id).Byte((byte)CallRoute.Authority).Count(0).Block(new byte[Limits.CallBytes]);

        // The victim reads nothing meanwhile.
        for (var packet = 0; packet < packets; packet++)
            flooders.ForEach(flooder => flooder.Send(calls));
        AwaitEcho([.. flooders]);
        Assert.Equal(CloseReason.Flooding, flooders[0].AwaitClose());

        // Nor may what they leave behind bring the victim down once the others, who do no harm, go on talking.
        foreach (var talker in talkers)
        {
            for (var packet = 0; packet < 16; packet++)
                talker.SendWhenAllowed(calls);
            AwaitEcho(talker);
            Assert.Null(talker.Closed);
        }

        victim.Send(Spawn(ObjectIds.Spawned(1, 2)).Raw(Describe("still on")));
        victim.Until(() => victim.HasReceived("still on"u8));
        Assert.Null(victim.Closed);
    }

    /// <summary>Five neighbours send all that the relay lets them, and a sixth comes when they have used up what their address has at once.</summary>
    [Fact]
    public void WhoeverKeepsWithinTheirCreditStaysAndHasAnEqualPart()
    {
        var neighbours = Enumerable.Range(0, 5).Select(_ => Connect().Join("Room")).ToList();
        var listener = ConnectFrom(2).Join("Room");
        var message = new WireWriter().Begin(ToRelay.State).Block(new byte[3999]);
        var sent = new Dictionary<RawClient, int>();
        SendFor(seconds: 3);
        Assert.InRange(sent.Values.Sum(), 3 << 17, 3 << 18);

        // Each may have some messages waiting at the relay, and the newcomer has to catch up with that.
        neighbours.Add(Connect().Join("Room"));
        SendFor(seconds: 1);
        sent.Clear();
        SendFor(seconds: 3);
        Assert.All(neighbours, client => Assert.InRange(sent[client], 30_000, 90_000));
        AwaitEcho([.. neighbours, listener]);
        Assert.All(clients, client => Assert.Null(client.Closed));

        void SendFor(int seconds)
        {
            var watch = Stopwatch.StartNew();
            RawClient.Until(neighbours, _ =>
            {
                foreach (var client in neighbours.Where(static client => client.Credit > 0))
                {
                    client.SendWhenAllowed(message);
                    sent[client] = sent.GetValueOrDefault(client) + message.Length;
                }

                return watch.Elapsed.TotalSeconds > seconds;
            });
        }
    }

    [Theory]
    [InlineData(50, 1, 1.02)]
    [InlineData(1000, 0, 0.5)]
    public void EightOfOneHomeCanAllSpeakInAFullRoomButNotFloodIt(int framesPerSecond, double least, double most)
    {
        const int Seconds = 2;
        var speakers = Enumerable.Range(0, 8).Select(_ => Connect().Join("Room")).ToList();
        var listeners = Enumerable.Range(0, 24).Select(index => ConnectFrom(2 + index / 4).Join("Room")).ToList();
        var frame = new WireWriter().Begin(ToRelay.Voice).Unsigned(0).Block(new byte[60]);
        var before = listeners.Sum(static listener => listener.BytesReceived);
        var sent = 0;
        var watch = Stopwatch.StartNew();
        RawClient.Until(clients, _ =>
        {
            for (; sent < framesPerSecond * Math.Min(Seconds, watch.Elapsed.TotalSeconds); sent++)
                speakers.ForEach(speaker => speaker.SendUnreliably(frame));

            return watch.Elapsed.TotalSeconds > Seconds + 0.5;
        });

        // Each frame says who speaks, too.
        var heard = (listeners.Sum(static listener => listener.BytesReceived) - before) / (frame.Length + 1.0);
        Assert.InRange(heard / (sent * speakers.Count * listeners.Count), least, most);
    }

    [Fact]
    public void EmptyVoiceGoesNowhereAndTooMuchOfItEndsTheSpeaker()
    {
        var (speaker, listener) = (Connect().Join("Room"), Connect().Join("Room"));
        var silence = new WireWriter();
        var chatter = new WireWriter();
        for (var frame = 0u; frame < 5000; frame++)
        {
            silence.Begin(ToRelay.Voice).Unsigned(frame).Block([]);
            chatter.Begin(ToRelay.Voice).Unsigned(frame).Block([7]);
        }

        speaker.Send(silence);
        AssertStillOn(listener, player: 2);
        Assert.InRange(listener.BytesReceived, 0, 1000);

        for (var second = 0; second < 20; second++)
            speaker.Send(chatter);
        Assert.Equal(CloseReason.Flooding, speaker.AwaitClose());
    }

    /// <summary>The transport would send the deaf 15 MB a second, and what is held back of that must not be what their neighbours hear.</summary>
    [Fact]
    public void WhoeverAcknowledgesNothingIsNotToldForGoodAndSilencesNoNeighbour()
    {
        const int Seconds = 3;
        var (speaker, listener) = (Connect().Join("Room"), Connect().Join("Room"));
        var deaf = Enumerable.Range(0, 30).Select(_ => new Smuggler()).ToList();
        deaf.ForEach(layer =>
        {
            clients.Add(new RawClient(relay.LocalAddress, layer: layer).Join("Room"));
            layer.IsDeaf = true;
        });
        speaker.Send(Spawn(ObjectIds.Spawned(1, 1), words: [.. Enumerable.Repeat(int.MaxValue, Limits.WordsInObject)]));
        AwaitEcho(speaker);
        AwaitEcho(listener);

        var frame = new WireWriter().Begin(ToRelay.Voice).Unsigned(0).Block(new byte[60]);
        var (sent, before) = (0, listener.BytesReceived);
        var watch = Stopwatch.StartNew();
        RawClient.Until(clients, _ =>
        {
            for (; sent < 50 * Math.Min(Seconds, watch.Elapsed.TotalSeconds); sent++)
                speaker.SendUnreliably(frame);

            return watch.Elapsed.TotalSeconds > Seconds + 0.5;
        });

        Assert.InRange((listener.BytesReceived - before) / (frame.Length + 1.0) / sent, 0.9, 1.1);
        Assert.InRange(deaf.Sum(static layer => layer.BytesReceived), 1_000_000, 30_000_000);
    }

    /// <summary>As somebody could send them in the name of another relay, or of this one.</summary>
    [Fact]
    public void AnAnswerIsNoLargerThanTheQuestionAndNotAnsweredForGood()
    {
        const int Kinds = 32;
        using var stranger = new UdpClient("127.0.0.1", relay.LocalAddress.Port);
        using var witness = new UdpClient("127.0.0.1", relay.LocalAddress.Port);
        byte[] ping = [9, .. Greeting.Bytes];
        var request = CopyOfRequest();
        byte[] olderRequest = [.. request[..^1], Limits.Version - 1];
        var junk = Enumerable.Range(0, Kinds).SelectMany(static kind => new[] { 1, 2, 9, 50 }.Select(length =>
        {
            var datagram = new byte[length];
            datagram.AsSpan().Fill(1);
            datagram[0] = (byte)kind;
            return datagram;
        }));
        foreach (var question in junk.Append(ping).Append(request).Append(olderRequest))
        {
            const int MostAnswers = 3;
            var last = question;
            for (var count = 0; AnswerTo(last) is { } answer; count++)
            {
                Assert.True(answer.Length <= last.Length && count < MostAnswers, Convert.ToHexString(question));
                last = answer;
            }
        }

        // A relay of an older version takes as many bytes for a question.
        Assert.NotEqual(ping.Length, AnswerTo(ping)!.Length);

        byte[]? AnswerTo(byte[] question)
        {
            // The relay answers in order.
            var sender = new IPEndPoint(IPAddress.Any, 0);
            stranger.Send(question);
            witness.Send(ping);
            witness.Receive(ref sender);
            var answer = stranger.Available > 0 ? stranger.Receive(ref sender) : null;
            Assert.Equal(0, stranger.Available);
            return answer;
        }
    }

    [Fact]
    public void AnAddressHoldsOnlySoManyConnectionsAndNoneWithoutReadingTheAnswer()
    {
        using var small = RelayServer.TryStart(new RelayOptions { Port = 0, LoopbackOnly = true, MaxConnectionsPerAddress = 2 })!;
        using var stranger = new UdpClient("127.0.0.1", small.LocalAddress.Port);
        stranger.Send(CopyOfRequest());
        using var player = new RawClient(small.LocalAddress).Join("Room");
        using (var second = new RawClient(small.LocalAddress))
        using (var third = new RawClient(small.LocalAddress))
            Assert.Equal((null, CloseReason.RelayFull), (second.Closed, third.Closed));

        player.Until(() =>
        {
            using var next = new RawClient(small.LocalAddress);
            return next.Closed is null;
        });
    }

    [Theory]
    [InlineData("2001:db8:0:{0:x}00::1", 1)]
    [InlineData("203.0.113.{0}", 28)]
    public void AWholeNeighbourhoodHasNoMoreAtOnceThanAHome(string addresses, int most)
    {
        const int Burst = 1000;
        var accounts = new Accounts(perSecond: 1, Burst);
        var spent = 0;
        for (var home = 0; home < 28; home++)
        {
            var account = accounts.Of(IPAddress.Parse(string.Format(CultureInfo.InvariantCulture, addresses, home)));
            for (; account.CanPay; spent += Burst / 10)
                account.Charge(Burst / 10);
        }

        Assert.InRange(spent, most * Burst, most * Burst * 1.2);
    }

    [Theory]
    [InlineData("what a game says", true, 1, 1, 0, 2, 9)]
    [InlineData("a ping", true, 4, 1, 0)]
    [InlineData("a message, a ping and a pong", true, 13, 5, 0, 1, 1, 0, 2, 9, 3, 0, 4, 1, 0, 3, 0, 5, 1, 0)]
    [InlineData("two pings", false, 13, 3, 0, 4, 1, 0, 3, 0, 4, 2, 0)]
    [InlineData("a parcel in a parcel", false, 13, 2, 0, 13, 1)]
    [InlineData("a parcel that is cut short", false, 13, 3, 0, 4)]
    [InlineData("a request in a parcel", false, 13, 1, 0, 6)]
    [InlineData("that it knows no such connection", false, 15, 1)]
    [InlineData("a piece", false, 0x81, 1, 0, 2, 1, 0, 0, 0, 2, 0, 9)]
    [InlineData("a piece in a parcel", false, 13, 11, 0, 0x81, 1, 0, 2, 1, 0, 0, 0, 2, 0, 9)]
    public void OnlyWhatTheTransportOfAGameSendsComesIn(string what, bool isExpected, params int[] bytes)
    {
        var (sender, datagram, length) = (new IPEndPoint(IPAddress.Loopback, 1), Array.ConvertAll(bytes, static value => (byte)value), bytes.Length);
        new Gate(new Dictionary<IPEndPoint, Client>()).ProcessInboundPacket(ref sender, ref datagram, ref length);
        Assert.True(length == (isExpected ? bytes.Length : 0), what);
    }

    /// <summary>One customer has many networks of IPv6, and many customers have one of IPv4.</summary>
    [Theory]
    [InlineData("2001:db8:0:{0:x}::1", 64)]
    [InlineData("2001:db8:0:{0:x}00::1", 256)]
    [InlineData("203.0.113.{0}", int.MaxValue)]
    public void NobodyTakesTheWholeRelay(string addresses, int most)
    {
        var places = new Places(new RelayOptions().MaxConnectionsPerAddress);
        var taken = 0;
        for (var attempt = 0; attempt < RelayOptions.MostConnections; attempt++)
        {
            var address = IPAddress.Parse(string.Format(CultureInfo.InvariantCulture, addresses, attempt % 256));
            if (!places.HasOneFor(address))
                continue;

            places.Take(address);
            taken++;
        }

        Assert.Equal(Math.Min(most, RelayOptions.MostConnections), taken);
        Assert.True(places.HasOneFor(IPAddress.Parse("2001:db8:1::1")));
    }

    [Fact]
    public void MangledTransportHeadersLeaveTheRelayServing()
    {
        for (var seed = 0; seed < 20; seed++)
        {
            var mangler = new HeaderMangler(seed);
            using var client = new RawClient(relay.LocalAddress, layer: mangler).Join($"Room{seed}");
            mangler.IsOn = true;
            var packets = 0;
            client.Until(() =>
            {
                client.Send(new WireWriter().Begin(ToRelay.State).Block(new byte[packets * 60]));
                return ++packets == 40;
            });
        }

        Assert.Null(Connect().Join("After").Closed);
    }

    [Fact]
    public void GuessingIsThrottledAndTheKeyIsNeverListedOrLogged()
    {
        var key = JoinRequest.KeyFor("Den", "secret");
        var owner = Connect().Join("Den", key);
        var watcher = Connect();
        watcher.Send(new WireWriter().Begin(ToRelay.JoinLobby).Name("eu").Name(""));
        watcher.Until(() => watcher.HasReceived("Den"u8));

        var answers = Enumerable.Range(0, 6).Select(_ => Connect().Join("Den", Guid.NewGuid()).Closed).ToList();

        Assert.Equal([.. Enumerable.Repeat(CloseReason.WrongPassword, 5), CloseReason.TooManyGuesses], answers);
        Assert.False(watcher.HasReceived(key.ToByteArray()) || owner.HasReceived(key.ToByteArray()));
        Assert.DoesNotContain(log, line => line.Contains(key.ToString()));
    }

    [Fact]
    public void ManyWhoGuessWrongDoNotKeepOutAFriend()
    {
        var guarded = new RoomLock(JoinRequest.KeyFor("Den", "secret"));
        for (var address = 0; address < 1000; address++)
            Assert.Equal(CloseReason.WrongPassword, guarded.Refusal(Guid.NewGuid(), new IPAddress(address)));

        Assert.Null(guarded.Refusal(JoinRequest.KeyFor("Den", "secret"), IPAddress.Loopback));
    }

    /// <summary>They come from a few addresses beside the friends' own, or from as many of a neighbourhood as there are rooms.</summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(257, 180)]
    public void RoomsFromOnePlaceHideNobodyElses(int firstAddress, int addresses)
    {
        for (var room = 0; room < 180; room++)
        {
            var name = $"{room}".PadRight(Limits.NameLength, '\u4e00');
            ConnectFrom(firstAddress + room % addresses).Join(name).Send(Describe(new string('\u4e00', 40)));
        }

        AwaitEcho([.. clients]);
        Connect().Join("Friends");
        var watcher = Connect();
        watcher.Send(new WireWriter().Begin(ToRelay.JoinLobby).Name("eu").Name(""));
        watcher.Until(() => watcher.BytesReceived > 0);
        Assert.True(watcher.HasReceived("Friends"u8));
    }

    /// <summary>Sixty watch a long list that changes all the time, which comes to 5 MB a second.</summary>
    [Fact]
    public void AHomeThatReadsTooMuchOfTheListSeesLaterWhatIsNew()
    {
        var hosts = Enumerable.Range(0, 60).Select(room => ConnectFrom(2).Join($"{room}".PadRight(Limits.NameLength, '\u4e00'))).ToList();
        hosts.ForEach(static host => host.Send(Describe(new string('\u4e00', 40))));
        var watchers = Enumerable.Range(0, 60).Select(_ => ConnectFrom(3)).ToList();
        watchers.ForEach(static watcher => watcher.Send(new WireWriter().Begin(ToRelay.JoinLobby).Name("eu").Name("")));
        var watch = Stopwatch.StartNew();
        RawClient.Until(clients, _ =>
        {
            hosts[0].Send(Describe($"{watch.ElapsedTicks}"));
            return watch.Elapsed.TotalSeconds > 2;
        });
        hosts[0].Send(Describe("over"));
        RawClient.Until(watchers.Append(hosts[0]).ToList(), static reader => reader.HasReceived("over"u8));

        Assert.InRange(watchers.Sum(static watcher => watcher.BytesReceived), 0, (watch.Elapsed.TotalSeconds + 3) * (1 << 20));
    }

    [Fact]
    public void AFloodOfChatEndsNobodyWhoReadsSlowly()
    {
        var reader = SignIn("ann");
        var talkers = Enumerable.Range(0, 120).Select(talker => ConnectFrom(2 + talker % 3)).ToArray();
        AwaitEcho(talkers);
        var line = new WireWriter().Begin(ToRelay.ChatPrivate).Name("ann").Text(new string('\u4e00', Limits.ChatMessageLength));
        foreach (var talker in talkers)
        {
            for (var count = 0; count < 48; count++)
                talker.Send(line);
            talker.Send(new WireWriter().Begin(ToRelay.ChatPrivate).Name("ann").Text("over"));
        }

        RawClient.Until(talkers, static talker => talker.HasReceived("over"u8));

        reader.Send(new WireWriter().Begin(ToRelay.ChatSubscribe).Name("after").Count(0).Token(Guid.Empty));
        reader.Until(() => reader.HasReceived("after"u8));
        Assert.Null(reader.Closed);
    }

    [Fact]
    public void NobodyFillsTheLog()
    {
        var relayLog = new RelayLog(log.Enqueue);
        for (var line = 0; line < 100_000; line++)
            relayLog.Write("turned away");

        Assert.InRange(log.Count(entry => entry.StartsWith("turned away")), 100, 2000);
    }

    [Fact]
    public void ASecondGameUnderTheSameNameDoesNotGetItsPrivateMessages()
    {
        var (bob, impostor, ann) = (SignIn("bob"), SignIn("bob"), SignIn("ann"));

        ann.Send(new WireWriter().Begin(ToRelay.ChatPrivate).Name("bob").Text("psst"));
        ann.Until(() => ann.HasReceived("psst"u8));
        bob.Until(() => bob.HasReceived("psst"u8));
        impostor.Send(new WireWriter().Begin(ToRelay.ChatSubscribe).Name("after").Count(0).Token(Guid.Empty));
        impostor.Until(() => impostor.HasReceived("after"u8));

        Assert.True(bob.HasReceived("psst"u8));
        Assert.False(impostor.HasReceived("psst"u8));
    }

    [Fact]
    public void FuzzingCostsOnlyTheFuzzersTheirConnections()
    {
        var random = new Random(1);
        var bystander = Connect().Join("Room");
        var id = ObjectIds.InScene(1);
        bystander.Send(Spawn(id));
        AwaitEcho(bystander);
        using var stranger = new UdpClient("127.0.0.1", relay.LocalAddress.Port);
        var valid = Spawn(id).Begin(ToRelay.RequestAuthority).Unsigned(id).Signed(0);
        valid.Begin(ToRelay.State).Block(new WireWriter().Signed((int)id).Count(0).Byte(0x83).Signed(5).Signed(6).Count(1).Byte(0).Written);
        valid.Begin(ToRelay.Call).Unsigned(id).Byte(3).Count(1).Block([1, 2]).Begin(ToRelay.Voice).Unsigned(1).Block([3]);
        valid.Begin(ToRelay.ChatSignIn).Name("eu").Name("eve").Token(Guid.Empty);
        valid.Begin(ToRelay.ChatSubscribe).Name("a").Count(5).Token(Guid.Empty).Begin(ToRelay.ChatPublish).Name("a").Text("b");
        valid.Begin(ToRelay.ChatPrivate).Name("eve").Text("c").Begin(ToRelay.ReleaseAuthority).Unsigned(id);

        for (var round = 0; round < 200; round++)
        {
            var noise = new byte[random.Next(1, 80)];
            random.NextBytes(noise);
            stranger.Send(noise);
            noise[0] = (byte)random.Next(1, 17);
            var mutant = valid.Written.ToArray();
            mutant[random.Next(mutant.Length)] = (byte)random.Next(256);

            using var fuzzer = new RawClient(relay.LocalAddress).Join("Room");
            fuzzer.Send(round % 4 == 0 ? noise : mutant);

            // No message has this kind, and whatever is cut off takes some of it for its end.
            fuzzer.Send(new byte[100]);
            Assert.Equal(CloseReason.BadMessage, fuzzer.AwaitClose());
        }

        Connect().Join("Room").Send(new WireWriter().Begin(ToRelay.Call).Unsigned(id).Byte(0).Count(0).Block("still on"u8));
        clients[^1].Send([0]);
        clients[^1].AwaitClose();
        bystander.Until(() => bystander.HasReceived("still on"u8));
        Assert.Null(bystander.Closed);
    }

    [Fact]
    public async Task ASecondLocalRelayStandsByAndTakesOverWhenTheFirstStops()
    {
        using var second = new LocalRelay(log.Enqueue, relay.LocalAddress.Port);
        await Task.Delay(500);
        Assert.Single(log, line => line.Contains("listening"));
        Assert.False(relay.HasPlayers);
        Connect().Join("Room");
        Assert.True(SpinWait.SpinUntil(() => relay.HasPlayers, TimeSpan.FromSeconds(5)));

        relay.Dispose();

        Assert.NotNull(await RelayPing.SendAsync(second.Address, TimeSpan.FromSeconds(20)));
    }

    private static void AssertStillOn(RawClient member, int player)
    {
        member.Send(Spawn(ObjectIds.Spawned(player, 99)));
        AwaitEcho(member);
        Assert.Null(member.Closed);
    }

    /// <summary>Returns when the relay has dealt with everything that the clients have sent, or has closed them.</summary>
    private static void AwaitEcho(params RawClient[] senders)
    {
        var question = new WireWriter()
            .Begin(ToRelay.ChatSignIn).Name("eu").Name("echo").Token(Guid.Empty)
            .Begin(ToRelay.ChatSubscribe).Name("echo").Count(0).Token(Guid.Empty);
        Array.ForEach(senders, sender => sender.Send(question));
        RawClient.Until(senders, static sender => sender.HasReceived("echo"u8));
    }

    /// <summary>What a game says first. Whoever reads no answer can say it too.</summary>
    private static byte[] CopyOfRequest()
    {
        using var relay = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var game = new LiteNetManager(new EventBasedLiteNetListener()) { IPv6Enabled = false };
        game.Start();
        game.Connect((IPEndPoint)relay.Client.LocalEndPoint!, Greeting.Bytes);
        var sender = new IPEndPoint(IPAddress.Any, 0);
        var request = relay.Receive(ref sender);
        game.Stop();
        return request;
    }

    private static WireWriter Spawn(
        uint id,
        int nestedCount = 0,
        int[]? words = null,
        bool isFigure = false,
        ObjectQuota quota = default,
        Succession succession = Succession.Master)
    {
        var message = new WireWriter().Begin(ToRelay.Spawn);
        new ObjectRecord
        {
            Id = id,
            Template = isFigure || !quota.IsNone ? 1 : ObjectRecord.NoTemplate,
            Quota = quota,
            NestedCount = nestedCount,
            Succession = isFigure ? Succession.Never : succession,
            Words = words ?? new int[12],
        }.Write(message);
        return message;
    }

    private static int[] Marked(int mark) => [int.MaxValue, mark, int.MinValue];

    private static byte[] Bytes(int[] words) => new WireWriter().Words(words).Written.ToArray();

    private static byte[] Describe(string level) =>
        new WireWriter().Begin(ToRelay.SetProperties).Count(1).Name(RoomProperties.Level).Bool(true).Name(level).Written.ToArray();

    private RawClient Connect(byte[]? greeting = null)
    {
        clients.Add(new RawClient(relay.LocalAddress, greeting));
        return clients[^1];
    }

    /// <summary>All that begins with 127 is this machine.</summary>
    private RawClient ConnectFrom(int address)
    {
        clients.Add(new RawClient(relay.LocalAddress, address: new IPAddress([127, 0, (byte)(address >> 8), (byte)address])));
        return clients[^1];
    }

    private RawClient SignIn(string name)
    {
        var client = Connect();
        client.Send(new WireWriter().Begin(ToRelay.ChatSignIn).Name("eu").Name(name).Token(Guid.NewGuid()));
        client.Until(() => client.HasReceived([(byte)FromRelay.ChatSignedIn]));
        return client;
    }

    private sealed class HeaderMangler(int seed) : PacketLayerBase(0)
    {
        private readonly Random random = new(seed);

        public bool IsOn { get; set; }

        public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length) { }

        public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
        {
            if (!IsOn)
                return;

            data = [.. data];
            data[offset + random.Next(Math.Min(length, 12))] = (byte)random.Next(256);
        }
    }
}
