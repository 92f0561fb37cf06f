namespace Verdane.Scenarios;

/// <summary>What came of an attack, or of something else that is much for a room.</summary>
/// <param name="Players">The first is the host.</param>
/// <param name="Ending">How a game ended that did not live to tell, or null.</param>
public sealed record RoomReport(string Story, List<PlayerReport> Players, string? Ending)
{
    /// <summary>The milliseconds that a frame may take of a core.</summary>
    private const double LongestFrame = 250;

    /// <summary>The seconds in which friends can hand something over and back, however busy the machine is.</summary>
    private const double LongestDeed = 5;

    public double WorstFrame => Players.Select(static player => player.LongestFrame).DefaultIfEmpty().Max();

    public double SlowestDeed => Players.Select(static player => player.SlowestDeed).DefaultIfEmpty().Max();

    public double SentPerSecond => Players.Select(static player => player.SentPerSecond).DefaultIfEmpty().Max();

    public int Refused => Players.Sum(static player => player.Refused);

    /// <summary>How many things the attackers have left to the heir.</summary>
    public int Left => Players.Select(static player => player.Left).DefaultIfEmpty().Max();

    public int ThrownOut => Players.Count(static player => player.ThrownOut is not null) + (Ending is null ? 0 : 1);

    public IEnumerable<string> Losses => Players.SelectMany(static player => player.Losses);

    public bool IsSlow => SlowestDeed > LongestDeed;

    public bool IsHarmless => WorstFrame <= LongestFrame && ThrownOut == 0 && !Losses.Any() && !IsSlow;

    public override string ToString()
    {
        var frames = string.Join('/', Players.Select(static player => FormattableString.Invariant($"{player.LongestFrame:0}")));
        var figures = FormattableString.Invariant(
            $"{Story}: frames up to {frames} ms, deeds up to {SlowestDeed:0.0} s, {SentPerSecond:0} KB/s sent, {Left} things left, {Refused} refused");
        var thrownOut = Players.Index().Where(static player => player.Item.ThrownOut is not null)
            .Select(static player => $"{(player.Index == 0 ? "the host" : $"guest {player.Index}")} was thrown out for {player.Item.ThrownOut}");
        var errors = Players.SelectMany(static player => player.Errors).CountBy(static error => error)
            .OrderByDescending(static error => error.Value).Take(3).Select(static error => $"{error.Value} x {error.Key}");
        var lost = Losses.Select(static loss => $"lost or doubled: {loss}");
        return string.Join("; ", [figures, .. thrownOut, .. lost, .. Ending is null ? [] : new[] { Ending }, .. errors]);
    }
}
