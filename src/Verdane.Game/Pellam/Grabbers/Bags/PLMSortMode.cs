namespace Verdane.Game.Pellam;

/// <summary>How a bag measures what is nearest.</summary>
public enum PLMSortMode
{
    Distance,
    SquareMagnitude,
}
