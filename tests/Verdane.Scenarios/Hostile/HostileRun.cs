namespace Verdane.Scenarios;

/// <summary>Plays one attack after another on two friends, and opens a new room for the rest whenever one has ended theirs.</summary>
public static class HostileRun
{
    private static readonly Script[] Games = [HonestGame.Play, HonestGame.Play, HostileGame.Play];

    private static readonly TimeSpan LookInterval = TimeSpan.FromSeconds(0.5);

    /// <param name="setup">Says which attacks, and for how long each.</param>
    /// <param name="report">Hears of each attack.</param>
    public static async Task Play(GameSetup setup, Action<RoomReport> report)
    {
        var next = setup.FirstAttack;
        for (var isDone = false; !isDone;)
        {
            using var scenario = new Scenario(setup with { FirstAttack = next, HasOwnAddress = true, HasSmallStack = true });
            var first = next;
            var playing = scenario.Play(Games);
            while (true)
            {
                var isOver = playing.IsCompleted;
                var attack = scenario.Note(HonestGame.BegunTopic(next));
                isDone = attack is "";
                var results = Enumerable.Range(0, 2).Select(peer => scenario.Note(HonestGame.ResultTopic(next, peer)))
                    .OfType<string>().Select(PlayerReport.Parse).ToList();
                if (attack is { Length: > 0 } && (results.Count == 2 || isOver))
                {
                    report(new RoomReport($"{attack}, {scenario.Note(HonestGame.LeftTopic(next))}", results, results.Count == 2 ? null : EndingOf(playing)));
                    next += setup.AttackStep;
                }
                else if (isOver)
                {
                    break;
                }
                else
                {
                    await Task.Delay(LookInterval);
                }
            }

            Assert.True(isDone || next > first, $"The friends never met. {EndingOf(playing)}");
        }
    }

    private static string EndingOf(Task playing) => playing.Exception?.GetBaseException().Message ?? "A game quit.";
}
