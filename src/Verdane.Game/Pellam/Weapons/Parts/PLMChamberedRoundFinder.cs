namespace Verdane.Game.Pellam;

/// <summary>Marks what a gun shows while a round is in its chamber.</summary>
public sealed class PLMChamberedRoundFinder : Component;
