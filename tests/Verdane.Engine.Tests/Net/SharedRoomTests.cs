using Verdane.Protocol;

namespace Verdane.Engine.Tests.Net;

public sealed class SharedRoomTests : RelayTest
{
    [Fact]
    public void CallsReachTheirTargetsAfterTheStateWrittenBeforeThem()
    {
        var (ann, bob, cat) = (Join(), Join(), Join());
        var crates = ShareCrate(ann, bob, cat);
        var original = crates[0];

        crates[1].RPC_ToAuthority();
        crates[1].RPC_ToOthers();
        crates[1].RPC_ToProxies();
        crates[1].RPC_Give(cat.LocalPlayer, crates[1], [4, -5], DayOfWeek.Friday);
        Until(() => crates[0].Events.Count == 2 && crates[2].Events.Count == 2);
        AssertError("only the authority");

        original.RPC_ToProxies();
        original.Amount = 8;
        original.RPC_Knock("hi");
        Until(() => crates.All(crate => crate.Events.Contains("hi from 1 at 8")));

        Assert.Equal(["authority", "others", "hi from 1 at 8", "7 to 8"], crates[0].Events);
        Assert.Equal(["proxies", "7 to 8", "hi from 1 at 8"], crates[1].Events);
        Assert.Equal(["others", "4+-5 on Friday from here", "proxies", "7 to 8", "hi from 1 at 8"], crates[2].Events);
    }

    [Fact]
    public void WhoeverIsFirstIsFirstForAll()
    {
        var crates = ShareCrate(Join(), Join(), Join());
        Array.ForEach(crates, crate => crate.RPC_Claim());
        Until(() => crates.All(crate => crate.Events.Count == 3));

        Assert.All(crates, crate => Assert.Equal(crates[0].Events, crate.Events));
    }

    [Fact]
    public void AnHeirKeepsItsOwnStateAndCallsBesideItsBases()
    {
        var (ann, bob) = (Join(), Join());
        var original = ann.Spawn(Crates.Locked.Get<LockedCrate>(), beforeSpawn: crate => crate.Code = long.MaxValue);
        var copy = CopyOn(bob, original);

        original.RPC_Knock("hi");
        original.Rattle();
        Until(() => copy.Events.Count == 4);

        Assert.Equal(["spawned with 9", "locked", "hi from 1 at 9", $"rattle 0.001 {long.MaxValue}"], copy.Events);
    }

    [Fact]
    public void AWriteWithoutAuthorityLastsUntilTheNextStateAndRestCostsNothing()
    {
        var (ann, bob) = (Join(), Join());
        var original = ann.Spawn(Crates.Plain.Get<Crate>(), new Vector3(1, 2, 3));
        var copy = CopyOn(bob, original);
        for (var count = 0; count < 100; count++)
            ann.Spawn(Crates.Plain);
        UntilAllAgree(ann, bob);

        copy.Amount = 99;
        copy.NetObject.Despawn();
        var before = bob.Room!.Link!.BytesReceived;
        Pass(1);
        Assert.Equal((7, 99), (original.Amount, copy.Amount));
        Assert.InRange(bob.Room!.Link!.BytesReceived - before, 0, 200);

        original.Transform.Position = new Vector3(2, 2, 3);
        Until(() => Vector3.Distance(copy.Transform.Position, original.Transform.Position) < 0.001f);
        Assert.Equal(7, copy.Amount);
    }

    [Fact]
    public void OfTwoSimultaneousRequestsOnlyOneEverHasAuthority()
    {
        var (ann, bob, cat) = (Join(), Join(), Join());
        var original = ann.Spawn(Crates.Plain.Get<Crate>());
        Crate[] crates = [original, CopyOn(bob, original), CopyOn(cat, original)];

        crates[1].NetObject.RequestAuthority();
        crates[2].NetObject.RequestAuthority();
        Until(() => !original.HasAuthority);
        UntilAllAgree(ann, bob, cat);

        var winner = Assert.Single(crates, crate => crate.HasAuthority);
        Assert.All(crates, crate => Assert.Equal(["spawned with 7", $"now {winner.Authority}"], crate.Events));

        winner.NetObject.ReleaseAuthority();
        Until(() => crates.All(crate => crate.Authority.IsNone));
    }

    [Fact]
    public void ARequestThatCrossesTheHoldersReleaseIsGranted()
    {
        var slow = NewLine();
        var (ann, bob) = (Join(), Join(slow));
        var original = ann.Spawn(Crates.Plain.Get<Crate>());
        var copy = CopyOn(bob, original);

        slow.DelayMs = 200;
        original.NetObject.ReleaseAuthority();
        copy.NetObject.RequestAuthority();

        Until(() => copy.HasAuthority && original.Authority == bob.LocalPlayer);
    }

    /// <summary>Bob inherits what he and Cat are reaching for. It goes to whoever's request is first all the same, and the other knows.</summary>
    [Theory]
    [InlineData(400, 800)]
    [InlineData(800, 400)]
    public void OfTwoWhoAskAsTheHolderLeavesTheFirstGetsItAndTheOtherHearsOfIt(int bobsDelay, int catsDelay)
    {
        var lines = new[] { NewLine(), NewLine() };
        var (ann, bob, cat) = (Join(), Join(lines[0]), Join(lines[1]));
        var original = ann.Spawn(Crates.Heirloom.Get<Crate>());
        Crate[] copies = [CopyOn(bob, original), CopyOn(cat, original)];

        (lines[0].DelayMs, lines[1].DelayMs) = (bobsDelay, catsDelay);
        Array.ForEach(copies, copy => copy.NetObject.RequestAuthority());
        Frame();
        ann.Shutdown();
        Until(() => Array.TrueForAll(copies, copy => copy.Authority != ann.LocalPlayer && !copy.NetObject.IsRequestingAuthority));
        UntilAllAgree(bob, cat);

        var (bobs, cats) = ($"now {bob.LocalPlayer}", $"now {cat.LocalPlayer}");
        Assert.Equal(["spawned with 7", bobs, .. bobsDelay < catsDelay ? Array.Empty<string>() : [cats]], copies[0].Events);
        Assert.Equal(["spawned with 7", bobs, bobsDelay < catsDelay ? bobs : cats], copies[1].Events);
    }

    [Fact]
    public void WhoeverLetsGoAndNeedsItAgainAtOnceAsksForIt()
    {
        var (ann, bob) = (Join(), Join());
        var original = ann.Spawn(Crates.Plain.Get<Crate>());
        var copy = CopyOn(bob, original);

        original.NetObject.ReleaseAuthority();
        Assert.False(original.HasAuthority);
        original.NetObject.RequestAuthority();
        Until(() => original.HasAuthority);

        original.Amount = 5;
        Until(() => copy.Amount == 5);
        Assert.Equal(["spawned with 7", $"now {PlayerId.None}", $"now {ann.LocalPlayer}", "7 to 5"], original.Events);
    }

    /// <summary>Bob has taken the crate and left before Ann hears of either. Her write counts, and she must not go back to what he took.</summary>
    [Fact]
    public void WhoeverLetsGoKeepsWhatTheyWroteLast()
    {
        var line = NewLine();
        var (ann, bob, cat) = (Join(line), Join(), Join());
        var original = ann.Spawn(Crates.Heirloom.Get<Crate>());
        var (bobs, cats) = (CopyOn(bob, original), CopyOn(cat, original));

        line.DelayMs = 400;
        bobs.NetObject.RequestAuthority();
        Until(() => bobs.HasAuthority);
        bob.Shutdown();
        original.Amount = 5;
        original.NetObject.ReleaseAuthority();

        Until(() => cats.Amount == 5 && cats.Authority.IsNone);
        UntilAllAgree(ann, cat);
    }

    [Fact]
    public void AnObjectTakenBeforeItsDespawnArrivesLivesOnEverywhere()
    {
        var slow = NewLine();
        var (ann, bob) = (Join(slow), Join());
        var original = ann.Spawn(Crates.Stacked.Get<Crate>());
        var copy = CopyOn(bob, original);

        slow.DelayMs = 400;
        copy.NetObject.RequestAuthority();
        original.NetObject.Despawn();

        Assert.Equal(bob.LocalPlayer, CopyOn(ann, copy).Authority);
        UntilAllAgree(ann, bob);
    }

    [Fact]
    public void ALateJoinerSeesWhatTheOthersSeeAndCatchesUpThroughCallbacks()
    {
        var (ann, bob) = (Join(), Join());
        var stack = bob.Spawn(Crates.Stacked.Get<Crate>());
        var nested = stack.Object.Children[0].Require<Crate>();
        var yard = YardOf(ann);
        (nested.Amount, yard[2].Amount) = (1, 2);
        yard[1].Neighbours[0] = CopyOn(ann, nested);
        Until(() => yard[1].Neighbours[0]!.Amount == 1);
        CopyOn(ann, nested).NetObject.RequestAuthority();
        UntilAllAgree(ann, bob);

        var cat = Join();
        UntilAllAgree(ann, bob, cat);

        Assert.Equal(2, YardOf(cat)[2].Amount);
        Assert.Equal(ann.LocalPlayer, CopyOn(cat, nested).Authority);
        Assert.Equal(["spawned with 1", "7 to 1"], YardOf(cat)[1].Neighbours[0]!.Events);
    }

    [Fact]
    public void WhenTheMasterIsKilledAnotherTakesOverAndTheRoomGoesOn()
    {
        var line = NewLine();
        var (ann, bob, cat) = (Join(line), Join(), Join());
        var estate = new[] { Crates.Plain, Crates.Heirloom, Crates.Litter }
            .Select(template => CopyOn(cat, ann.Spawn(template.Get<Crate>())))
            .ToArray();
        var left = PlayerId.None;
        cat.PlayerLeft += player => left = player;

        // What she has given up is still hers to leave behind.
        CopyOn(ann, estate[1]).NetObject.ReleaseAuthority();
        YardOf(ann)[0].NetObject.ReleaseAuthority();
        Until(() => estate[1].Authority.IsNone && YardOf(cat)[0].Authority.IsNone);

        // Whoever hears that something went with its player can already deal with what did not.
        PlayerId[] heirs = [];
        estate[0].Despawned += () => heirs = [.. estate[1..].Select(crate => crate.Authority)];

        line.Loss = 1;
        Until(() => left == ann.LocalPlayer && bob.IsMaster && YardOf(bob)[0].HasAuthority);

        Assert.False(estate[0].IsSpawned);
        Assert.Equal([bob.LocalPlayer, PlayerId.None], heirs);
        YardOf(bob)[0].Amount = 5;
        Until(() => YardOf(cat)[0].Amount == 5);
    }

    [Fact]
    public void APlayerWhomTheRelayHasGivenUpLearnsThatTheLineWasLost()
    {
        var line = NewLine();
        var (ann, bob) = (Join(), Join(line));
        Until(() => ann.Players.Count == 2);
        line.Loss = 1;
        Until(() => ann.Players.Count == 1);
        line.Loss = 0;

        Until(() => bob.ShutdownReason is not null);
        Assert.Equal(CloseReason.TimedOut, bob.ShutdownReason);
    }

    [Fact]
    public void AChangeIsConfirmedUnlessTheObjectWasTakenOrTheLineIsLostFirst()
    {
        var line = NewLine();
        line.DelayMs = 200;
        var (ann, bob) = (Join(), Join(line));
        var crates = Enumerable.Range(0, 3).Select(_ => bob.Spawn(Crates.Heirloom.Get<Crate>())).ToArray();
        var copy = CopyOn(ann, crates[2]);
        var answers = new List<string>();
        Confirm("written", crates[0], () => crates[0].Amount = 1);
        Confirm("despawned", crates[1], crates[1].NetObject.Despawn);
        Until(() => answers.Count == 2);

        copy.NetObject.RequestAuthority();
        Confirm("taken", crates[2], () => crates[2].Amount = 1);
        Until(() => answers.Count == 3);

        // The first of these gets through, and only the answer is lost. There is always something to hear in a room where people play.
        var noise = ann.Spawn(Crates.Plain.Get<Crate>());
        Confirm("last", crates[0], () => crates[0].Amount = 2);
        for (var end = Time.UnscaledNow + 0.1f; Time.UnscaledNow < end; Frame())
            noise.Amount++;
        line.Loss = 1;
        Pass(0.3f);
        Confirm("early", crates[0], () => crates[0].Amount = 3);
        Confirm("late", crates[0], () => crates[0].Amount = 4);
        Until(() => answers.Count == 6);
        Assert.Equal(["written True", "despawned True", "taken False", "late False", "early False", "last True"], answers);

        void Confirm(string name, Crate crate, Action change)
        {
            var id = crate.NetObject.Id;
            change();
            bob.Confirm(id, isIn => answers.Add($"{name} {isIn}"));
        }
    }

    [Fact]
    public void WhatTakesSeveralPacketsHasArrivedOnlyWithTheLastOfThem()
    {
        var line = NewLine();
        var (ann, bob) = (Join(), Join(line));
        var (noise, crate) = (ann.Spawn(Crates.Plain.Get<Crate>()), bob.Spawn(Crates.Plain.Get<Crate>()));
        var copy = CopyOn(ann, crate);
        line.Swallowed = "first"u8.ToArray();
        crate.RPC_Knock("first");
        for (var call = 0; call < 10; call++)
            crate.RPC_Knock(new string('!', 400));
        var isInRoom = (bool?)null;
        bob.Confirm(crate.NetObject.Id, answer => isInRoom = answer);
        for (var end = Time.UnscaledNow + 0.3f; Time.UnscaledNow < end; Frame())
            noise.Amount++;
        line.Loss = 1;

        Until(() => isInRoom is not null);
        Assert.False(isInRoom);
        Assert.DoesNotContain(copy.Events, static line => line.StartsWith('!'));
    }

    [Fact]
    public void WhatIsInheritedWhileTheSceneLoadsIsTakenOverAsItIs()
    {
        var (ann, loader) = (Join(), new SlowLoader());
        var heirloom = ann.Spawn(Crates.Heirloom.Get<Crate>(), beforeSpawn: crate => crate.Amount = 3).NetObject.Id;
        (YardOf(ann)[0].Amount, YardOf(ann)[0].Weight) = (4, 2);
        var bob = Join(loader: loader);
        ann.Shutdown();
        Until(() => bob.IsMaster);
        Pass(0.2f);

        loader.IsDone = true;
        Until(() => bob.Find(heirloom) is not null);

        var now = $"now {bob.LocalPlayer}";
        Assert.Equal(["spawned with 3", "7 to 3", now], bob.Find(heirloom)!.Require<Crate>().Events);
        Assert.Equal(["spawned with 4", "7 to 4", "weight", now], YardOf(bob)[0].Events);
        Assert.True(YardOf(bob)[0].HasAuthority);
    }

    /// <summary>Ann has opened the room, and is the last to say what its scene holds, or never does. What Bob and Cat ask for waits.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AScenesObjectsWaitForTheMasterOrTheirHeir(double loss)
    {
        var line = NewLine();
        var ann = Join(line, loader: new SlowLoader());
        (line.DelayMs, line.Loss) = (2000, loss);
        var (bob, cat) = (Join(), Join());
        YardOf(bob)[0].NetObject.RequestAuthority();
        YardOf(cat)[1].NetObject.RequestAuthority();
        Pass(0.2f);
        Assert.False(YardOf(bob)[0].HasAuthority || YardOf(bob)[0].NetObject.IsAnnounced);

        Until(() => YardOf(bob)[0].HasAuthority && YardOf(cat)[1].HasAuthority);
        Assert.True(YardOf(bob)[0].NetObject.IsAnnounced);
        line.DelayMs = 0;
        UntilAllAgree(loss == 0 ? [ann, bob, cat] : [bob, cat]);
    }

    [Fact]
    public void ThreePeersEndInTheSameStateAfterRandomPlayOverBadLines()
    {
        var random = new Random(1);
        var peers = new[] { JoinBadly(), JoinBadly(), JoinBadly() };
        for (var move = 1; move <= 600; move++)
        {
            var index = random.Next(peers.Length);
            if (move % 200 == 100)
            {
                peers[index].Shutdown();
                peers[index] = JoinBadly();
            }

            PlayAtRandom(peers[index], random);
            if (move % 2 == 0)
                Frame();
        }

        Assert.All(peers, peer => Assert.True(peer.IsRunning));
        UntilAllAgree(peers);

        NetRunner JoinBadly()
        {
            var line = NewLine();
            (line.Loss, line.DelayMs, line.JitterMs) = (0.1, 130, 40);
            return Join(line);
        }
    }

    /// <summary>The owner's crate and everybody's copy of it, before anything has happened to them.</summary>
    private Crate[] ShareCrate(NetRunner owner, params NetRunner[] others)
    {
        var original = owner.Spawn(Crates.Plain.Get<Crate>());
        Crate[] crates = [original, .. others.Select(peer => CopyOn(peer, original))];
        Array.ForEach(crates, crate => crate.Events.Clear());
        return crates;
    }

    private static void PlayAtRandom(NetRunner peer, Random random)
    {
        var crates = CratesOf(peer);
        var crate = crates.Length == 0 ? null : crates[random.Next(crates.Length)];
        switch (random.Next(20))
        {
            case 0:
                var template = Crates.Table.All[random.Next(Crates.Table.All.Count)];
                if (template != Crates.Own || !crates.Any(other => other is { HasAuthority: true, NetObject.WhenAuthorityLeaves: Succession.Never }))
                    peer.Spawn(template);
                break;
            case 1 when crate is { NetObject: { IsNested: false, IsSceneObject: false } }:
                crate.NetObject.Despawn();
                break;
            case 2:
                crate?.NetObject.ReleaseAuthority();
                break;
            case < 8:
                crate?.NetObject.RequestAuthority();
                break;
            case >= 8 when crate is { HasAuthority: true }:
                crate.Amount = random.Next(int.MinValue, int.MaxValue);
                crate.Label = random.Next(3).ToString();
                if (!crate.Items.Add(random.Next(9)))
                    crate.Items.RemoveAt(0);
                break;
        }
    }

    private sealed class SlowLoader : INetSceneLoader
    {
        public bool IsDone { get; set; }

        public IEnumerator<Wait> LoadScene(NetRunner runner, int scene)
        {
            yield return Wait.Until(() => IsDone);
        }

        public void OnRoomEnded(NetRunner runner) { }
    }
}
