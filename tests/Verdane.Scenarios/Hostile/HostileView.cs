using System.Globalization;

namespace Verdane.Scenarios;

/// <summary>What a modified game knows of the room that it attacks.</summary>
/// <param name="Victim">The number of the player who runs the island.</param>
/// <param name="Spot">Where the honest players stand.</param>
internal sealed record HostileView(int Victim, Vector3 Spot, List<KnownPart> Parts)
{
    /// <summary>As the game of whoever runs the island shows it.</summary>
    public static string Describe(PlayedGame game) => FormattableString.Invariant(
        $"{game.Player.Runner.LocalPlayer.Number} {game.Position.X} {game.Position.Y} {game.Position.Z}\n{KnownPart.DescribeRoom()}");

    public static HostileView Parse(string description)
    {
        var lines = description.Split('\n', 2);
        var numbers = Array.ConvertAll(lines[0].Split(' '), static number => float.Parse(number, CultureInfo.InvariantCulture));
        return new HostileView((int)numbers[0], new Vector3(numbers[1], numbers[2], numbers[3]), KnownPart.Parse(lines[1]));
    }

    /// <summary>Something of the room that can stand where that type is asked for; null if the type is no reference.</summary>
    public KnownPart? Refer(Type type)
    {
        if (type != typeof(NetObject) && !type.IsAssignableTo(typeof(NetComponent)))
            return null;

        var fitting = Parts.FindAll(part => part.Type.IsAssignableTo(type));
        return fitting.Count > 0 ? Rng.Pick(fitting) : Rng.Pick(Parts);
    }
}
