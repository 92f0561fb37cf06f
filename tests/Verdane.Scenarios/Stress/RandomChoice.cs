namespace Verdane.Scenarios;

/// <summary>Draws from a player's own generator, which leaves the game's alone.</summary>
internal static class RandomChoice
{
    public static T Pick<T>(this Random random, IReadOnlyList<T> options) => options[random.Next(options.Count)];
}
