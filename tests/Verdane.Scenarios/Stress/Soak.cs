/*
 * Plays at random, alone or in a room, and leaves its results as notes told by peer. Play starts
 * keeping notes from the log before it enters the game, so that faults on the way in count too. It
 * measures the heap once after a settling time and again at the end, and tells the ratio of the
 * two.
 */
namespace Verdane.Scenarios.Stress;

/// <summary>Random play for <see cref="GameSetup.PlaySeconds"/>. Each player leaves a note of what went wrong, and of its memory.</summary>
public static class Soak
{
    private const float SettlingSeconds = 600;

    public static string FaultsTopic(int peer) => $"faults-{peer}";

    public static string GrowthTopic(int peer) => $"growth-{peer}";

    public static Task Alone(PlayedGame game) => Play(game, game.PlaySolo);

    public static Task InRoom(PlayedGame game) => Play(game, () => game.MeetInRoom(players: 1));

    private static async Task Play(PlayedGame game, Func<Task> enter)
    {
        using var log = new LogRecorder();
        game.ExpectError("");
        var faults = new HashSet<string>();
        game.Host.Drawing += KeepNotes;

        await enter();
        var player = new RandomPlayer(game);
        // Half of a short run, and at most 600 seconds: 90 gives 45, 2000 gives 600.
        var settling = MathF.Min(SettlingSeconds, game.Setup.PlaySeconds / 2);
        await player.Play(settling);
        var settled = GC.GetTotalMemory(forceFullCollection: true);
        await player.Play(game.Setup.PlaySeconds - settling);
        await player.RegainControl();
        game.Tell(GrowthTopic(game.Peer), FormattableString.Invariant($"{(double)GC.GetTotalMemory(forceFullCollection: true) / settled}"));

        void KeepNotes()
        {
            log.Take(LogLevel.Info);
            log.Take(LogLevel.Warning);
            // The set can only grow, so a higher count means a new message, and then the whole set
            // is told again.
            var known = faults.Count;
            faults.UnionWith(log.Take(LogLevel.Error).Where(error => error.Message.Contains("Exception")).Select(error => error.Message));
            if (faults.Count > known)
                game.Tell(FaultsTopic(game.Peer), string.Join("\n\n", faults));
        }
    }
}
