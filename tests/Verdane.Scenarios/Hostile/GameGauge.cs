namespace Verdane.Scenarios;

/// <summary>Watches what a game goes through: its own work in each frame, what it sends, and whether the relay keeps it.</summary>
internal sealed class GameGauge
{
    /// <summary>The relay forgives each address 96 KB/s. Whoever goes on sending more is thrown out.</summary>
    private const double StrainedKilobytes = 80;

    private const int ErrorLength = 300;

    private readonly PlayedGame game;
    private readonly List<string> errors = [];
    private double longestFrame;
    private double mostSent;
    private double sentLately;
    private long sentBefore;
    private float sentSince;
    private int refusedBefore;
    private bool isOn;

    public GameGauge(PlayedGame game)
    {
        this.game = game;
        game.FrameEnded += Watch;
    }

    /// <summary>Whether the game now sends what the relay takes for a while only.</summary>
    public bool IsStrained => sentLately > StrainedKilobytes;

    private static NetRunner? Runner => RelayNetworkConnection.Runner;

    public void Begin()
    {
        errors.Clear();
        (longestFrame, mostSent, sentLately, sentSince) = (0, 0, 0, 0);
        refusedBefore = Runner?.Room?.Excess.Count ?? 0;
        isOn = true;
    }

    public void End() => isOn = false;

    /// <param name="runner">That of the room which the player was in.</param>
    public PlayerReport Report(NetRunner runner, double slowestDeed = 0, int left = 0, params List<string> losses) =>
        new(
            longestFrame,
            slowestDeed,
            mostSent,
            runner.Room!.Excess.Count - refusedBefore,
            left,
            runner.ShutdownReason?.ToString(),
            losses,
            [.. errors]);

    private void Watch(FrameCost frame)
    {
        foreach (var error in game.Logged.Take(LogLevel.Error).Select(static error => $"{error}"))
            errors.Add(error[..Math.Min(ErrorLength, error.Length)]);
        if (!isOn)
            return;

        longestFrame = Math.Max(longestFrame, frame.CoreMilliseconds);
        if (Time.UnscaledNow < sentSince + 1 || Runner is not { Connection.Link.BytesSent: var sent })
            return;

        // The first look has nothing to compare with.
        sentLately = sentSince == 0 ? 0 : (sent - sentBefore) / 1024d / (Time.UnscaledNow - sentSince);
        mostSent = Math.Max(mostSent, sentLately);
        (sentBefore, sentSince) = (sent, Time.UnscaledNow);
    }
}
