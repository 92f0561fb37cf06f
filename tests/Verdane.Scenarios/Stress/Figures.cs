namespace Verdane.Scenarios;

/// <summary>How a script hands its measurements to the benchmark that plays it.</summary>
public static class Figures
{
    public const string Topic = "figures";

    public static void Report(this PlayedGame game, params IEnumerable<(string Name, double Value)> figures) =>
        game.Tell(Topic, string.Join('\n', figures.Select(figure => FormattableString.Invariant($"{figure.Name} {figure.Value:0.###}"))));
}
