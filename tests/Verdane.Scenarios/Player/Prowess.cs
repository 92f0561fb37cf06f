namespace Verdane.Scenarios;

/// <summary>How well somebody plays.</summary>
/// <param name="ReactionSeconds">Between one decision and the next.</param>
/// <param name="TooClose">Metres at which an enemy makes them back off.</param>
/// <param name="HealsAt">The share of health at which they think of a remedy.</param>
/// <param name="Kits">How many they set out with, and so with the grenades.</param>
public sealed record Prowess(string Name, float ReactionSeconds, float TooClose, float HealsAt, int Kits, int Grenades)
{
    public static readonly Prowess Good = new("good", 0.25f, 4.5f, 0.45f, Kits: 4, Grenades: 4);
    public static readonly Prowess Middling = new("middling", 0.4f, 3.5f, 0.35f, Kits: 3, Grenades: 2);
    public static readonly Prowess Poor = new("poor", 0.7f, 0, 0.2f, Kits: 2, Grenades: 1);
}
