using System.Net;
using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>Some connections of a modified game, from an address that no attack has used before.</summary>
internal sealed class HostileCrew(PlayedGame game, int attack, string room, HostileView view, int connections)
{
    public const int Visits = 70;

    /// <summary>How much longer an attack may go on while it has a friend's game send more than the relay forgives for long.</summary>
    private const int Patience = 10;

    /// <summary>What the relay stores for an address, less a little for what it counts otherwise.</summary>
    private const int Budget = 32 * 1024 * 19 / 20;

    private const float JoiningTime = 10;

    private readonly List<HostileLine> lines = [];
    private readonly List<CloseReason> thrownOut = [];
    private int acts;

    public HostileView View => view;

    /// <summary>How much of the budget each may take.</summary>
    public int Share => game.Setup.HasManyHomes ? Budget : Budget / connections;

    /// <summary>The same for one of many visits, of which all leave something.</summary>
    public int ShareOfVisit => Share * connections / Visits;

    /// <summary>How many came in.</summary>
    public int Number => lines.Count;

    /// <summary>Whether there was anything to do for those who have left.</summary>
    public bool HasActed => acts > 0;

    /// <summary>There is nobody left to attack once one of them has had to go.</summary>
    private int Persistence =>
        Enumerable.Range(0, 2).Any(peer => game.HasHeard(HonestGame.ResultTopic(attack, peer))) ? 0
        : game.HasHeard(HonestGame.StrainedTopic(attack)) ? Patience : 1;

    public async Task Join()
    {
        for (var member = 0; member < connections; member++)
        {
            lines.Add(Connect(member));

            // Whoever comes next may do so from another address.
            if (game.Setup.HasManyHomes)
                await UntilIn();
        }

        await UntilIn();
    }

    /// <summary>Has each do something as often as the relay takes it, until the attack's time is up.</summary>
    public Task Persist(Func<HostileLine, bool> act) => Persist(() =>
    {
        Once(act);
        return Frame();
    });

    /// <summary>Repeats something until the attack's time is up.</summary>
    public async Task Persist(Func<Task> act)
    {
        for (var begun = Time.UnscaledNow; Time.UnscaledNow < begun + game.Setup.PlaySeconds * Persistence;)
            await act();
    }

    public void Once(Func<HostileLine, bool> act) => lines.ForEach(line => line.Repeat(act));

    public void DespawnAll() => lines.ForEach(static line => line.DespawnAll());

    public void GiveUpAll() => lines.ForEach(static line => line.GiveUpAll());

    public async Task Seconds(float seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end;)
            await Frame();
    }

    /// <summary>Has those leave who have done something, or could not come in, and others come in their place.</summary>
    public void Replace()
    {
        for (var member = 0; member < lines.Count; member++)
        {
            if (lines[member] is { Acts: 0, Closed: null })
                continue;

            Part(lines[member]);
            lines[member] = Connect(member);
        }
    }

    public void Leave()
    {
        lines.ForEach(Part);
        lines.Clear();
    }

    /// <summary>Tells what they got done, as an attack that the relay cuts short says little.</summary>
    public override string ToString() =>
        thrownOut.Count == 0 ? $"{acts} acts" : $"{acts} acts until {thrownOut.Count} were thrown out for {thrownOut[0]}";

    private HostileLine Connect(int member)
    {
        game.Line!.Source = AddressOf(member);
        return new HostileLine(room);
    }

    private void Part(HostileLine line)
    {
        acts += line.Acts;
        if (line.Closed is { } reason)
            thrownOut.Add(reason);
        line.Dispose();
    }

    private IPAddress AddressOf(int member) => game.Setup.SharesAddress
        ? GameProcess.AddressOf(0)
        : new IPAddress([127, (byte)(game.Setup.HasManyHomes ? 2 + member : 2), (byte)(attack / 250), (byte)(1 + attack % 250)]);

    private async Task UntilIn()
    {
        for (var end = Time.UnscaledNow + JoiningTime; lines.Exists(static line => line is { Player: 0, Closed: null }) && Time.UnscaledNow < end;)
            await Frame();
    }

    private async Task Frame()
    {
        lines.ForEach(static line => line.Update());
        await Wait.Frame;
    }
}
