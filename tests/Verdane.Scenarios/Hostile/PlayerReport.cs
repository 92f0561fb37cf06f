using System.Text.Json;

namespace Verdane.Scenarios;

/// <summary>What one honest player felt of an attack.</summary>
/// <param name="LongestFrame">In milliseconds of its own work.</param>
/// <param name="SlowestDeed">The seconds of play that the friends needed to hand something over and back.</param>
/// <param name="SentPerSecond">The most kilobytes that the game sent in one of the seconds.</param>
/// <param name="Refused">How many calls and spawns of honest players came to nothing in this game.</param>
/// <param name="Left">How many things of the others were still there when they had gone.</param>
/// <param name="ThrownOut">Why the relay ended the game's connection, or null.</param>
/// <param name="Losses">What the player had before and has no more, or has twice.</param>
/// <param name="Errors">What the game logged.</param>
public sealed record PlayerReport(
    double LongestFrame, double SlowestDeed, double SentPerSecond, int Refused, int Left, string? ThrownOut, List<string> Losses, List<string> Errors)
{
    /// <summary>Whether what comes next would show what this has left.</summary>
    public bool EndsRoom => ThrownOut is not null || Losses.Count > 0;

    public static PlayerReport Parse(string note) => JsonSerializer.Deserialize<PlayerReport>(note)!;

    public override string ToString() => JsonSerializer.Serialize(this);
}
