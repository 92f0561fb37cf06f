using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>Five connections of a modified game, which share an address that no attack has used before.</summary>
internal sealed class HostileCrew(string room, HostileView view, Func<float, bool> isOver) : IDisposable
{
    public const int Visits = 70;

    private const int Size = 5;

    /// <summary>What the relay stores for an address, less a little for what it counts otherwise.</summary>
    private const int Budget = 32 * 1024 * 19 / 20;

    /// <summary>Just below what the relay takes from an address. It throws out who sends more.</summary>
    private readonly Allowance burden = new(perSecond: 90 * 1024, burst: 1900 * 1024);

    private readonly List<HostileLine> lines = [];

    public HostileView View => view;

    /// <summary>How much of the budget each may take.</summary>
    public static int Share => Budget / Size;

    /// <summary>The same for one of many visits, of which all leave something.</summary>
    public static int ShareOfVisit => Budget / Visits;

    /// <summary>How many came in.</summary>
    public int Number => lines.Count;

    public async Task Join()
    {
        for (var member = 0; member < Size; member++)
            lines.Add(new HostileLine(room, burden));
        for (var end = Time.UnscaledNow + 10; lines.Exists(static line => line.Player == 0 && !line.IsOver) && Time.UnscaledNow < end;)
            await Frame();
    }

    /// <summary>Has each do something as often as the relay takes it, until the attack's time is up.</summary>
    public async Task Persist(Func<HostileLine, bool> act)
    {
        var begun = Time.UnscaledNow;
        while (!isOver(Time.UnscaledNow - begun))
        {
            Once(act);
            await Frame();
        }
    }

    public void Once(Func<HostileLine, bool> act) => lines.ForEach(line => line.Repeat(act));

    public void DespawnAll() => lines.ForEach(static line => line.DespawnAll());

    public async Task Seconds(float seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end;)
            await Frame();
    }

    public void Leave()
    {
        lines.ForEach(static line => line.Dispose());
        lines.Clear();
    }

    public void Dispose() => Leave();

    private async Task Frame()
    {
        lines.ForEach(static line => line.Update());
        await Wait.Frame;
        burden.Refill(TimeSpan.FromSeconds(Time.UnscaledDelta));
    }
}
