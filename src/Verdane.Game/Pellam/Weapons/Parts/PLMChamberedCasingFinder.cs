namespace Verdane.Game.Pellam;

/// <summary>Marks what a gun shows from a shot until the casing is thrown out.</summary>
public sealed class PLMChamberedCasingFinder : Component;
