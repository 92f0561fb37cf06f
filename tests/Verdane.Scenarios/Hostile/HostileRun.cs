namespace Verdane.Scenarios;

/// <summary>Plays one attack after another on two friends, and opens a new room for the rest whenever one has ended theirs.</summary>
public static class HostileRun
{
    private static readonly Script[] Games = [HonestGame.Play, HonestGame.Play, HostileGame.Play];

    /// <param name="setup">Says which attacks, and for how long each.</param>
    /// <param name="report">Hears of each attack.</param>
    public static async Task Play(GameSetup setup, Action<AttackReport> report)
    {
        for (int? next = setup.FirstAttack; next is { } first;)
        {
            using var scenario = new Scenario(setup with { FirstAttack = first, HasOwnAddress = true, HasSmallStack = true });
            var playing = scenario.Play(Games);
            await Task.WhenAny(playing);
            var ending = playing.Exception?.GetBaseException().Message;
            Assert.True(scenario.Note(HonestGame.BegunTopic(first)) is not null, $"The games never met. {ending}");
            next = Read(scenario, first, setup.AttackStep, ending, report);
        }
    }

    /// <summary>Gives the number of the next attack, or null if all have been tried.</summary>
    private static int? Read(Scenario scenario, int first, int step, string? ending, Action<AttackReport> report)
    {
        for (var attack = first; ; attack += step)
        {
            if (scenario.Note(HonestGame.BegunTopic(attack)) is not { } name)
                return attack;
            if (name.Length == 0)
                return null;

            var results = Enumerable.Range(0, 2).Select(peer => scenario.Note(HonestGame.ResultTopic(attack, peer)))
                .OfType<string>().Select(AttackResult.Parse).ToList();
            report(new AttackReport(name, results, results.Count < 2 ? ending ?? "A game quit." : null));
        }
    }
}
