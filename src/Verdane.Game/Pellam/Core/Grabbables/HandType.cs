namespace Verdane.Game.Pellam;

/// <summary>Hands, by what the player uses them for.</summary>
[Flags]
public enum HandType
{
    None = 0,
    DominantHand = 1,
    OffHand = 2,
    Both = -1,
}
