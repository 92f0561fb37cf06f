using Verdane.Relay;

namespace Verdane.Engine.Tests.Net;

/// <summary>What a player is told about a change who leaves, or loses the line, before the answer has come. Others have to see it just so.</summary>
public sealed class ReceiptTests : RelayTest
{
    private const int Changed = 9;

    private readonly List<bool> answers = [];

    /// <summary>A packet may have to be sent again after she has left, and much of what she has said may still wait.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(500)]
    public void WhatWasDoneBeforeLeavingGetsThere(int callsBefore)
    {
        var line = NewLine();
        (line.DelayMs, line.Loss) = (100, 0.15);
        var (ann, ben) = (Join(line), Join());
        var (crate, copy) = Meet(ann, ben);
        Say(crate, callsBefore);
        Change(ann, crate);
        ann.Shutdown();

        Assert.Equal([true], answers);
        Until(() => copy.Amount == Changed);
    }

    [Fact]
    public void WhatIsDoneInASilenceNeverGetsThereOnceAPlayerHasLeft()
    {
        var line = NewLine();
        var (ann, ben) = (Join(line), Join());
        var (crate, copy) = Meet(ann, ben);
        line.Loss = 1;
        Pass(2);
        Change(ann, crate);
        Pass(0.1f);
        ann.Shutdown();
        line.Loss = 0;

        Assert.Equal([false], answers);
        Until(() => ben.Players.Count == 1);
        Assert.NotEqual(Changed, copy.Amount);
    }

    /// <summary>She goes on hearing her friend, and does something while the relay is telling her that it no longer hears her.</summary>
    [Fact]
    public void WhatIsDoneOnceTheWayToTheRelayHasChangedNeverGetsThere()
    {
        using var patient = RelayServer.TryStart(new RelayOptions { Port = 0, LoopbackOnly = true, Timeout = TimeSpan.FromMinutes(1) })!;
        using BadLine line = new(patient.LocalAddress), direct = new(patient.LocalAddress);
        var (ann, ben) = (Join(line), Join(direct));
        var (crate, copy) = Meet(ann, ben);
        var bens = ben.Spawn(Crates.Plain.Get<Crate>());
        Pass(0.5f);
        line.ChangeWay();
        line.DelayMs = 900;
        Until(() => bens.Amount++ > 0 && ben.Players.Count == 1);
        Change(ann, crate);

        Until(() => answers.Count > 0);
        Assert.Equal([false], answers);
        Assert.NotEqual(Changed, copy.Amount);
    }

    /// <summary>Her neighbours keep the relay from dealing at once with what it has from her.</summary>
    [Fact]
    public void WhatTheRelayHasIsDoneThoughTheLineIsLostBeforeItsTurn()
    {
        var line = NewLine(home: 2);
        var (ann, ben) = (Join(line), Join());
        var (crate, copy) = Meet(ann, ben);
        var neighbours = Enumerable.Range(0, 5).Select(_ => Join(NewLine(home: 2)).Spawn(Crates.Plain.Get<Crate>())).ToArray();
        Array.ForEach(neighbours, static neighbour => Say(neighbour, 2000));
        Pass(2);
        Say(crate, 100);
        Change(ann, crate);
        Pass(0.3f);
        Assert.NotEqual(Changed, copy.Amount);
        line.Loss = 1;

        Until(() => answers.Count > 0);
        Assert.Equal([true], answers);
        Assert.Equal(Changed, copy.Amount);
    }

    private static void Say(Crate crate, int calls)
    {
        for (var call = 0; call < calls; call++)
            crate.RPC_Knock(new string('!', 400));
    }

    /// <summary>The crate outlives whoever has made it, so that what became of the change can be seen.</summary>
    private (Crate Own, Crate Copy) Meet(NetRunner ann, NetRunner ben)
    {
        var crate = ann.Spawn(Crates.Heirloom.Get<Crate>());
        return (crate, CopyOn(ben, crate));
    }

    private void Change(NetRunner ann, Crate crate)
    {
        crate.Amount = Changed;
        ann.Confirm(crate.NetObject.Id, answers.Add);
    }
}
