/*
 * Overloads connections to the relay and checks what is still delivered. Join adds a player,
 * optionally over a line of its own whose loss a test can set, and CopyOn gives a player's copy of
 * a crate spawned by another. Floods are made of remote calls with 400 characters each, often sent
 * by the Asked handler of a crate in answer to a short call. The tests then count the events noted
 * by the crates or time how long a change takes to get across.
 */
using System.Diagnostics;

namespace Verdane.Engine.Tests.Net;

/// <summary>What becomes of a game that has more to say than the relay takes from it.</summary>
public sealed class CreditTests : RelayTest
{
    /// <summary>Five connections, of the host's own home or of another, have the host answer at length while she moves a crowd.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void WhoeverHasTooMuchToSayStaysAndIsStillHeard(byte vandalsHome)
    {
        var (host, friend) = (Join(NewLine(home: 2)), Join(NewLine(home: 4)));
        var crowd = Enumerable.Range(0, 200).Select(_ => host.Spawn(Crates.Plain.Get<Crate>())).ToArray();
        var (target, door) = (crowd[0], crowd[1]);
        // Turns each short question into an answer of 400 characters to everybody. The vandals ask
        // 25 times per pass of the loop below, which makes 10,000 characters.
        target.Asked += () => target.RPC_Knock(new string('!', 400));
        var seen = Array.ConvertAll(crowd, crate => CopyOn(friend, crate));
        var vandals = Enumerable.Range(0, 5).Select(_ => CopyOn(Join(NewLine(vandalsHome)), target)).ToArray();

        var (slowest, oldest) = (0d, 0f);
        for (var act = 1; act <= 40; act++)
        {
            door.Amount = act;
            seen[1].RPC_ToAuthority();
            var watch = Stopwatch.StartNew();
            // An act is over when the new amount has reached the friend, her call has reached the
            // host, and at least 0.25 s of flood have gone by. Forty acts thus last 10 s or more.
            Until(() =>
            {
                foreach (var vandal in vandals)
                {
                    for (var call = 0; call < 5; call++)
                        vandal.RPC_ToAuthority();
                }

                // Writes the current time into x, so a copy's x tells how old its position is.
                foreach (var crate in crowd)
                    crate.Transform.Position = new Vector3(Time.UnscaledNow, MathF.Sin(Time.UnscaledNow), 0);
                return watch.Elapsed.TotalSeconds > 0.25 && seen[1].Amount == act && door.Events.Count(line => line == "authority") == act;
            });
            slowest = Math.Max(slowest, watch.Elapsed.TotalSeconds);
            // Takes the stalest copy: an x of 12 at time 13.5 means a position 1.5 s old.
            oldest = MathF.Max(oldest, Time.UnscaledNow - seen.Min(crate => crate.Transform.Position.X));
        }

        Assert.InRange(slowest, 0, 2);
        Assert.InRange(oldest, 0, 3);
        Assert.True(host.IsRunning && friend.IsRunning);
    }

    /// <summary>The line of somebody who has much to say is silent for a while, in which a friend does a little and a vandal far too much.</summary>
    [Fact]
    public void WhatAFriendDoesInASilenceCounts()
    {
        var line = NewLine(home: 2);
        var (host, friend, vandal) = (Join(line), Join(NewLine(home: 3)), Join(NewLine(home: 4)));
        Crate[] crates = [host.Spawn(Crates.Plain.Get<Crate>()), host.Spawn(Crates.Plain.Get<Crate>())];
        Array.ForEach(crates, static crate => crate.Asked += () => crate.RPC_Knock(new string('!', 400)));
        var (own, foreign) = (CopyOn(friend, crates[0]), CopyOn(vandal, crates[1]));
        // A loss of 1 drops every packet in both directions, so whatever is called from here on
        // piles up.
        line.Loss = 1;
        Pass(1);
        for (var call = 0; call < 1000; call++)
            crates[0].RPC_Knock(new string('?', 400));
        for (var call = 0; call < 20; call++)
            own.RPC_ToAuthority();
        for (var call = 0; call < 400; call++)
            foreign.RPC_ToAuthority();
        Pass(1);
        line.Loss = 0;

        // Each of the friend's 20 calls must count, even though they were made during the silence.
        Until(() => AskedOf(crates[0]) == 20);
        Pass(0.5f);
        // Of the vandal's 400 calls some get through, but at most a quarter. The wait before this
        // lets late ones arrive.
        Assert.InRange(AskedOf(crates[1]), 20, 100);

        static int AskedOf(Crate crate) => crate.Events.Count(static line => line == "authority");
    }

    /// <summary>As a player does who inherits the map. It counts for more than its own bytes, and so for more than may leave at once.</summary>
    [Fact]
    public void WhoeverAsksForVeryMuchTogetherIsGivenIt()
    {
        var (ann, ben) = (Join(), Join());
        var crates = Enumerable.Range(0, 600).Select(_ => ann.Spawn(Crates.Plain.Get<Crate>())).ToArray();
        var copies = Array.ConvertAll(crates, crate => CopyOn(ben, crate));
        Array.ForEach(copies, copy => copy.NetObject.RequestAuthority());
        // All 600 requests are made without a frame in between, and none may be dropped.
        Until(() => copies.All(copy => copy.HasAuthority));
    }

    [Fact]
    public void WhatWaitsWhenAPlayerLeavesStillArrivesButForEffects()
    {
        var (ann, ben) = (Join(), Join());
        var crate = ann.Spawn(Crates.Heirloom.Get<Crate>());
        var copy = CopyOn(ben, crate);
        crate.RPC_Spark();
        for (var call = 0; call < 1500; call++)
            crate.RPC_Knock(new string('!', 400));
        crate.RPC_Spark();
        crate.Amount = 9;
        // Both sparks have run on ann's own crate at once, whatever has been sent so far.
        Assert.Equal(2, crate.Events.Count(line => line == "spark"));
        ann.Shutdown();

        Until(() => copy.HasAuthority);
        // Only one of the two effects gets across, while the amount set last and all 1500 knocks
        // still arrive.
        Assert.Single(copy.Events, "spark");
        Assert.Equal(9, copy.Amount);
        Assert.Equal(1500, copy.Events.Count(line => line.StartsWith('!')));
    }

    [Fact]
    public void WhatStillWaitsWhenTheLineIsLostIsNotTakenForDone()
    {
        var line = NewLine();
        var ann = Join(line);
        var crate = ann.Spawn(Crates.Plain.Get<Crate>());
        for (var call = 0; call < 8000; call++)
            crate.RPC_Knock(new string('!', 400));
        crate.Amount = 9;
        // Null means that no answer has come yet, which keeps silence apart from a clear no.
        var isInRoom = (bool?)null;
        ann.Confirm(crate.NetObject.Id, answer => isInRoom = answer);
        Pass(0.5f);
        // The line is cut after half a second, with 8000 calls queued ahead of the question. The
        // answer must then be false, and it must come at all.
        line.Loss = 1;
        Until(() => isInRoom is not null);
        Assert.False(isInRoom);
    }
}
