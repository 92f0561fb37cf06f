using Verdane.Protocol;

namespace Verdane.Engine.Tests.Net;

/// <summary>What a game does with whatever the relay, or a player behind it, may send.</summary>
public sealed class HostileTrafficTests : RelayTest
{
    private readonly Random random = new(1);

    [Fact]
    public void NonsenseFromAnotherPlayerCostsTheVictimNothing()
    {
        var (victim, vandal) = (Join(), Join());
        var target = victim.Spawn(Crates.Plain.Get<Crate>());
        var own = vandal.Spawn(Crates.Plain.Get<Crate>());
        var copy = CopyOn(victim, own);
        var link = vandal.Room!.Link!;
        CopyOn(vandal, target);

        for (var count = 0; count < 200; count++)
            link.Begin(ToRelay.Call).Unsigned(target.NetObject.Id.Value).Byte(0).Count(0).Block([0, .. Noise(random.Next(12))]);
        for (var serial = 100; serial < 150; serial++)
        {
            var id = ObjectIds.Spawned(vandal.LocalPlayer.Number, serial);
            var template = serial % 5 == 0 ? serial : Crates.Table.IdOf(Crates.Stacked);
            new ObjectRecord { Id = id, Template = template, Words = new int[random.Next(40)] }.Write(link.Begin(ToRelay.Spawn));
        }

        // It also claims an authority that it lacks, and fills its own object with words that no property could have written.
        var stolen = CopyOn(vandal, target);
        stolen.NetObject.Replica!.Record.Authority = vandal.LocalPlayer.Number;
        stolen.Amount = 1;
        stolen.RPC_ToProxies();
        own.NetObject.State.Current.AsSpan().Fill(int.MaxValue);
        own.NetObject.State.MarkWritten();
        own.RPC_Knock("done");
        Until(() => copy.Events.Any(line => line.StartsWith("done")));

        Assert.Equal(["spawned with 7"], target.Events);
        Assert.Equal((3, 4, null), (copy.Items.Count, copy.Label.Length, copy.Neighbours[0]));
        Assert.True(victim.IsRunning);
    }

    /// <summary>Whoever knows where a player is can name either as the sender.</summary>
    [Fact]
    public void NobodyElseSpeaksForAPlayerOrTheRelay()
    {
        var line = NewLine();
        var (ann, bob) = (Join(), Join(line));
        byte[] address = [16, 2, 0, 0, 0, 127, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0];
        byte[] request = [6, 13, 0, 0, 0, .. BitConverter.GetBytes(DateTime.UtcNow.AddHours(1).Ticks), 0, 0, 0, 0, .. address, .. Greeting.Bytes];
        var attempts = from number in Enumerable.Range(0, 4)
                       from forged in new byte[][] { request, [15, 1], [0, (byte)ToRelay.Voice], [0, (byte)FromRelay.Voice], [1, 0, 0, 0, 0, 9] }
                       select (byte[])[(byte)(forged[0] | (number << 5)), .. forged[1..]];
        foreach (var forged in attempts)
            line.Forge(forged);

        Pass(1);
        Assert.True(bob.IsRunning && ann.Players.Count == 2);
    }

    [Fact]
    public void WhoeverIsMadeToAnswerAFloodIsNotTakenForItsSource()
    {
        var (victim, vandal) = (Join(), Join());
        var target = victim.Spawn(Crates.Plain.Get<Crate>());
        var copy = CopyOn(vandal, target);
        target.Asked += () => target.RPC_Knock(new string('!', 50));

        for (var wave = 0; wave < 20; wave++)
        {
            for (var call = 0; call < 2500; call++)
                copy.RPC_ToAuthority();
            Frame();
        }

        Pass(1);
        Assert.True(victim.IsRunning);

        // An answer that a busy machine interrupts counts for several.
        Assert.InRange(copy.Events.Count, 250, 10_000);
    }

    [Fact]
    public void NobodyFreezesAFriendsGameWithCallsThatTakeLong()
    {
        var (victim, vandal) = (Join(), Join());
        var target = victim.Spawn(Crates.Plain.Get<Crate>());
        var copy = CopyOn(vandal, target);
        var run = new Dictionary<float, int>();
        target.Asked += () =>
        {
            run[Time.UnscaledNow] = run.GetValueOrDefault(Time.UnscaledNow) + 1;
            Thread.Sleep(2);
        };

        for (var call = 0; call < 1000; call++)
            copy.RPC_ToAuthority();
        Pass(1);
        Assert.InRange(run.Values.Sum(), 1, 500);
        Assert.InRange(run.Values.Max(), 1, 30);
    }

    /// <summary>All this is sent together, and then the sender leaves.</summary>
    [Fact]
    public void WhatAPlayerSpawnsBeyondTheirShareComesLaterAndLosesNothing()
    {
        var (victim, vandal) = (Join(), Join());
        var already = CratesOf(victim).Length;
        Slowness.Copies = 0;
        var crates = Enumerable.Range(0, 40).Select(_ => vandal.Spawn(Crates.Slow).Require<Crate>()).ToArray();
        var ids = Array.ConvertAll(crates, crate => crate.NetObject.Id);
        crates[0].Neighbours[0] = crates[38];
        crates[37].Amount = 5;
        crates[36].NetObject.Family[1].Require<Crate>().RPC_Knock("hello");
        foreach (var crate in crates[10..30])
            vandal.Despawn(crate.NetObject);
        vandal.Shutdown();

        Until(() => CratesOf(victim).Length > already);
        Assert.InRange(Slowness.Copies, 1, 12);
        var first = victim.Find(ids[0])!.Require<Crate>();
        Assert.Equal(ids[38], first.Neighbours[0]!.NetObject.Id);

        Until(() => CratesOf(victim).Length == already + 40);
        Assert.Equal(20, Slowness.Copies);
        var copies = ids.Select(victim.Find).OfType<NetObject>().ToArray();
        Assert.All(copies, copy => Assert.True(copy.HasAuthority));
        Assert.Equal(5, victim.Find(ids[37])!.Require<Crate>().Amount);
        Assert.Contains("hello from 2 at 7", victim.Find(ids[36])!.Family[1].Require<Crate>().Events);
    }

    /// <summary>They wait for their turn, and each is needed by the one before it.</summary>
    [Fact]
    public void AChainOfReferencesIsCopiedLinkByLink()
    {
        var (victim, vandal) = (Join(), Join());
        var already = CratesOf(victim).Length;
        ChainLink.Deepest = 0;
        var links = Enumerable.Range(0, 60).Select(_ => vandal.Spawn(Crates.Linked).Require<ChainLink>()).ToArray();
        foreach (var (link, next) in links.Zip(links[1..]))
            link.Next = next;

        vandal.Room!.Objects.SendChanges();
        Until(() => CratesOf(victim).Length == already + links.Length);
        Frame();
        Assert.Equal(1, ChainLink.Deepest);
        var copies = Array.ConvertAll(links, link => CopyOn(victim, link));
        Assert.Equal(copies[1..], copies.SkipLast(1).Select(static copy => copy.Next));
        Assert.All(copies, static copy => Assert.Equal(1, copy.Spawns));
    }

    /// <summary>Visits from one home fill what may stay of them, and give way to what somebody else leaves.</summary>
    [Fact]
    public void NobodyMakesOrLeavesMoreThanPlayDoes()
    {
        var (victim, vandal) = (Join(), Join());
        var crates = Enumerable.Range(0, 20).Select(_ => vandal.Spawn(Crates.Rationed)).ToArray();
        Until(() => crates.Count(static crate => crate.IsSpawned) == 8);
        Assert.All(crates[..8], static crate => Assert.True(crate.IsSpawned));

        // It claims that there may be more of them.
        var record = crates[0].Replica!.Record;
        for (var serial = 1000u; serial < 1010; serial++)
        {
            new ObjectRecord { Id = record.Id + serial, Template = record.Template, Quota = new ObjectQuota(1, Each: 99, Left: 99), Words = record.Words }
                .Write(vandal.Room!.Link!.Begin(ToRelay.Spawn));
        }

        vandal.Shutdown();
        Until(() => victim.Players.Count == 1);
        Assert.Equal(8, Copies());
        for (var visit = 0; visit < 3; visit++)
        {
            var visitor = Join();
            for (var count = 0; count < 8; count++)
                visitor.Spawn(Crates.Rationed);
            visitor.Shutdown();
            Until(() => victim.Players.Count == 1);
        }

        Assert.Equal(12, Copies());

        int Copies() => victim.Room!.Objects.Instances.Count(static copy => !copy.Quota.IsNone);
    }

    [Fact]
    public void AGameHearsAllItsOwnCallsAndThoseAfterAStall()
    {
        var (ann, ben) = (Join(), Join());
        var crate = ann.Spawn(Crates.Plain.Get<Crate>());
        var copy = CopyOn(ben, crate);
        for (var call = 0; call < 4000; call++)
            crate.RPC_Claim();
        Until(() => crate.Events.Count(line => line.StartsWith("claimed")) == 4000);

        crate.Events.Clear();
        crate.Asked += () => Thread.Sleep(crate.Events.Count == 1 ? 600 : 0);
        for (var call = 0; call < 50; call++)
            copy.RPC_ToAuthority();
        Until(() => crate.Events.Count == 50);
    }

    [Fact]
    public void WhatIsAPlayersOwnCannotBeTaken()
    {
        var (victim, thief) = (Join(), Join());
        var figure = victim.Spawn(Crates.Own.Get<Crate>());
        var copy = CopyOn(thief, figure);

        thief.Room!.Link!.Begin(ToRelay.RequestAuthority).Unsigned(figure.NetObject.Id.Value).Signed(0);
        thief.Room.Link.Begin(ToRelay.Despawn).Unsigned(figure.NetObject.Id.Value);
        copy.RPC_ToAuthority();
        Until(() => figure.Events.Contains("authority"));
        Assert.True(figure.HasAuthority);

        victim.Shutdown();
        Until(() => !copy.IsSpawned);
    }

    [Fact]
    public void AVandalNeitherRemovesWhatTheSceneNeedsNorLeavesFiguresBehind()
    {
        var (victim, vandal) = (Join(), Join());
        var link = vandal.Room!.Link!;
        foreach (var crate in YardOf(vandal))
        {
            link.Begin(ToRelay.RequestAuthority).Unsigned(crate.NetObject.Id.Value).Signed(0)
                .Begin(ToRelay.Despawn).Unsigned(crate.NetObject.Id.Value);
        }

        var figure = vandal.Spawn(Crates.Own).Replica!.Record;
        new ObjectRecord { Id = figure.Id + 100, Template = figure.Template, Words = figure.Words }.Write(link.Begin(ToRelay.Spawn));
        CopyOn(victim, vandal.Spawn(Crates.Plain.Get<Crate>()));
        vandal.Shutdown();
        Until(() => victim.Players.Count == 1);

        Assert.All(YardOf(Join()), crate => Assert.True(crate.IsSpawned));
        Assert.DoesNotContain(CratesOf(victim), crate => crate.NetObject.WhenAuthorityLeaves == Succession.Never);
    }

    [Fact]
    public void WhatFindsNoPlaceInAFullRoomIsGivenBack()
    {
        var victim = Join();
        Hoard(victim, objects: 1);
        for (var vandal = 0; vandal < 4; vandal++)
            Hoard(Join(), objects: 2);
        Pass(0.5f);

        var answers = new List<bool>();
        foreach (var template in new[] { Crates.Plain, Crates.Stacked })
        {
            var refused = victim.Spawn(template);
            victim.Confirm(refused.Id, answers.Add);
            Until(() => !refused.IsSpawned);
        }

        Until(() => answers.Count == 2);
        Assert.DoesNotContain(true, answers);
        Assert.Equal(2, Logged.Take(LogLevel.Warning, "no place").Count);
        Assert.True(victim.IsRunning);

        // With what each object costs besides its words, eight of these are exactly what one address may store.
        static void Hoard(NetRunner runner, int objects)
        {
            for (var serial = 1000; serial < 1000 + objects; serial++)
            {
                var id = ObjectIds.Spawned(runner.LocalPlayer.Number, serial);
                new ObjectRecord { Id = id, Words = new int[4096 - 16] }.Write(runner.Room!.Link!.Begin(ToRelay.Spawn));
            }
        }
    }

    [Fact]
    public void TheGamesDecoderOnlyEverRejects()
    {
        var runner = Join();
        var record = runner.Spawn(Crates.Stacked).Replica!.Record;
        var valid = new WireWriter();
        record.Write(valid.Begin(FromRelay.Object));
        valid.Begin(FromRelay.State).Block(new WireWriter().Signed((int)record.Id).Count(0).Byte(3).Signed(5).Signed(6).Written);
        valid.Begin(FromRelay.Call).Count(2).Unsigned(record.Id).Block([0, 1, 2]);
        runner.RoomInfo!.Write(valid.Begin(FromRelay.RoomList).Count(1));
        valid.Begin(FromRelay.PlayerJoined).Count(2).Begin(FromRelay.Despawned).Unsigned(record.Id).Begin(FromRelay.PlayerLeft).Count(2);

        var rejected = 0;
        for (var round = 0; round < 5000; round++)
        {
            var packet = round % 2 == 0 ? valid.Written.ToArray() : [(byte)random.Next(1, 16), .. Noise(random.Next(1, 60))];
            packet[random.Next(packet.Length)] = (byte)random.Next(256);
            var reader = new WireReader(packet);
            try
            {
                while (!reader.IsAtEnd)
                    runner.Connection!.Handle((FromRelay)reader.Byte(), ref reader);
            }
            catch (WireException)
            {
                rejected++;
            }
        }

        Step();
        Assert.InRange(rejected, 1000, 4900);
    }

    [Fact]
    public void NoiseInPlaceOfVoiceIsSurvived()
    {
        var playback = new VoicePlayback();
        for (var sequence = 0u; sequence < 3000; sequence++)
        {
            playback.Add(sequence % 50 == 0 ? (uint)random.Next() : sequence, Noise(random.Next(Limits.VoiceFrameBytes)));
            playback.Advance(0.02f);
        }
    }

    private byte[] Noise(int length)
    {
        var bytes = new byte[length];
        random.NextBytes(bytes);
        return bytes;
    }
}
