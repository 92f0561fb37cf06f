namespace Verdane.Game.Pellam;

/// <summary>How the stick turns the player.</summary>
public enum RotationType
{
    Smooth = 0,
    Snap = 1,
    None = 2,
}
