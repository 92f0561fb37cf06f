namespace Verdane.Scenarios;

/// <summary>Every bout in a row. The later ones can be lost by bad luck, so they are measured and not tested.</summary>
public static class Gauntlet
{
    public const string FiguresTopic = "figures";

    public static async Task Play(PlayedGame game)
    {
        await game.PlaySolo();
        var figures = new List<FormattableString>();
        foreach (var bout in Bout.All)
        {
            var outcome = await bout.Play(game);
            figures.AddRange(
            [
                $"{bout.Name}_won {(outcome.IsWon ? 1 : 0)}",
                $"{bout.Name}_seconds {outcome.Seconds:0}",
                $"{bout.Name}_lowest_health {outcome.LowestHealth:0.00}",
                $"{bout.Name}_kits {outcome.KitsTaken}",
                $"{bout.Name}_rounds {outcome.RoundsFired}",
                $"{bout.Name}_gold {outcome.Gold}",
            ]);
        }

        game.Tell(FiguresTopic, string.Join('\n', figures.Select(FormattableString.Invariant)));
    }
}
